/*
 * Lets the user edit what happens on a room's events, and save it. `useEventChoices` loads the
 * questions with the stored answers and holds what was picked since; `EventQuestions` gets all of
 * that to draw and change. The page above hears through two optional callbacks whether there are
 * unsaved changes and whether a notification is wanted. A save that went through opens the success
 * popup; after one that failed the picks stay.
 */
import { useEffect } from 'react';

import { fill } from '@/core/text/fill';
import { usePopup } from '@/ui/popups/usePopup';
import { useOpenResidentName } from '@/ui/text/useOpenResidentName';
import { textStyles } from '@/ui/theme/textStyles';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';
import { MirunText } from '@/ui/widgets/MirunText';

import type { FeedRoom } from '../useFeedRoom';
import type { EventKind } from './eventKinds';
import { EventQuestions } from './EventQuestions';
import { useEventChoices } from './useEventChoices';

interface Props {
  kind: EventKind;
  room: FeedRoom;
  vision: boolean;
  /** Told whether there is something to lose. */
  setDirty?: (dirty: boolean) => void;
  /** Told whether the user wants to be notified. */
  setNotifies?: (notifies: boolean) => void;
  /** Where a save leads; else back. */
  stay?: boolean;
}

/** Which events of a room are photographed, or reported to the user. */
export function EventSettings({ kind, room, vision, setDirty, setNotifies, stay }: Props) {
  const name = useOpenResidentName();
  const { openSuccessfullySavedPopup } = usePopup();
  const events = useEventChoices(kind, room, true);
  const { load, texts, dirty, notifies, saving, save } = events;
  // Told in an effect, since a parent's state mustn't be set while this one renders. Before the
  // load both values are false.
  useEffect(() => setDirty?.(dirty), [dirty, setDirty]);
  useEffect(() => setNotifies?.(notifies), [notifies, setNotifies]);

  if (!load.data) return <LoadState load={load} failed="The settings can’t be loaded." />;
  return (
    <>
      <EventQuestions {...events} vision={vision} notifying={kind === 'notifications'} />
      <MirunText style={textStyles.body}>{fill(texts.bottom_text, { RESIDENT_NAME: name })}</MirunText>
      <MirunButton
        title="Save Changes"
        disabled={!dirty}
        onPress={() => void save().then((saved) => saved && openSuccessfullySavedPopup(stay ? 'none' : undefined))}
      />
      {saving ? <MirunLoadingView /> : null}
    </>
  );
}
