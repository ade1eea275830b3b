import { useNavigation } from '@react-navigation/native';

import { useRouteParams } from '@/core/routes/useRouteParams';
import { useAppSelector } from '@/core/store/appStore';
import { InlineTimePicker } from '@/ui/dates/MirunTimePicker';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { MirunHeading } from '@/ui/widgets/MirunHeading';

import { eventTimes, picked } from './draft.logic';
import { changeEvent } from './openEvent';

/** Chooses one of the times of the event in the editor. */
export function EventSelectTimeScreen() {
  const { ctx = 'startTime' } = useRouteParams('EVENT_SELECT_TIME_SCREEN');
  const { field, label } = eventTimes[ctx];
  const navigation = useNavigation();
  const chosen = useAppSelector(({ event }) => event.selectedEvent?.[field]);
  return (
    <Screen dark>
      <PageColumn width="form">
        <MirunHeading>{label}</MirunHeading>
        <InlineTimePicker
          date={chosen}
          onCancel={navigation.goBack}
          onDone={({ finalDate }) => {
            changeEvent(picked(ctx, finalDate));
            navigation.goBack();
          }}
        />
      </PageColumn>
    </Screen>
  );
}
