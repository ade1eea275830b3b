import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { selectedCommunity } from '@/core/api/request';
import { messageService } from '@/core/bus/messageService';
import { tellFailure } from '@/core/dialogs/tell';
import { isUncertain } from '@/core/http/serverResponse';
import type { sitGoalRequest, sitReminder } from '@/core/records/reminders';
import { openRecordSelector } from '@/core/residents/openRecord';
import { navigateTo } from '@/core/routes/navigateTo';
import { rememberPlace } from '@/core/routes/rememberPlace';
import { useBusy } from '@/core/routes/useBusy';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { session } from '@/core/session/session';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { socketActions } from '@/core/store/socket';
import { stayInTouchActions } from '@/core/store/stayInTouch';
import { readingNow } from '@/core/time/readingNow';

import { addGoal } from './goalRequests';
import { formOfGoal, type GoalForm, newGoal, requestOf, savedGoals } from './goals.logic';
import { stayInTouchApi } from './stayInTouchApi';

type Step = 'videoCall' | 'videoCallFreq' | 'messaging';

/** Whose goals they are: the open resident, or the one whose profile is just being set up. */
function useGoalResident(firstSetup: boolean) {
  const added = useAppSelector(({ navigation }) => navigation.createUserProfile?.user?.resident);
  const nickName = useAppSelector(({ createProfile }) => createProfile.nickName);
  const open = useAppSelector((state) => openRecordSelector(state) ?? state.resident.residents[0]);
  return firstSetup
    ? { id: String(added?.id ?? ''), name: nickName || added?.name || '' }
    : { id: String(open?.id ?? ''), name: open?.name ?? '' };
}

const startOf = (goal: sitReminder | null | undefined, type: sitReminder['message_type']) =>
  goal ? formOfGoal({ ...goal, message_type: type }, readingNow()) : newGoal(type, readingNow());

export function useGoalSetup() {
  const navigation = useNavigation();
  const { type, mode, firstSetup = false, messagingOnly, videoOnly } = useRouteParams('STAY_IN_TOUCH_SETUP');
  const resident = useGoalResident(firstSetup);
  const editData = useAppSelector(({ stayInTouch }) => stayInTouch.editData);
  const saved = useAppSelector(({ stayInTouch }) => stayInTouch.reminders);
  const editing = mode === 'edit' && editData ? editData : undefined;

  const [step, setStep] = useState<Step>(type ?? 'videoCall');
  const [opened, setOpened] = useState(type);
  // Opened again for the other goal.
  if (type !== opened) {
    setOpened(type);
    setStep(type ?? 'videoCall');
  }
  const [forms, setForms] = useState(() => ({
    video_call: startOf(editing, 'video_call'),
    'text/image': startOf(editing, 'text/image'),
  }));
  const { busy: saving, cover, close } = useBusy();
  const [summary, setSummary] = useState(false);

  const messageType = step === 'messaging' ? 'text/image' : 'video_call';
  const form = forms[messageType];

  const openHistory = () =>
    navigateTo('STAY_IN_TOUCH_HISTORY', { resident_id: resident.id, counter: String(Date.now()) });

  const save = async () => {
    const goal: sitGoalRequest = { residentId: resident.id, messageType, ...requestOf(form, readingNow()) };
    const community = selectedCommunity();
    const isHere = rememberPlace();
    const answer = await cover(
      editing ? stayInTouchApi.stayInTouchUpdate({ reminderId: editing.id, ...goal }) : addGoal(goal),
    );
    const done = answer.ok && !editing && messageType === 'text/image';
    if (done || isUncertain(answer))
      dispatch(socketActions.broadcastMessage({ type: 'SIT_SETUP_DONE', recipient: 'user', community }));
    // Tells this phone by itself: the socket may be gone too, and the user may be looking at the goals already.
    if (answer.ok || isUncertain(answer)) messageService.send({ type: 'SIT_SETUP_DONE' });
    if (!answer.ok) {
      const text = `Error in ${editing ? 'editing' : 'adding'} Stay in Touch Reminder`;
      return tellFailure(answer, answer.data.error || text);
    }
    dispatch(stayInTouchActions.setReminders(goal));
    if (done) setSummary(true);
    else if (editing || videoOnly) (isHere() ? openHistory : close)();
  };

  return {
    resident,
    editing: editing !== undefined,
    step,
    form,
    setForm: (next: GoalForm) => setForms({ ...forms, [messageType]: next }),
    saving,
    incomplete: form.selectedRepeat === 'days_of_week' && !form.selectedDays.length,
    save: () => void save(),
    continueHanlder() {
      const asksTime = step === 'videoCall' && form.selectedRepeat !== 'dont_remind';
      if (!asksTime) void save();
      if (asksTime) setStep('videoCallFreq');
      else if (!videoOnly) setStep('messaging');
    },
    canGoBack: step !== 'messaging' || Boolean(messagingOnly),
    back: () => (step === 'videoCallFreq' ? setStep('videoCall') : navigation.goBack()),
    openHistory,
    summary: summary ? savedGoals(saved, resident.id) : undefined,
    finish() {
      setSummary(false);
      session.updateUser({ firstTime: false });
      openHistory();
    },
  };
}
