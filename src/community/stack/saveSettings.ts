import { shallowEqual } from 'react-redux';

import { dashboardApi } from '@/core/api/dashboardApi';
import { editsOf } from '@/core/forms/editsOf';
import { inTurn } from '@/core/http/inTurn';
import { mapAnswer } from '@/core/http/serverResponse';
import type { Facility } from '@/core/records/community';
import { dispatch, getState } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';

import { callFlags, callsOf } from '../shared/communityCalls';
import { requestOf, settingsOf, toRecord } from '../shared/record.logic';
import type { DndCaller } from '../shared/records';
import { tellUnsaved } from '../shared/tellUnsaved';

type Open = ReturnType<typeof toRecord>;
const settingsIn = ({ facility, selectedDndCallPref }: Open) =>
  settingsOf(facility, selectedDndCallPref, callsOf(facility));

/** The record as the screens have it; nothing once they are closed. */
const openNow = (): Open | undefined => {
  const { facility, lineup = '', selectedDndCallPref = [] } = getState().navigation.facilityPrefs ?? {};
  return facility && { facility, lineup, selectedDndCallPref };
};

/**
 * Gives a community's record to the screens of its administration. What comes back saves what they have changed in it, one
 * change after the other, and then shows what colleagues have changed. What was refused stays chosen, and goes again with the
 * next.
 */
export function openSettings(record: Facility, dndPrefs: readonly DndCaller[]) {
  const { id } = record;
  const read = () => dashboardApi.facilityDetails(id);
  const settingsNow = async () => mapAnswer(await read(), (now) => settingsIn(toRecord(now, dndPrefs)));
  const show = (now: Facility) => {
    const open = toRecord(now, dndPrefs);
    const { options, autoConnect } = callsOf(now);
    dispatch(navigationActions.setFacilityPrefs({ ...open, selectedVCOpts: options, allowAutoConnect: autoConnect }));
    dispatch(navigationActions.setResident({ parentVCOpts: options, parentAutoConnect: autoConnect }));
    return { open, edits: editsOf(settingsIn(open), settingsNow) };
  };
  let shown = show(record);
  const save = inTurn(async (open: Open) => {
    if (shallowEqual(open, shown.open)) return;
    const settings = settingsIn(open);
    if (shown.edits.isChanged(settings)) {
      const answer = await shown.edits.saveWhole(settings, (whole, changes) =>
        dashboardApi.updateFacility({ facility_id: id, ...requestOf(settings, whole, changes, callFlags()) }),
      );
      if (!answer.ok) return tellUnsaved(answer);
    }
    const now = await read();
    // What was chosen meanwhile is saved next.
    if (now.ok && shallowEqual(open, openNow())) shown = show(now.data);
  });
  return async () => {
    const open = openNow();
    if (open) await save(open);
  };
}
