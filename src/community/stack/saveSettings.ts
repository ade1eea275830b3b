import { dashboardApi } from '@/core/api/dashboardApi';
import { editsOf } from '@/core/forms/editsOf';
import { inTurn } from '@/core/http/inTurn';
import { mapAnswer } from '@/core/http/serverResponse';
import type { Id } from '@/core/records/common';
import type { Facility } from '@/core/records/community';
import { routeNames } from '@/core/routes/routeNames';
import { dispatch, getState } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';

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

/** Gives a community's record to the screens of its administration. */
export function showSettings(record: Facility, dndPrefs: readonly DndCaller[]) {
  const { options, autoConnect } = callsOf(record);
  dispatch(
    navigationActions.setFacilityPrefs({
      ...toRecord(record, dndPrefs),
      selectedVCOpts: options,
      allowAutoConnect: autoConnect,
    }),
  );
  dispatch(navigationActions.setResident({ parentVCOpts: options, parentAutoConnect: autoConnect }));
}

/** They show the settings as they are now. Others keep a copy until "Save", in which old ones would count as changed. */
const followers: readonly string[] = [
  routeNames.FACILITY_PREFS_INDEX,
  routeNames.FACILITY_PREFS_DND_CALLS_PREF,
  routeNames.ASSIST_TILES,
];

/**
 * Saves what the screens change in the open record, one change after the other. What was refused stays chosen, and goes
 * again with the next. After a save the screens show what colleagues have changed, too.
 */
export function settingsSaver(facility_id: Id, dndPrefs: readonly DndCaller[]) {
  const read = () => dashboardApi.facilityDetails(facility_id);
  const begin = () =>
    editsOf(settingsNow() ?? {}, async () => mapAnswer(await read(), (now) => settingsIn(toRecord(now, dndPrefs))));
  let edits = begin();
  const catchUp = async () => {
    const saved = getState().navigation.facilityPrefs?.facility;
    const now = await read();
    const { facilityPrefs, currentRouteName } = getState().navigation;
    const untouched = facilityPrefs?.facility === saved && !edits.isChanged(settingsNow() ?? {});
    if (!now.ok || !untouched || !followers.includes(currentRouteName)) return;
    showSettings(now.data, dndPrefs);
    edits = begin();
  };
  const save = inTurn(async (settings: NonNullable<ReturnType<typeof settingsNow>>) => {
    if (!edits.isChanged(settings)) return;
    const answer = await edits.saveWhole(settings, (whole, changes) =>
      dashboardApi.updateFacility({ facility_id, ...requestOf(whole, changes, callFlags()) }),
    );
    if (answer.ok) await catchUp();
    else tellUnsaved(answer);
  });
  return async () => {
    const settings = settingsNow();
    if (settings) await save(settings);
  };
}
