import { useNavigation } from '@react-navigation/native';

import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { MultiListScreen } from '@/ui/lists/MultiListScreen';

import { type RoomType, roomTypes } from './space.logic';

/** Only a link leads here. The choice is kept while the room is open; community spaces stay what they are. */
export function SelectRoomTypeScreen() {
  const { goBack } = useNavigation();
  const chosen = useAppSelector(({ navigation }) => navigation.roomObj?.editRoomType) ?? [roomTypes[0]];
  const choose = (id: string | number) => {
    dispatch(
      navigationActions.setRoomObj({ editRoomType: roomTypes.filter((type): type is RoomType => type.id === id) }),
    );
    goBack();
  };
  return (
    <MultiListScreen
      dark
      title="Room Type"
      items={roomTypes}
      selectedItems={chosen}
      emptyText="No Room Types Found"
      topLineSeperator
      bottomLineSeperator
      onPress={choose}
      onClose={goBack}
    />
  );
}
