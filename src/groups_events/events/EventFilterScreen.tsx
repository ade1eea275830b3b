import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { ChoiceCard } from '@/reminders/shared/ChoiceCard';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { MirunButton } from '@/ui/widgets/MirunButton';

import { eventOrders } from './events.logic';

/** Chooses how the events are sorted. */
export function EventFilterScreen() {
  const navigation = useNavigation();
  const stored = useAppSelector(({ navigation: tasks }) => tasks.events?.selectedFilter) ?? [];
  const [chosen, setChosen] = useState(stored);
  const done = () => {
    dispatch(navigationActions.setEvents({ selectedFilter: chosen }));
    navigation.goBack();
  };
  return (
    <Screen dark headerTitle="Filter">
      <PageColumn width="form">
        <ChoiceCard
          label="Filter"
          rows={eventOrders}
          marked={chosen}
          one
          onPress={({ id, name }) => setChosen([{ id, name }])}
        />
        <MirunButton title="Done" onPress={done} />
      </PageColumn>
    </Screen>
  );
}
