import { useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { type DailyCheckin, residentApi } from '@/core/api/residentApi';
import { useBus } from '@/core/bus/useBus';
import { runtime } from '@/core/config/runtime';
import { useAnswer } from '@/core/http/useAnswer';
import { type Id, sameId } from '@/core/records/common';
import type { HomeSectionProps } from '@/core/residents/homeSection';
import { navigateTo, type ParamsOf } from '@/core/routes/navigateTo';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { dailyCheckInActions } from '@/core/store/dailyCheckIn';
import { residentSelector } from '@/core/store/resident';
import { useMinutes } from '@/core/time/useMinutes';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunText } from '@/ui/widgets/MirunText';
import { TextButton } from '@/ui/widgets/TextButton';

import { clearedBy, clock, groupOf, isOutdated, latestState, SHORT } from './checkIn.logic';
import { DailyCheckInDialog } from './DailyCheckInDialog';
import { DailyCheckInStatus } from './DailyCheckInStatus';
import { useIsOffline } from './useIsOffline';
import { useNotifyMe } from './useNotifyMe';

/** How the resident's check-in of today stands. */
export function CheckInSection({ residentId, refresh }: HomeSectionProps) {
  const [changes, setChanges] = useState(0);
  const loadAnew = useCallback(() => setChanges((count) => count + 1), []);
  const load = useAnswer(() => residentApi.getDailyCheckin({ resident_id: residentId }), residentId, refresh, changes);
  const checkIn = load.data;
  const noteChange = (change: { resident_id: Id } | undefined) => sameId(change?.resident_id, residentId) && loadAnew();
  useBus({ DAILY_CHECKIN_UPDATED: noteChange, DAILY_CHECKIN_STATUS_UPDATE: noteChange });
  useEffect(() => {
    if (checkIn) dispatch(dailyCheckInActions.setCheckIn({ residentId, checkIn }));
  }, [residentId, checkIn]);
  if (load.failed || load.loading) {
    return (
      <Card style={load.loading ? styles.loading : null}>
        <MirunText role="heading" aria-level={2} style={textStyles.strong}>
          Daily Check-In
        </MirunText>
        <LoadState part load={load} failed="The status can’t be loaded." />
      </Card>
    );
  }
  if (checkIn?.id === undefined || checkIn.disabled) return null;
  return (
    <>
      {runtime.env === 'prod' ? null : <TextButton title="Tests" onPress={() => navigateTo('DAILY_CHECKIN_TESTS')} />}
      <Today
        residentId={residentId}
        checkIn={checkIn}
        id={checkIn.id}
        refresh={refresh + changes}
        outdated={load.outdated}
        loadAnew={loadAnew}
      />
    </>
  );
}

interface Props {
  residentId: Id;
  checkIn: DailyCheckin;
  id: number;
  refresh: number;
  /** The check-in may have changed since it was loaded. */
  outdated: boolean;
  loadAnew: () => void;
}

function Today({ residentId: resident_id, checkIn, id, refresh, outdated, loadAnew }: Props) {
  const about = { reminder_ids: String(id), resident_id };
  const runs = useAnswer(() => residentApi.getLastExecutedDetails({ ...about, occurences: 2 }), id, refresh);
  const answered = useAnswer(
    () => residentApi.getLastExecutedDetails({ ...about, only_acked: true, occurences: 1 }),
    id,
    refresh,
  );
  const { notify, toggleNotifyMe, saving } = useNotifyMe(resident_id, id, refresh);

  const name = useAppSelector(({ resident }) => residentSelector(resident, resident_id)?.name ?? '');
  const offline = useIsOffline(resident_id);
  const opening = useRoute().params as ParamsOf<'RESIDENT_INDEX'>;
  const isAnnounced = opening?.dailyCheckinUpdateNotif === true;
  const [asked, setAsked] = useState<string>();
  // The next notice opens the same home: what was said to the one before doesn't count for it.
  const [openedBy, setOpenedBy] = useState(opening);
  if (opening !== openedBy) {
    setOpenedBy(opening);
    setAsked(undefined);
  }
  const help = asked ?? (isAnnounced && offline ? 'offline' : '');

  const state = runs.data && latestState(checkIn, runs.data.data);
  // The service tells of every change; whoever missed it must not read "Pending" or "Cleared" for the rest of the day.
  const now = useMinutes();
  const missed = state !== undefined && isOutdated(state, now);
  useEffect(() => {
    if (missed) loadAnew();
  }, [missed, now, loadAnew]);
  return (
    <>
      <DailyCheckInStatus
        dlyChkInLastExec={state}
        daily_checkin_id={id}
        last_checkin_date={answered.data?.data[0]?.cleared_at}
        notify={notify}
        toggleNotifyMe={toggleNotifyMe}
        onSupportClick={setAsked}
        isLoading={runs.loading || saving}
        onRetry={outdated || runs.outdated ? loadAnew : undefined}
      />
      {state ? (
        <DailyCheckInDialog
          isVisible={help !== ''}
          ctx={help}
          res_name={clearedBy(state, name)}
          status={groupOf(state.status) === 'overdue' ? 'overdue' : 'pending'}
          time={clock(state.cleared_at, { format: SHORT }) ?? ''}
          onClose={() => setAsked('')}
        />
      ) : null}
    </>
  );
}

// As high as what follows: nothing beneath moves under a finger.
const styles = StyleSheet.create({
  loading: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
});
