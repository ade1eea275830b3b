import { useNavigation } from '@react-navigation/native';

import { roomApi } from '@/core/api/roomApi';
import { useAnswer } from '@/core/http/useAnswer';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { CloseIcon } from '@/ui/widgets/CloseIcon';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunText } from '@/ui/widgets/MirunText';

import { CCScreen } from '../shared/CCScreen';
import { useOpenRoomId } from '../shared/useOpenRoomId';

/** The TV boxes of the open apartment or community space, as a page. */
export function ControlCenterScreen() {
  const { ctx, room_id } = useRouteParams('EDIT_ROOM_CONTROL_CENTER');
  const { goBack } = useNavigation();
  const roomId = useOpenRoomId(room_id);
  const boxes = useAppSelector(({ navigation }) => navigation.roomObj?.allControlCenters);
  const load = useAnswer(async () => {
    const answer = await roomApi.getSwitches(roomId);
    if (answer.ok) dispatch(navigationActions.setRoomObj({ allControlCenters: answer.data.switches }));
    return answer;
  }, roomId);
  return (
    <Screen dark hideHeader>
      <PageColumn>
        <CloseIcon onPress={goBack} />
        {ctx === 'comm-space' ? (
          <MirunText role="heading" style={textStyles.dialogHeading}>
            Community Space Rooms
          </MirunText>
        ) : null}
        {boxes ? (
          <CCScreen ccs={boxes} room_id={roomId} />
        ) : (
          <LoadState load={load} failed="The Control Centers can’t be loaded." />
        )}
      </PageColumn>
    </Screen>
  );
}
