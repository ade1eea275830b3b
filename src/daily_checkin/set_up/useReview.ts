import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { selectedCommunity } from '@/core/api/request';
import type { ListItem } from '@/core/records/lists';
import type { Relative } from '@/core/records/residents';
import { isOpen, useOpenRecord } from '@/core/residents/openRecord';
import { navigateTo } from '@/core/routes/navigateTo';
import { rememberPlace } from '@/core/routes/rememberPlace';
import { routeNames } from '@/core/routes/routeNames';
import { useBusy } from '@/core/routes/useBusy';
import { useClose } from '@/core/routes/useClose';
import { useServerTexts } from '@/core/session/serverTexts';
import { dispatch, getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { dailyCheckInActions } from '@/core/store/dailyCheckIn';
import type { ClockReading } from '@/core/time/clockReading';

import { announceCheckIn } from '../shared/announceCheckIn';
import { createCheckin, editsOfCheckIn } from './saveCheckIn';
import { type CheckInTexts, onDayOf, TOO_EARLY } from './setUp.logic';
import { useContacts } from './useContacts';

/** What was chosen for this resident; nothing when another's set-up came in between. */
function ownDraft() {
  const draft = getState().dailyCheckIn.dailyCheckIn;
  return draft?.residentId && isOpen(draft.residentId) ? draft : undefined;
}

/** The choices of the review page, from a set-up or from the check-in that is changed. */
export function useReview() {
  const navigation = useNavigation();
  const closeSetUp = useClose('whole');
  const resident = useOpenRecord();
  const residentId = resident?.id ?? '';
  const [draft] = useState(ownDraft);
  const editing = draft?.mode === 'edit';
  useEffect(() => {
    if (!draft) navigateTo('DAILY_CHECKIN_START_TIME_SCREEN');
    return () => void dispatch(dailyCheckInActions.setDailyCheckIn({}));
  }, [draft]);

  const { texts } = useServerTexts<CheckInTexts>('daily_checkin_info');
  const { contacts, load: contactsLoad } = useContacts();
  const email = useAppSelector(({ user }) => user.profile?.email ?? '');
  const [start, setStart] = useState(draft?.start_time);
  const [alert, setAlert] = useState(draft?.alert_time);
  const [error, setError] = useState('');
  const [photo, setPhoto] = useState(draft?.includePhoto ?? false);
  const [interval, setInterval] = useState<ListItem | undefined>(draft?.alertInterval);
  const [owner, setOwner] = useState(draft?.dciOwnerEmail || email);
  const [edits] = useState(() =>
    draft?.id !== undefined && start && alert
      ? editsOfCheckIn(residentId, draft.id, { times: { start, alert }, photo, interval, owner })
      : undefined,
  );
  const [changed, setChanged] = useState<Record<string, boolean>>({});
  const { busy, cover } = useBusy();

  const isChosen = ({ uuid, admin, daily_checkin }: Relative) =>
    changed[uuid] ?? (editing ? !admin && daily_checkin === true : (draft?.visibleTo?.includes(uuid) ?? false));

  const pick = (set: (time: ClockReading) => void, before: ClockReading | undefined) => (time: ClockReading) => {
    setError('');
    set(onDayOf(before ?? time, time));
  };

  const save = async (onWrongTime: () => void) => {
    if (!start || !alert) return;
    if (onDayOf(alert, alert) < onDayOf(start, start)) {
      setError(TOO_EARLY);
      return onWrongTime();
    }
    const community = selectedCommunity();
    // One step back leaves the change of a check-in, but not a set-up, which has several steps.
    const isHere = rememberPlace(editing ? undefined : 'DAILY_CHECKIN_NAVIGATOR');
    const choices = {
      id: draft?.id,
      residentId,
      residentName: resident?.resident_name ?? '',
      times: { start, alert },
      photo,
      interval,
      owner,
    };
    const saved = await cover(createCheckin(choices, texts, contacts ?? [], isChosen, edits));
    if (!saved) return;
    if (isHere()) navigation.dispatch(StackActions.popTo(routeNames.RESIDENT_INDEX));
    else closeSetUp();
    announceCheckIn(residentId, community);
  };

  return {
    editing,
    saving: busy,
    save: (onWrongTime: () => void) => void save(onWrongTime),
    photoOptions: texts?.photoIncludeOptions ?? [],
    times: {
      start: { value: start, onPick: pick(setStart, start) },
      alert: { value: alert, onPick: pick(setAlert, alert), error },
    },
    photo,
    setPhoto,
    interval,
    setInterval,
    contacts,
    contactsLoad,
    isChosen,
    toggleContact: (contact: Relative) => setChanged({ ...changed, [contact.uuid]: !isChosen(contact) }),
    owner,
    setOwner,
  };
}
