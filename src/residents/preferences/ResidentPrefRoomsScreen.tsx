import { useNavigation } from '@react-navigation/native';

import { roomApi } from '@/core/api/roomApi';
import { useAnswer } from '@/core/http/useAnswer';
import type { Room } from '@/core/records/rooms';
import { useOpenRecord } from '@/core/residents/openRecord';
import { dispatch, getState } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { MultiListScreenV2 } from '@/ui/lists/MultiListScreenV2';
import { LoadState } from '@/ui/widgets/LoadState';
import { PageName } from '@/ui/widgets/PageName';

const isFree = ({ type, residents }: Room) => type === 'Resident' && !residents;

/** The apartments in which nobody lives. A choice holds for the open resident's screens and is saved nowhere. */
export function ResidentPrefRoomsScreen() {
  const navigation = useNavigation();
  const resident = useOpenRecord();
  const { data, ...load } = useAnswer(() => roomApi.listRooms(getState().user.selectedCommunityId));
  const free = (data?.rooms ?? [])
    .filter(isFree)
    .sort((a, b) => (a.number ?? '').localeCompare(b.number ?? ''))
    .map((room) => ({ ...room, name: room.number }));

  const choose = (id: string | number) => {
    const room = free.find((one) => one.id === id);
    if (room && resident)
      dispatch(
        navigationActions.setResident({
          room: {
            number: room.number,
            key: `${room.id}_${resident.id}`,
            room_id: room.id,
            type: 'resident',
            room_name: room.display_name,
            resident_id: resident.id,
            resident_name: resident.name,
            name: resident.name,
          },
        }),
      );
    navigation.goBack();
  };

  return (
    <Screen dark>
      <PageName>Select Apartment</PageName>
      <PageColumn>
        {free.length ? (
          <MultiListScreenV2 layout="new" type="radio-item" items={free} OnFilterSelect={choose} />
        ) : (
          <LoadState load={load} failed="Error retrieving Rooms details" empty="No Apartment Found" />
        )}
      </PageColumn>
    </Screen>
  );
}
