import { type Ref, useEffect, useImperativeHandle, useMemo, useRef, useState } from 'react';

import type { EnvName } from '@/core/config/runtime';
import { sameId } from '@/core/records/common';
import type { UserRole } from '@/core/records/user';
import { navigateTo } from '@/core/routes/navigateTo';
import { dispatch, getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { switchOnlineSelector } from '@/core/store/room';
import type { SharedItem } from '@/platform/shareIntake.types';
import { videoTool } from '@/platform/videoTool';

import { tellMissed } from '../media/tellMissed';
import { untilSignOut } from '../media/untilSignOut';
import { playsAnyLink, takeIn, withPage } from './intake';
import { sendShare } from './sendShare';
import { type Check, isLink, isVideo, type sharedItem, shareProblems, tooMany, trimmed } from './share.logic';
import { createShareClient } from './shareClient';
import { useRecipient } from './useRecipient';

export interface ShareProps {
  accessToken: string;
  role: UserRole | undefined;
  userId: string;
  env: EnvName;
  sharedData: readonly SharedItem[];
  /** Called when all has been sent, and when the sheet is closed. */
  onSend: () => void;
  /** Gets a function that closes the sheet. Videos that are still being made smaller aren't sent then. */
  ref?: Ref<() => void>;
}

export function useShare({ accessToken, role, userId, env, sharedData, onSend, ref }: ShareProps) {
  const client = useMemo(() => createShareClient({ accessToken, role, env }), [accessToken, role, env]);
  const [items, setItems] = useState<readonly sharedItem[]>();
  const linkMode = items?.some(isLink) ?? false;
  const recipient = useRecipient(client, role, linkMode);
  const { community, resident, link } = recipient;

  const [unplayable, setUnplayable] = useState(false);
  const [lengths, setLengths] = useState<Record<string, number>>({});
  const [posters, setPosters] = useState<Record<string, string | undefined>>({});
  const [check, setCheck] = useState<Check>();
  const [inFlight, setInFlight] = useState<readonly string[]>([]);
  const [sent, setSent] = useState<readonly string[]>([]);
  const [converting, setConverting] = useState<readonly string[]>();
  const [sending, setSending] = useState(false);
  const stops = useRef(new Map<string, AbortController>());
  const stopVideos = useRef(new AbortController());

  const shared = useRef(sharedData);
  useEffect(() => {
    let gone = false;
    const start = async () => {
      const taken = await takeIn(shared.current);
      if (gone) return;
      setUnplayable(!taken);
      setItems(taken ?? []);
      const first = taken?.find(isLink);
      if (first) {
        setInFlight([first.data]);
        const read = await withPage(first);
        if (gone) return;
        setInFlight([]);
        setItems([read]);
      }
      // One at a time, as players need memory.
      for (const { data } of taken?.filter(isVideo) ?? []) {
        const { seconds, poster } = await videoTool.look(data);
        if (gone) return;
        setLengths((all) => ({ ...all, [data]: Math.floor(seconds) }));
        setPosters((all) => ({ ...all, [data]: poster }));
      }
    };
    void start();
    return () => {
      gone = true;
    };
  }, []);

  const nothingLeft = items?.length === 0 && !unplayable;
  const problems = nothingLeft ? ['What was shared can’t be opened.'] : shareProblems(items ?? [], lengths);
  const boxOnline = useAppSelector(({ room }) => switchOnlineSelector(room, link?.boxes[0]?.id ?? ''));

  const dismissShare = () => {
    if (converting) stopVideos.current.abort();
    onSend();
  };
  useImperativeHandle(ref, () => dismissShare);
  const findProblem = async (): Promise<Check | undefined> => {
    if (linkMode && boxOnline === false) return 'offline';
    if (!link?.boxes.length) return 'noswitch';
    const needsRoku = linkMode && !playsAnyLink();
    if (needsRoku && !(await client.hasRoku(link.boxes.map(({ id }) => id)))) return 'noroku';
    return tooMany(items ?? []);
  };

  const sendHandler = async () => {
    if (!items || !community || !resident || !link) return;
    setSending(true);
    const problem = await findProblem();
    if (problem) {
      setSending(false);
      setCheck(problem);
      return;
    }
    setInFlight(items.map(({ data }) => data));
    stops.current = new Map(items.map(({ data }) => [data, new AbortController()]));
    let left = false;
    const stopWatching = untilSignOut(() => {
      left = true;
      stopVideos.current.abort();
      for (const stop of stops.current.values()) stop.abort();
    });
    const missed = await sendShare({
      client,
      items,
      lengths,
      communityId: community.id,
      resident,
      chatRoomId: link.chatRoomId,
      boxes: link.boxes,
      user: { id: userId, role },
      stops: stops.current,
      stopVideos: stopVideos.current.signal,
      onConverting: setConverting,
      onSent(data) {
        setInFlight((all) => all.filter((one) => one !== data));
        setSent((all) => [...all, data]);
      },
    });
    stopWatching();
    if (left) return;
    // A user who has closed the sheet does something else by now. And the app knows only the selected community's residents.
    const isOpen = getState().share.sharedData === sharedData;
    if (linkMode && isOpen && sameId(community.id, getState().user.selectedCommunityId)) {
      const [box] = link.boxes;
      dispatch(navigationActions.setControl({ ccId: box?.id, fwVer: box?.build_version }));
      navigateTo('RESIDENT_CONTROL', { resident_id: resident.id });
    }
    onSend();
    tellMissed(missed);
  };

  return {
    recipient,
    items,
    unplayable,
    linkMode,
    lengths,
    posters,
    problems,
    check,
    closeCheck() {
      if (check === 'photo' || check === 'video' || check === 'both') setItems(trimmed(items ?? []));
      setCheck(undefined);
    },
    inFlight,
    sent,
    converting,
    sending,
    mayRemove: ({ data }: sharedItem) => !linkMode && !converting && !sent.includes(data),
    cancelPhotoHandler({ data }: sharedItem) {
      stops.current.get(data)?.abort();
      const rest = items?.filter((item) => item.data !== data) ?? [];
      setItems(rest);
      if (!rest.length) dismissShare();
    },
    maySend: Boolean(link?.chatRoomId && items?.length && !problems.length && !sending && !converting),
    sendHandler: () => void sendHandler(),
    dismissShare,
  };
}
