/*
 * Shows the share sheet in an overlay as long as the store holds shared data, and empties the
 * store when the sheet is done. The sheet is loaded on first use, behind a loading view.
 */
import { lazy, Suspense, useRef, useState } from 'react';

import { runtime } from '@/core/config/runtime';
import { dispatch, getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { shareActions } from '@/core/store/share';
import { PartBoundary } from '@/ui/frames/PartBoundary';
import { Overlay } from '@/ui/overlays/Overlay';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';

/**
 * React's lazy expects a default export, and Share is a named one.
 */
const Share = lazy(async () => ({ default: (await import('@/messaging/shared/share/Share')).Share }));

/** The share sheet, while there is something that another app handed over. A new share opens it afresh. */
export function SharedItems() {
  const sharedData = useAppSelector(({ share }) => share.sharedData);
  const profile = useAppSelector(({ user }) => user.profile);
  const [opened, setOpened] = useState({ sharedData, count: 0 });
  // Share may put its own way of closing here. Until it has, for instance while it still loads,
  // the overlay uses close.
  const dismiss = useRef<() => void>(null);
  // Setting state while rendering makes React render again at once, and then the two are equal.
  // The count is part of Share's key: going from 1 to 2 mounts a new sheet, so no input of the
  // former share is left.
  if (opened.sharedData !== sharedData) setOpened({ sharedData, count: opened.count + 1 });
  if (!sharedData.length) return null;
  // What was sent last may end while the next share already waits.
  const close = () => void (getState().share.sharedData === sharedData && dispatch(shareActions.setSharedData([])));
  return (
    <PartBoundary name="The share sheet">
      <Overlay label="Share to VelmoraTV" onClose={() => (dismiss.current ?? close)()}>
        <Suspense fallback={<MirunLoadingView />}>
          <Share
            ref={dismiss}
            key={`${opened.count} ${profile?.id ?? ''}`}
            accessToken={profile?.access_token ?? ''}
            role={profile?.role}
            userId={String(profile?.id ?? '')}
            env={runtime.env}
            sharedData={sharedData}
            onSend={close}
          />
        </Suspense>
      </Overlay>
    </PartBoundary>
  );
}
