import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { selectedCommunity } from '@/core/api/request';
import { sameId } from '@/core/records/common';
import type { ListItem } from '@/core/records/lists';
import type { Relative } from '@/core/records/residents';
import { navigateTo } from '@/core/routes/navigateTo';
import { rememberPlace } from '@/core/routes/rememberPlace';
import { routeNames } from '@/core/routes/routeNames';
import { useServerTexts } from '@/core/session/serverTexts';
import { dispatch, getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { dailyCheckInActions } from '@/core/store/dailyCheckIn';
import type { ClockReading } from '@/core/time/clockReading';

import { announceCheckIn } from '../shared/announceCheckIn';
import { createCheckin } from './saveCheckIn';
import { type CheckInTexts, onDayOf, TOO_EARLY } from './setUp.logic';
import { useContacts } from './useContacts';

/** What was chosen for this resident; nothing when another's set-up came in between. */
function ownDraft() {
  const { dailyCheckIn, navigation } = getState();
  const draft = dailyCheckIn.dailyCheckIn;
  return draft && sameId(draft.residentId, navigation.resident?.residentObj?.id) ? draft : undefined;
}

/** The choices of the review page, from a set-up or from the check-in that is changed. */
export function useReview() {
  const navigation = useNavigation();
  const resident = useAppSelector((state) => state.navigation.resident?.residentObj);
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
  const [opened] = useState({ start, alert, photo, interval, owner });
  const [changed, setChanged] = useState<Record<string, boolean>>({});
  const [saving, setSaving] = useState(false);

  const isChosen = ({ uuid, admin, daily_checkin }: Relative) =>
    changed[uuid] ?? (editing ? !admin && daily_checkin === true : (draft?.visibleTo?.includes(uuid) ?? false));

  const pick = (set: (time: ClockReading) => void, before: ClockReading | undefined) => (time: ClockReading) => {
    setError('');
    set(onDayOf(before ?? time, time));
  };

  const save = async () => {
    if (!start || !alert) return;
    if (onDayOf(alert, alert) < onDayOf(start, start)) return setError(TOO_EARLY);
    setSaving(true);
    const community = selectedCommunity();
    const isHere = rememberPlace('DAILY_CHECKIN_NAVIGATOR');
    const choices = {
      id: draft?.id,
      residentId,
      residentName: resident?.resident_name ?? '',
      start,
      alert,
      photo,
      interval,
      owner,
      opened,
    };
    const saved = await createCheckin(choices, texts, contacts ?? [], isChosen);
    setSaving(false);
    if (!saved) return;
    // Another resident's screens may lie on top by now: only those of this one close.
    if (isHere()) navigation.dispatch(StackActions.popTo(routeNames.RESIDENT_INDEX));
    announceCheckIn(residentId, community);
  };

  return {
    editing,
    saving,
    save: () => void save(),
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
