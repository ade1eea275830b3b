import type { Room } from '@/core/records/rooms';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';

import { preferencesOf, type SpacePreference } from './space.logic';

/** What a community space tells of itself: as chosen here last, else as its record says. */
export function useSpacePreferences(room: Room | undefined) {
  const picked = useAppSelector(({ navigation }) => navigation.roomObj?.notificationPreferences);
  const chosen = picked ?? preferencesOf(room ?? {});
  const choose = (notificationPreferences: SpacePreference[]) =>
    dispatch(navigationActions.setRoomObj({ notificationPreferences }));
  return { chosen, picked, choose };
}
