import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { type Id, sameId } from '@/core/records/common';
import type { ScreenProps } from '@/core/routes/area';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { dispatch, getState } from '@/core/store/access';
import { type RootState, useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { RestingScreens } from '@/ui/frames/RestingScreens';

const isOpen = ({ navigation }: RootState, id: Id) => sameId(navigation.roomObj?.room?.id, id);

/** Everything about one apartment or community space, which its screens find in `navigation.roomObj` of the store. */
export function RoomNavigator({ Navigator }: ScreenProps) {
  const { room_id: id = '', room_number: number } = useRouteParams('ROOMS');
  // Another room's screens may lie above these.
  const focused = useIsFocused();
  const open = useAppSelector((state) => isOpen(state, id));
  useEffect(() => {
    if (!focused || open) return;
    dispatch(navigationActions.setRoomObj(null));
    dispatch(navigationActions.setRoomObj({ room: { id, number } }));
  }, [focused, open, id, number]);
  useEffect(
    () => () => {
      if (isOpen(getState(), id)) dispatch(navigationActions.setRoomObj(null));
    },
    [id],
  );
  return <RestingScreens open={open} isTheirs={(state) => isOpen(state, id)} Navigator={Navigator} />;
}
