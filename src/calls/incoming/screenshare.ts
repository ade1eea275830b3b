import { screenshareApi } from '@/core/api/screenshareApi';
import type { BusHandlers } from '@/core/bus/useBus';
import { type Id, sameId } from '@/core/records/common';
import { navigateTo } from '@/core/routes/navigateTo';
import { dispatch, getState } from '@/core/store/access';
import { mirunTalkActions } from '@/core/store/mirunTalk';
import { screenshareRoom } from '@/tv_control/shared/screenshareRoom';

const senderId = (): Id => getState().user.profile?.id ?? '';

/** To a TV whose request the phone's call screen shows. */
export const notifyTv = (uuid: string, status: 'received' | 'declined') =>
  void screenshareApi.notify({ uuid, senderId: senderId(), status });

export function openScreenshare(uuid: string) {
  if (screenshareRoom.isTaken()) return;
  screenshareRoom.join(uuid);
  navigateTo('SCREENSHARE', { outgoing: false });
}

export function declineScreenshare() {
  screenshareRoom.tell('declined');
  screenshareRoom.leave();
}

/** What happens to the request that the dialog shows. */
export const screenshareHandlers = (show: (uuid: string) => void): BusHandlers => ({
  RESIDENT_RELATIVE_SS({ uuid }) {
    if (screenshareRoom.isTaken()) return;
    screenshareRoom.join(uuid);
    screenshareRoom.tell('received');
    show(uuid);
  },
  RESIDENT_RELATIVE_SS_STATUS({ status, senderId: sender, featuresSupported }) {
    if (sameId(sender, senderId())) return;
    if (status === 'cancelled') {
      show('');
      if (!screenshareRoom.isTaken()) screenshareRoom.leave();
    }
    if (status === 'joined') dispatch(mirunTalkActions.setFeaturesSupported(featuresSupported as never));
  },
});
