/*
 * Fetches a list of sample check-in states from the server and draws a status card for each, under
 * a label with its id and title. The two callbacks handed to a card do nothing but write a debug
 * log line.
 */
import { Fragment } from 'react';

import { appServerApi } from '@/core/api/appServerApi';
import { useAnswer } from '@/core/http/useAnswer';
import { log } from '@/core/logging/log';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunText } from '@/ui/widgets/MirunText';

import type { CheckInState } from '../shared/checkIn.logic';
import { DailyCheckInStatus } from '../shared/DailyCheckInStatus';

/**
 * A sample carries the check-in state and its labels in one object, so the whole sample can be
 * handed to the card as its state.
 */
type Sample = CheckInState & { id: number; title: string; last_checkin_date?: string; notify?: boolean };

/** The status card in every state that the server lists. */
export function DailyCheckInTestScreen() {
  const load = useAnswer(() => appServerApi.getPrefsOptions<Sample[]>('daily_checkin_tests'));
  // Anything but an array, such as the undefined data before an answer, counts as an empty list.
  // LoadState then takes the place of the cards.
  const samples = Array.isArray(load.data) ? load.data : [];
  return (
    <Screen dark headerTitle="Daily Check-In Tests">
      <PageColumn>
        {samples.length ? (
          samples.map((sample) => (
            <Fragment key={sample.id}>
              <MirunText style={textStyles.label}>{`${sample.id} - ${sample.title}`}</MirunText>
              <DailyCheckInStatus
                dlyChkInLastExec={sample}
                daily_checkin_id={sample.id}
                last_checkin_date={sample.last_checkin_date}
                notify={sample.notify}
                toggleNotifyMe={() => log.debug('toggleNotifyMe')}
                onSupportClick={() => log.debug('onSupportClick')}
              />
            </Fragment>
          ))
        ) : (
          <LoadState
            load={load}
            failed="The Daily Check-In Tests can’t be loaded."
            empty="Daily Check-In Tests is not available."
          />
        )}
      </PageColumn>
    </Screen>
  );
}
