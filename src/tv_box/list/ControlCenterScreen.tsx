import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { isUserAnAdmin } from '@/core/access/roles';
import { navigateTo } from '@/core/routes/navigateTo';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { useAppSelector } from '@/core/store/appStore';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { CloseIcon } from '@/ui/widgets/CloseIcon';
import { MirunText } from '@/ui/widgets/MirunText';

import { CCScreen } from '../shared/CCScreen';
import { useOpenRoomId } from './useOpenRoomId';

/** The TV boxes of the open apartment or community space, as a page. */
export function ControlCenterScreen() {
  const { ctx, room_id } = useRouteParams('EDIT_ROOM_CONTROL_CENTER');
  const { goBack } = useNavigation();
  const roomId = useOpenRoomId(room_id);
  // A link leads here too, and from here boxes are taken out of their rooms.
  const staff = useAppSelector(({ user }) => isUserAnAdmin(user.profile?.role));
  useEffect(() => {
    if (!staff) navigateTo('ROOM_INDEX');
  }, [staff]);
  if (!staff) return null;
  return (
    <Screen dark hideHeader>
      <PageColumn>
        <CloseIcon onPress={goBack} />
        {ctx === 'comm-space' ? (
          <MirunText role="heading" style={textStyles.dialogHeading}>
            Community Space Rooms
          </MirunText>
        ) : null}
        <CCScreen room_id={roomId} />
      </PageColumn>
    </Screen>
  );
}
