import { shallowEqual } from 'react-redux';

import { dashboardApi } from '@/core/api/dashboardApi';
import { rememberAsker } from '@/core/community/asker';
import { editsOf } from '@/core/forms/editsOf';
import { inTurn } from '@/core/http/inTurn';
import { mapAnswer } from '@/core/http/serverResponse';
import type { Id } from '@/core/records/common';
import type { Facility } from '@/core/records/community';
import { dispatch, getState } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';

import { callFlags, callsOf, storeAllowedCalls } from '../shared/communityCalls';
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

let saving = Promise.resolve();

/** The record to open. What was changed before the settings were left is saved first. */
export async function readSettings(id: Id) {
  await Promise.allSettled([saving]);
  return dashboardApi.facilityDetails(id);
}

/**
 * Gives a community's record to the screens of its administration. What comes back saves what they have changed in it, one
 * change after the other, and then shows what colleagues have changed. What was refused stays chosen, and goes again with the
 * next.
 */
export function openSettings(record: Facility, dndPrefs: readonly DndCaller[]) {
  const { id } = record;
  const read = () => dashboardApi.facilityDetails(id);
  const settingsNow = async () => mapAnswer(await read(), (now) => settingsIn(toRecord(now, dndPrefs)));
  const sameCommunity = rememberAsker();
  const show = (now: Facility) => {
    const open = toRecord(now, dndPrefs);
    const { options, autoConnect } = callsOf(now);
    dispatch(navigationActions.setFacilityPrefs({ ...open, selectedVCOpts: options, allowAutoConnect: autoConnect }));
    storeAllowedCalls(now);
    return { open, edits: editsOf(settingsIn(open), settingsNow) };
  };
  let shown = show(record);
  const send = async (settings: ReturnType<typeof settingsIn>) => {
    const answer = await shown.edits.saveWhole(settings, (whole, changes) =>
      dashboardApi.updateFacility({ facility_id: id, ...requestOf(settings, whole, changes, callFlags()) }),
    );
    if (!answer.ok) tellUnsaved(answer);
    return answer.ok;
  };
  const save = inTurn(async (open: Open) => {
    if (shallowEqual(open, shown.open)) return;
    const settings = settingsIn(open);
    const saved = !shown.edits.isChanged(settings) || (await send(settings));
    const now = await read();
    if (!now.ok || !sameCommunity()) return;
    const inFront = openNow();
    if (!inFront) storeAllowedCalls(now.data);
    // What was chosen meanwhile is saved next.
    else if (saved && shallowEqual(open, inFront)) shown = show(now.data);
  });
  return async () => {
    const open = openNow();
    if (open) await (saving = save(open));
  };
}
