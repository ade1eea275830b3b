import { StyleSheet, View } from 'react-native';

import { dashboardApi } from '@/core/api/dashboardApi';
import { useAnswer } from '@/core/http/useAnswer';
import type { Id } from '@/core/records/common';
import { useOpenId } from '@/core/residents/openRecord';
import { storedReading } from '@/core/time/clockReading';
import { DateLib } from '@/core/time/dates';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { useOpenResidentName } from '@/ui/text/useOpenResidentName';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { ListItemSeparator } from '@/ui/widgets/ListItemSeparator';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunHeading } from '@/ui/widgets/MirunHeading';
import { MirunText } from '@/ui/widgets/MirunText';

/** How often the TV box heard the resident cough and sneeze on the last days. */
export function ResidentHealthStatsScreen() {
  const residentId = useOpenId();
  return (
    <Screen headerTitle={useOpenResidentName()}>
      <PageColumn>
        <MirunHeading>Health Stats</MirunHeading>
        <Days title="Cough" event_type="cough" residentId={residentId} />
        <Days title="Sneeze" event_type="sneeze" residentId={residentId} />
      </PageColumn>
    </Screen>
  );
}

interface DaysProps {
  title: string;
  event_type: 'cough' | 'sneeze';
  residentId: Id;
}

function Days({ title, event_type, residentId }: DaysProps) {
  const load = useAnswer(() => {
    // The server takes the phone's clock here, not that of the TVs.
    const daysAgo = (days: number) => storedReading(DateLib().subtract(days, 'day').format('YYYY-MM-DDTHH:mm:ss'));
    return dashboardApi.fetchHealthStats({
      start_date: daysAgo(6),
      end_date: daysAgo(0),
      event_type,
      group_hour: '24',
      resident_id: residentId,
    });
  }, residentId);
  const days = Object.entries(load.data ?? {})
    .filter(([, count]) => count)
    .reverse();
  return (
    <Card style={styles.card}>
      <MirunText style={textStyles.card}>{title}</MirunText>
      {days.map(([day, count]) => (
        <View key={day}>
          <ListItemSeparator />
          <View style={styles.day}>
            <MirunText style={textStyles.body}>{day}</MirunText>
            <MirunText style={textStyles.strong}>{count}</MirunText>
          </View>
        </View>
      ))}
      {load.data ? (
        days.length ? null : (
          <MirunText style={styles.none}>No Stats Available.</MirunText>
        )
      ) : (
        <LoadState part load={load} failed="The stats can’t be loaded." />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8 },
  day: { flexDirection: 'row', justifyContent: 'space-between', paddingTop: 8 },
  none: { ...textStyles.body, color: colors.remote_3 },
});
