import { useLayoutEffect } from 'react';

import { sameId } from '@/core/records/common';
import { openIdSelector, useOpenId } from '@/core/residents/openRecord';
import type { ScreenProps } from '@/core/routes/area';
import { navigateTo } from '@/core/routes/navigateTo';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { reminderActions } from '@/core/store/reminder';

import { FlowContext, flows } from '../draft/flow';
import { Allowed } from '../parts/Allowed';
import { mayOpenReminders } from '../shared/mayOpenReminders';

const toResident = () => navigateTo('RESIDENT_INDEX');

/** The lists in the store are one resident's. Once another's have taken their place, these screens begin anew. */
function useListing() {
  const id = useOpenId();
  useLayoutEffect(() => {
    dispatch(reminderActions.listResident(id));
  }, [id]);
  return useAppSelector(({ reminder }) => (sameId(reminder.listedResident, id) ? reminder.listing : undefined));
}

/** A resident's reminders. */
export function RemindersNavigatorV2({ Navigator }: ScreenProps) {
  const listing = useListing();
  const mayOpen = useAppSelector((state) => mayOpenReminders(state, openIdSelector(state)));
  return (
    <Allowed permission={{ xtra: mayOpen }} leave={toResident}>
      <FlowContext value={flows.resident}>{listing === undefined ? null : <Navigator key={listing} />}</FlowContext>
    </Allowed>
  );
}
