import { reminderApi } from '@/core/api/reminderApi';
import { messageService } from '@/core/bus/messageService';
import { rememberAsker } from '@/core/community/asker';
import { changesSaved, tell } from '@/core/dialogs/tell';
import { type Edits, editsOf } from '@/core/forms/editsOf';
import { mapAnswer } from '@/core/http/serverResponse';
import type { Id } from '@/core/records/common';
import type { NewReminder } from '@/core/records/reminderDraft';
import type { Reminder } from '@/core/records/reminders';
import { openIdSelector } from '@/core/residents/openRecord';
import { dispatch, getState } from '@/core/store/access';
import { reminderActions } from '@/core/store/reminder';

import { subscribersIn } from '../shared/audience/audience.logic';
import { createReminder } from '../shared/createReminder';
import { removeReminder } from '../shared/removeReminder';
import { tellReminderFailure } from '../shared/tellReminderFailure';
import { kindOf } from '../shared/titles';
import { draftOf, type NotifyDefault, requestOf, type Sender } from './draft.logic';
import { type Parts, partsOf, requestIn } from './parts.logic';

/** Whose lists the store holds: those of others may have taken their place when an answer comes. */
function rememberLists() {
  const sameCommunity = rememberAsker();
  const { listedResident } = getState().reminder;
  return ({ global }: Pick<Reminder, 'global'>) =>
    sameCommunity() && (global === true || listedResident === getState().reminder.listedResident);
}

/** Reads a reminder anew into the lists that have it, or that it joins. */
export async function getReminderDetails(id: Id | number, mode: NewReminder['mode'], isListed = rememberLists()) {
  const answer = await reminderApi.getDetails(id);
  if (answer.ok && mode === 'edit') dispatch(reminderActions.updateReminder(answer.data));
  else if (answer.ok && isListed(answer.data)) dispatch(reminderActions.addReminder(answer.data));
  return answer;
}

/** Meanwhile a list without any isn't called empty, and after a failure the lists load anew. */
async function readSaved(...saved: Parameters<typeof getReminderDetails>) {
  dispatch(reminderActions.setReadsSaved(true));
  const answer = await getReminderDetails(...saved);
  if (answer.ok) dispatch(reminderActions.setReadsSaved(false));
  else messageService.send({ type: 'REMINDERS_OUTDATED', payload: undefined });
  return answer;
}

const listOf = (type: NewReminder['type'], residentId: Id) =>
  type === 'personal'
    ? reminderApi.getResidentRemindersV3({ residentId, isGlobal: false })
    : reminderApi.listReminders(false, type === 'wellness' ? 'wellness_check' : 'reminder');

const known = () => {
  const { residentPersonalReminders, publicReminders, publicWellness } = getState().reminder;
  return [...residentPersonalReminders, ...publicReminders, ...publicWellness];
};

/** The same reminder isn't created twice when its answer gets lost. */
const create = ({ key, type }: NewReminder, request: ReturnType<typeof requestOf>, residentId: Id) =>
  createReminder({ key, request, known: known(), list: () => listOf(type, residentId) });

/** Who writes a reminder, and for whom. To be taken at the press: later the user may be with another resident. */
export function senderNow(notify?: NotifyDefault): Sender {
  const state = getState();
  const { user } = state;
  const residentId = openIdSelector(state);
  return { communityId: user.selectedCommunityId, residentId, role: user.profile?.role, notify };
}

/** What is changed of a stored reminder. Only those for the community have an audience of their own. */
export function editsOfReminder(opened: NewReminder, sender: Sender) {
  const { id = '', type } = opened;
  const written = (draft: NewReminder) => partsOf(requestOf(draft, sender));
  return editsOf<Parts>(written(opened), async () => {
    const now = await reminderApi.getDetails(id);
    if (!now.ok || type === 'personal') return mapAnswer(now, (stored) => written(draftOf(stored, type)));
    const audience = await reminderApi.listReminderSubscribers({ reminder_id: id, version: 2 });
    return mapAnswer(audience, (people) =>
      written({ ...draftOf(now.data, type), selectedSubscribers: subscribersIn(people) }),
    );
  });
}

/** Sends what was written, and says how it went. `saved` comes before anything else does. */
export async function saveReminder(draft: NewReminder, edits: Edits<Parts>, sender: Sender, saved: () => void) {
  const isListed = rememberLists();
  const request = requestOf(draft, sender);
  const kind = kindOf(draft.type);
  const changing = draft.mode === 'edit';
  const answer = changing
    ? await edits.saveWhole(partsOf(request), (whole) => reminderApi.updateReminder(requestIn(whole, request)))
    : await create(draft, request, sender.residentId ?? '');
  if (!answer.ok) {
    const verb = changing ? 'update' : 'create';
    tellReminderFailure(
      answer,
      `Failed to ${verb} ${kind}${answer.data.error ? ` : ${answer.data.error}` : ''}`,
      `${verb} ${kind}`,
    );
    return;
  }
  saved();
  const say = (...more: string[]) =>
    changing
      ? tell(changesSaved.heading, '', { type: 'success', body: [...changesSaved.body, ...more] })
      : tell(`Create ${kind}`, '', { type: 'success', body: [`${kind} created successfully.`, ...more] });
  say();
  messageService.send({ type: 'reminder_v2_update', payload: undefined });
  const id = changing ? draft.id! : (answer.data as { id: number }).id;
  void readSaved(id, draft.mode, isListed).then(({ ok, data }) => {
    // The time that a new one begins with has passed when it is saved. The answer may come after that of another one.
    if (ok && data.expired)
      say(`The time of “${draft.title}” has passed, so it won’t show on the TV. Please choose a later one.`);
  });
}

/** Gives back whether it is gone. */
export async function deleteReminder({ id = '', type }: NewReminder) {
  const kind = kindOf(type);
  const answer = await removeReminder(id);
  if (answer.ok) {
    dispatch(reminderActions.deleteReminder({ reminderId: id }));
    tell(kind, `${kind} deleted successfully`, { type: 'success' });
  } else {
    tellReminderFailure(answer, `Failed to delete ${kind}${answer.data.error ? ` : ${answer.data.error}` : ''}`, kind);
  }
  return answer.ok;
}
