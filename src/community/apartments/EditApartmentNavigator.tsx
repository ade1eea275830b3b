import type { ScreenProps } from '@/core/routes/area';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';

import { RoomMissing } from '../room/RoomMissing';
import { useOpenRoom } from '../room/useOpenRoom';

/** Somebody else may delete the apartment while it is edited here. */
export const EditApartmentNavigator = ({ Navigator }: ScreenProps) =>
  useOpenRoom().room ? (
    <Navigator />
  ) : (
    <Screen dark headerTitle="Edit Apartment">
      <PageColumn width="form">
        <RoomMissing />
      </PageColumn>
    </Screen>
  );
