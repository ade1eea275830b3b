import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { startCall, startRoomCall } from '@/calls/shared/startCall';
import { isUserAnAdmin } from '@/core/access/roles';
import { chatApi } from '@/core/api/chatApi';
import { selectedCommunity } from '@/core/api/request';
import { refused } from '@/core/api/request';
import { roomApi } from '@/core/api/roomApi';
import { knowBoxes } from '@/core/community/loadCommunity';
import { tellError } from '@/core/dialogs/tell';
import { useAnswer } from '@/core/http/useAnswer';
import { type Id, sameId } from '@/core/records/common';
import type { Room } from '@/core/records/rooms';
import { navigateTo } from '@/core/routes/navigateTo';
import { dispatch, getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { apmtSelector, apmtWarningSelector } from '@/core/store/room';
import { socketActions } from '@/core/store/socket';

/** The missed calls of the room count as read once somebody sees them here; the badge stays until somebody calls back. */
function useMissedCalls(id: Id) {
  const chatRoom = useAppSelector((state) => state.chatRoom.roomChatRooms[id]);
  const missed = chatRoom?.missed_video_calls ?? 0;
  const [known, setKnown] = useState(0);
  const [badge, setBadge] = useState(0);
  if (missed !== known) {
    setKnown(missed);
    if (missed) setBadge(missed);
  }
  const chat_room_id = chatRoom?.id;
  useEffect(() => {
    if (!missed || !chat_room_id) return;
    const payload = { room_id: id, chat_room_id };
    const community = selectedCommunity();
    void chatApi.readMissedCall(chat_room_id).then(({ ok }) => {
      if (ok) dispatch(socketActions.broadcastMessage({ type: 'ROOM_READ_MISSED_CALL', payload, community }));
    });
  }, [missed, chat_room_id, id]);
  return { badge, clear: () => setBadge(0) };
}

const summaryOf = (id: Id) => apmtWarningSelector(getState().room, id, []);

/** What can be done in an apartment or community space, with what the screens behind it need to know. */
export function useApartment({ id }: Room) {
  const navigation = useNavigation();
  const staff = useAppSelector(({ user }) => isUserAnAdmin(user.profile?.role));
  const living = useAppSelector(({ resident }) =>
    resident.residents.flatMap((one) => (sameId(one.room_id, id) ? [one.id] : [])).join(),
  );
  const placed = useAppSelector(({ room }) => apmtSelector(room, id)?.switch_ids.join());
  const { data: occupants } = useAnswer(async () => (staff ? roomApi.getResidents(id) : refused), id, staff, living);
  const { data: boxes } = useAnswer(async () => (staff ? roomApi.getSwitches(id) : refused), id, staff, placed);
  useEffect(() => {
    dispatch(navigationActions.setRoomObj({ allControlCenters: boxes?.switches ?? [] }));
  }, [boxes]);
  const [busy, setBusy] = useState(false);
  const [offline, setOffline] = useState(false);
  const missedCalls = useMissedCalls(id);

  const call = () => {
    const { is_online, all_camera_disconnected } = summaryOf(id);
    if (is_online && !all_camera_disconnected) missedCalls.clear();
    // Whoever answers for a room is known to staff only; relatives call whom they know there.
    const [own] = living.split(',');
    if (!staff && own) startCall(own);
    else startRoomCall(id);
  };
  const isActive = async () => {
    const answer = await roomApi.isActive(id);
    return !answer.ok || answer.data.active === true;
  };
  const control = async (ccId: Id) => {
    setBusy(true);
    const known = await knowBoxes(id);
    const reachable = !known || summaryOf(id).is_online === true;
    const active = reachable && (await isActive());
    setBusy(false);
    if (!navigation.isFocused()) return;
    if (!reachable) setOffline(true);
    else if (!active) tellError('Room status is inactive. Please contact admin.');
    else {
      const fwVer = boxes?.switches.find((box) => sameId(box.id, ccId))?.build_version;
      dispatch(navigationActions.setControl({ ccId, fwVer }));
      navigateTo('ROOM_CONTROL');
    }
  };
  const openFavourites = () => {
    if (apmtSelector(getState().room, id)?.facility_sub_room_switches.length)
      navigateTo('APARTMENT_FAVORITE_SCREEN', { ctx: 'apartment' });
    else setOffline(true);
  };
  return {
    staff,
    firstResident: occupants?.residents[0],
    busy,
    offline,
    closeOffline: () => setOffline(false),
    missedCalls: missedCalls.badge,
    call,
    control: (ccId: Id) => void control(ccId),
    openFavourites,
  };
}

export type ApartmentActions = ReturnType<typeof useApartment>;
