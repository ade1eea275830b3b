import { StyleSheet, View } from 'react-native';

import { useAnswer } from '@/core/http/useAnswer';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunHeading } from '@/ui/widgets/MirunHeading';

import { AttendeeCard } from './AttendeeCard';
import { eventAttendeeApi } from './eventAttendeeApi';

/** Whom an event was announced to, and who came. */
export function EventAttendeesScreen() {
  const { reminder_id = 0 } = useRouteParams('EVENT_ATTENDEES');
  const { data, ...load } = useAnswer(() => eventAttendeeApi.getEventAttendees(reminder_id), reminder_id);
  // Who has left the community may still be listed, without a record.
  const attendees = data?.data.filter(({ resident }) => Boolean(resident)) ?? [];
  return (
    <Screen dark>
      <PageColumn>
        <MirunHeading>Attendees</MirunHeading>
        {attendees.length ? (
          <View style={styles.cards}>
            {attendees.map((attendee) => (
              <AttendeeCard key={attendee.resident.id} attendee={attendee} />
            ))}
          </View>
        ) : (
          <LoadState
            load={load}
            failed="The attendees can’t be loaded."
            empty="No Attendees to Show"
            image="iconGroup"
          />
        )}
      </PageColumn>
    </Screen>
  );
}

const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 12 },
});
