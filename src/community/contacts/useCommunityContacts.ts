import { useEffect, useRef } from 'react';

import { dashboardApi } from '@/core/api/dashboardApi';
import { useBus } from '@/core/bus/useBus';
import { tellError } from '@/core/dialogs/tell';
import { readPages } from '@/core/http/readPages';
import type { ServerResponse } from '@/core/http/serverResponse';
import { useAnswer } from '@/core/http/useAnswer';
import { useInTurn } from '@/core/http/useInTurn';
import { dispatch, getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';

import { byAccount } from './contacts.logic';

const PAGE = 30;
const failure = { ok: false, reason: 'unanswered', data: {} } as const;

async function loadContacts(silent: boolean, stillWanted: () => boolean): Promise<ServerResponse<null>> {
  const { items, failed, dropped } = await readPages(
    PAGE,
    (query) => dashboardApi.allContacts({ ...query, type: 'Family' }),
    // A closed administration must not get its record back.
    () => stillWanted() && getState().navigation.facilityPrefs !== null,
  );
  if (dropped) return failure;
  if (failed) {
    if (!silent) tellError('Error loading Contacts.');
    return failure;
  }
  dispatch(navigationActions.setFacilityPrefs({ commContacts: byAccount(items) }));
  return { ok: true, data: null };
}

/** The family contacts of the whole community. Of a large one they are many pages: only the newest load goes on. */
export function useCommunityContacts() {
  const newest = useRef(0);
  const load = useAnswer((again) => {
    const mine = (newest.current += 1);
    return loadContacts(again, () => mine === newest.current);
  });
  useEffect(
    () => () => {
      newest.current += 1;
    },
    [],
  );
  const reload = useInTurn(load.reload);
  useBus({ CONTACT_UPDATED: () => void reload(), COMM_CONTACT_INVITE_UPDATED: () => void reload() });
  const contacts = useAppSelector(({ navigation }) => navigation.facilityPrefs?.commContacts);
  return { contacts, load: { ...load, reload } };
}
