import { StyleSheet, View } from 'react-native';

import type { Execution } from '@/core/api/residentApi';
import { camMsgs } from '@/core/config/options';
import { navigateTo } from '@/core/routes/navigateTo';
import { routeNames } from '@/core/routes/routeNames';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { useShowInfo } from '@/ui/forms/useShowInfo';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { RowList } from '@/ui/lists/RowList';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { InfoButton } from '@/ui/widgets/InfoButton';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

import { clock, SHORT } from '../shared/checkIn.logic';
import { useHistory } from './useHistory';

const EXPIRED = 'The next Daily Check-In cycle started and the Daily Check-In for this day was never cleared.';

/** The check-ins of the last days: when they were answered, and how. */
export function DailyCheckInHistoryScreen() {
  const { resident_id = '', daily_check_in_id = 0, photo_ack = false } = useRouteParams('DAILY_CHECKIN_HISTORY_SCREEN');
  const { load, runs } = useHistory(resident_id, daily_check_in_id);
  const openPhotos = () =>
    navigateTo('DAILY_CHECKIN_NAVIGATOR', {
      screen: routeNames.DAILY_CHECKIN_GALLERY_SCREEN,
      params: { daily_check_in_id, resident_id },
    });
  return (
    <Screen dark headerTitle="Daily Check-In History">
      <PageColumn>
        {runs.length ? (
          <Card rows>
            <RowList
              rows={runs}
              keyOf={(run) => run.last_exec_time_utc ?? ''}
              renderRow={(run) => <Day run={run} withPhoto={photo_ack} onPhotoPress={openPhotos} />}
            />
          </Card>
        ) : (
          <LoadState
            load={load}
            failed="The Daily Check-In history can’t be loaded."
            empty="Daily Check-In history is not available."
            image="iconReminder"
          />
        )}
      </PageColumn>
    </Screen>
  );
}

interface Props {
  run: Execution;
  withPhoto: boolean;
  onPhotoPress: () => void;
}

function Day({ run, withPhoto, onPhotoPress }: Props) {
  const { showInfo } = useShowInfo();
  const clearedAt = clock(run.cleared_at, { format: SHORT });
  return (
    <View style={styles.day}>
      <MirunText style={textStyles.strong}>{clock(run.last_exec_time, { format: 'MMM DD, YYYY' })}</MirunText>
      {clearedAt ? (
        <>
          <MirunText style={textStyles.body}>{`Cleared at ${clearedAt}.`}</MirunText>
          <MirunText style={textStyles.body}>
            {`The daily check was cleared using the ${run.status === 'RESIDENT_ACKNOWLEDGED' ? 'VelmoraTV remote' : 'app'}.`}
          </MirunText>
          {run.message ? <MirunText style={textStyles.body}>{`Note: ${run.message}.`}</MirunText> : null}
          {withPhoto ? <Photo run={run} onPress={onPhotoPress} /> : null}
        </>
      ) : (
        <View style={styles.expired}>
          <MirunText style={[textStyles.strong, styles.alert]}>Overdue and expired</MirunText>
          <InfoButton size={20} label="expired check-ins" onPress={() => showInfo(EXPIRED)} />
        </View>
      )}
    </View>
  );
}

function Photo({ run: { photo_status = '', picture }, onPress }: { run: Execution; onPress: () => void }) {
  if (photo_status === 'captured' && picture?.thumbnail_url) {
    return (
      <MirunPressable onPress={onPress} accessibilityLabel="Show the photos" style={styles.photo}>
        <MirunImage source={{ uri: picture.thumbnail_url }} style={styles.photo} />
      </MirunPressable>
    );
  }
  const reason = camMsgs.dailyCheckIn[photo_status];
  return reason ? <MirunText style={[textStyles.body, styles.alert]}>{reason}</MirunText> : null;
}

const styles = StyleSheet.create({
  day: { gap: 4, padding: 16 },
  expired: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  alert: { color: colors.remote_3 },
  photo: { width: 160, height: 120, borderRadius: 6 },
});
