import { log } from '@/core/logging/log';
import type { LinkedResident } from '@/core/records/residents';
import { navigateTo } from '@/core/routes/navigateTo';
import { dispatch, getState } from '@/core/store/access';
import { chatRoomSelector } from '@/core/store/chatRoom';
import { navigationActions } from '@/core/store/navigation';

import type { Home } from './HomeContext';
import { mayHaveBox } from './rooms/loadBoxes';

export function openPhotos({ id, room_id }: LinkedResident, { showOffline }: Home) {
  if (!mayHaveBox(room_id)) return showOffline();
  log.debug('Resident Screen:: manage all photos clicked');
  dispatch(navigationActions.setResident({ chatObj: { chatRoomId: chatRoomSelector(getState(), id)?.id } }));
  navigateTo('PHOTOS_VIDEOS_SCREEN');
}
