import { useNavigation } from '@react-navigation/native';

import { groupsApi } from '@/core/api/groupsApi';
import { useAnswer } from '@/core/http/useAnswer';
import { useAppSelector } from '@/core/store/appStore';
import { ChoiceCard } from '@/reminders/shared/ChoiceCard';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';

import { toggled } from './draft.logic';
import { changeEvent } from './openEvent';

/** Chooses whom the event is for. Each press counts at once. */
export function EventGroupsScreen() {
  const navigation = useNavigation();
  const chosen = useAppSelector(({ event }) => event.selectedEvent?.selectedGroups) ?? [];
  const { data, ...load } = useAnswer(() => groupsApi.listGroups());
  const rows = data?.groups.map((group) => ({ ...group, name: group.name ?? '' })) ?? [];
  return (
    <Screen
      dark
      headerTitle="Groups"
      buttons={rows.length ? <MirunButton title="Done" onPress={navigation.goBack} /> : null}
    >
      <PageColumn width="form">
        {rows.length ? (
          <ChoiceCard
            label="Groups"
            rows={rows}
            marked={chosen}
            onPress={(group) => changeEvent({ selectedGroups: toggled(chosen, group) })}
          />
        ) : (
          <LoadState load={load} failed="The groups can’t be loaded." empty="No Groups Found" image="iconGroup" />
        )}
      </PageColumn>
    </Screen>
  );
}
