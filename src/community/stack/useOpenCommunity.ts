import { useEffect, useRef, useState } from 'react';

import { allows } from '@/core/access/allows';
import { dashboardApi } from '@/core/api/dashboardApi';
import { tellError } from '@/core/dialogs/tell';
import { editsOf } from '@/core/forms/editsOf';
import { inTurn } from '@/core/http/inTurn';
import { mapAnswer } from '@/core/http/serverResponse';
import { log } from '@/core/logging/log';
import type { Id } from '@/core/records/common';
import { useNeededTexts } from '@/core/session/serverTexts';
import { session } from '@/core/session/session';
import { dispatch, getState } from '@/core/store/access';
import { facilityPrefsActions } from '@/core/store/facilityPrefs';
import { followStore } from '@/core/store/followStore';
import { navigationActions } from '@/core/store/navigation';

import { callFlags, callsOf } from '../shared/communityCalls';
import { settingsOf, toRecord } from '../shared/record.logic';
import type { DndCaller } from '../shared/records';
import { saveCommunity } from '../shared/saveCommunity';

interface Texts {
  dndPrefs?: DndCaller[];
}

const settingsIn = ({
  facility,
  selectedDndCallPref,
}: Pick<ReturnType<typeof toRecord>, 'facility' | 'selectedDndCallPref'>) =>
  settingsOf(facility, selectedDndCallPref, Object.keys(callFlags()));

const settingsNow = () => {
  const { facility, selectedDndCallPref = [] } = getState().navigation.facilityPrefs ?? {};
  return facility && settingsIn({ facility, selectedDndCallPref });
};

const settingsKey = () => JSON.stringify(settingsNow());

/** Saves what the screens change in the record, one change after the other. What was refused goes again with the next. */
function saver(facility_id: Id, dndPrefs: readonly DndCaller[]) {
  const edits = editsOf(settingsNow() ?? {}, async () =>
    mapAnswer(await dashboardApi.facilityDetails(facility_id), (now) => settingsIn(toRecord(now, dndPrefs))),
  );
  return inTurn(async (settings: Record<string, unknown>) => {
    if (edits.isChanged(settings)) await edits.save(settings, (changes) => saveCommunity({ facility_id, ...changes }));
  });
}

/** Loads the community's record for the screens that work on it, and saves their changes; true once it is there. */
export function useOpenCommunity(id: Id, leave: () => void) {
  const [opened, setOpened] = useState(false);
  const texts = useNeededTexts<Texts>('facility_prefs');
  const save = useRef<ReturnType<typeof saver>>(undefined);
  const newest = useRef(leave);
  useEffect(() => {
    newest.current = leave;
  });

  useEffect(() => {
    dispatch(facilityPrefsActions.setPrefsCommunityId(id));
    return () => {
      dispatch(facilityPrefsActions.setPrefsCommunityId(''));
      dispatch(navigationActions.setFacilityPrefs(null));
    };
  }, [id]);

  useEffect(() => {
    if (!texts) return undefined;
    let wanted = true;
    const { status, user } = getState();
    // Of a package that couldn't be loaded nobody knows that it has no families: they would lose their right to call.
    const families = status.packageStatus === 'error' || allows({ module: 'Family' }, user);
    const dndPrefs = (texts.dndPrefs ?? []).filter(({ name }) => families || name !== 'Family');
    void dashboardApi.facilityDetails(id).then((answer) => {
      if (!wanted) return;
      if (!answer.ok) {
        log.error('ResidentDB:', 'facilityDetails Failure');
        tellError(answer.data.error ?? 'Something went wrong');
        newest.current();
        return;
      }
      const { options, autoConnect } = callsOf(answer.data);
      dispatch(
        navigationActions.setFacilityPrefs({
          ...texts,
          dndPrefs,
          ...toRecord(answer.data, dndPrefs),
          selectedVCOpts: options,
          allowAutoConnect: autoConnect,
        }),
      );
      dispatch(navigationActions.setResident({ parentVCOpts: options, parentAutoConnect: autoConnect }));
      save.current = saver(id, dndPrefs);
      setOpened(true);
    });
    return () => {
      wanted = false;
    };
  }, [id, texts]);

  // Not with the next draw: whoever changes the record may close the administration at once.
  useEffect(
    () =>
      followStore(settingsKey, () => {
        const settings = settingsNow();
        if (settings) void save.current?.(settings);
      }),
    [],
  );

  // Its name stands in the user whom the phone keeps.
  useEffect(() => followStore(({ user }) => user.profile, session.storeUser), []);

  return opened;
}
