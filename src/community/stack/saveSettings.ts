import { dashboardApi } from '@/core/api/dashboardApi';
import { editsOf } from '@/core/forms/editsOf';
import { inTurn } from '@/core/http/inTurn';
import { mapAnswer } from '@/core/http/serverResponse';
import type { Id } from '@/core/records/common';
import { getState } from '@/core/store/access';

import { callFlags, callsOf } from '../shared/communityCalls';
import { requestOf, settingsOf, toRecord } from '../shared/record.logic';
import type { DndCaller } from '../shared/records';
import { tellUnsaved } from '../shared/tellUnsaved';

type Open = Pick<ReturnType<typeof toRecord>, 'facility' | 'selectedDndCallPref'>;
const settingsIn = ({ facility, selectedDndCallPref }: Open) =>
  settingsOf(facility, selectedDndCallPref, callsOf(facility));

const settingsNow = () => {
  const { facility, selectedDndCallPref = [] } = getState().navigation.facilityPrefs ?? {};
  return facility && settingsIn({ facility, selectedDndCallPref });
};

/**
 * Saves what the screens change in the open record, one change after the other. What was refused stays chosen, and goes
 * again with the next.
 */
export function settingsSaver(facility_id: Id, dndPrefs: readonly DndCaller[]) {
  const edits = editsOf(settingsNow() ?? {}, async () =>
    mapAnswer(await dashboardApi.facilityDetails(facility_id), (now) => settingsIn(toRecord(now, dndPrefs))),
  );
  const save = inTurn(async (settings: NonNullable<ReturnType<typeof settingsNow>>) => {
    if (!edits.isChanged(settings)) return;
    const answer = await edits.saveWhole(settings, (whole, changes) =>
      dashboardApi.updateFacility({ facility_id, ...requestOf(whole, changes, callFlags()) }),
    );
    if (!answer.ok) tellUnsaved(answer);
  });
  return async () => {
    const settings = settingsNow();
    if (settings) await save(settings);
  };
}
