import { useCallback, useEffect, useRef } from 'react';

import { messageService } from '@/core/bus/messageService';
import { useBus } from '@/core/bus/useBus';
import { useHearing } from '@/core/http/useHearing';
import type { chatRoomInfo } from '@/core/records/chat';
import type { Id } from '@/core/records/common';
import { dispatch, getState } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';
import { loadChats } from '@/dashboard/shared/loadChats';

import { afterCallback, afterMessage, afterReading, changeRoom, concernsResident } from './chatRooms.logic';

/** False when the room isn't among the resident's. */
function change(
  chatRoomId: Id | undefined,
  by: (room: chatRoomInfo['chat_room']) => Partial<chatRoomInfo['chat_room']>,
) {
  const known = getState().navigation.resident?.chatSelectorData;
  const chatRooms = known && changeRoom(known.chatRooms, chatRoomId, by);
  if (chatRooms) dispatch(navigationActions.setResident({ chatSelectorData: { ...known, chatRooms } }));
  return chatRooms !== undefined;
}

const secondsNow = () => Date.now() / 1000;

/** Keeps the chats with the open resident in the store, as others write and read. */
export function useChats(residentId: Id, staff: boolean, refresh: number) {
  const run = useRef({ open: false, loaded: Promise.resolve(false) });
  const load = useCallback(() => {
    run.current.open = false;
    const mine = { open: true, loaded: Promise.resolve(false) };
    run.current = mine;
    mine.loaded = loadChats(residentId, staff, () => mine.open);
    return mine.loaded;
  }, [residentId, staff]);
  useEffect(() => {
    void load();
    return () => {
      run.current.open = false;
    };
  }, [load, refresh]);
  useHearing(load);

  useBus({
    RECEIVE_NEW_CHAT_MESSAGE(payload, message) {
      // The chat screens above the home hear new messages through it alone.
      messageService.send({ ...message, type: 'RECEIVE_NEW_CHAT_MESSAGE_1' });
      const talkers = getState().navigation.resident ?? {};
      if (!payload?.message || !concernsResident(payload, talkers)) return;
      if (!change(payload.message.chat_room_id, afterMessage(payload, talkers))) void load();
    },
    READ_CHAT_MESSAGE: (payload) => void change(payload?.chat_room_id, afterReading),
    READ_CALLBACK_REQUEST: (payload) => void change(payload?.chat_room_id, afterCallback),
    VIDEOCALL_STATUS_CHANGE: (payload) =>
      void change(payload?.chat_room_id, () => ({ last_activity: payload?.start_time || secondsNow() })),
  });

  /** Waits for the load under way; one that failed is tried again. */
  return useCallback(async () => (await run.current.loaded) || load(), [load]);
}
