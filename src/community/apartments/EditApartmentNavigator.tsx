import type { ScreenProps } from '@/core/routes/area';
import { useResidentsLoad } from '@/dashboard/shared/loads';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { LoadState } from '@/ui/widgets/LoadState';

import { RoomMissing } from '../room/RoomMissing';
import { useOpenRoom } from '../room/useOpenRoom';

/** Before the residents are known every apartment would be called empty; and somebody else may delete it meanwhile. */
export function EditApartmentNavigator({ Navigator }: ScreenProps) {
  const { room } = useOpenRoom();
  const load = useResidentsLoad();
  if (room && !load.loading && !load.failed) return <Navigator />;
  return (
    <Screen dark headerTitle="Edit Apartment">
      <PageColumn width="form">
        {room ? <LoadState load={load} failed="The residents can’t be loaded." /> : <RoomMissing />}
      </PageColumn>
    </Screen>
  );
}
