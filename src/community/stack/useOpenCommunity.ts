import { useEffect, useRef, useState } from 'react';

import { allows } from '@/core/access/allows';
import { tellError } from '@/core/dialogs/tell';
import { log } from '@/core/logging/log';
import type { Id } from '@/core/records/common';
import { useNeededTexts } from '@/core/session/serverTexts';
import { session } from '@/core/session/session';
import { dispatch, getState } from '@/core/store/access';
import { facilityPrefsActions } from '@/core/store/facilityPrefs';
import { followStore } from '@/core/store/followStore';
import { navigationActions } from '@/core/store/navigation';

import type { DndCaller } from '../shared/records';
import { openSettings, readSettings } from './saveSettings';

interface Texts {
  dndPrefs?: DndCaller[];
}

/** Loads the community's record for the screens that work on it, and saves their changes; true once it is there. */
export function useOpenCommunity(id: Id, leave: () => void) {
  const [opened, setOpened] = useState(false);
  const texts = useNeededTexts<Texts>('facility_prefs');
  const save = useRef<ReturnType<typeof openSettings>>(undefined);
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
    void readSettings(id).then((answer) => {
      if (!wanted) return;
      if (!answer.ok) {
        log.error('ResidentDB:', 'facilityDetails Failure');
        tellError(answer.data.error ?? 'Something went wrong');
        newest.current();
        return;
      }
      dispatch(navigationActions.setFacilityPrefs({ ...texts, dndPrefs }));
      save.current = openSettings(answer.data, dndPrefs);
      setOpened(true);
    });
    return () => {
      wanted = false;
    };
  }, [id, texts]);

  // Not with the next draw: whoever changes the record may close the administration at once.
  useEffect(() => {
    const saveNow = () => void save.current?.();
    // Each "Save" brings a new record, also with the same values: what was refused before is tried again.
    const stops = (['facility', 'selectedDndCallPref', 'lineup'] as const).map((part) =>
      followStore(({ navigation }) => navigation.facilityPrefs?.[part], saveNow),
    );
    return () => stops.forEach((stop) => stop());
  }, []);

  // Its name stands in the user whom the phone keeps.
  useEffect(() => followStore(({ user }) => user.profile, session.storeUser), []);

  return opened;
}
