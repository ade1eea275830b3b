import { appServerApi } from '@/core/api/appServerApi';
import { reminderApi } from '@/core/api/reminderApi';
import { residentApi } from '@/core/api/residentApi';
import { tell } from '@/core/dialogs/tell';
import type { Failure } from '@/core/http/serverResponse';
import type { Id } from '@/core/records/common';
import type { Relative } from '@/core/records/residents';
import { dispatch, getState } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';

import { type CheckInChoices, type CheckInTexts, reminderForm } from './setUp.logic';

const because = ({ data }: Pick<Failure, 'data'>) => `${data.error ? ` : ${data.error.replace(/\.$/, '')}` : ''}.`;

const isSetUp = async (resident_id: Id) => {
  const answer = await residentApi.getDailyCheckin({ resident_id });
  return answer.ok && answer.data.id !== undefined;
};

async function saveReminder(choices: CheckInChoices, known: CheckInTexts | undefined) {
  const editing = choices.id !== undefined;
  let texts = known;
  if (!texts) {
    const answer = await appServerApi.getPrefsOptions<CheckInTexts>('daily_checkin_info');
    if (answer.ok) texts = answer.data;
    // Saved without its words, a working check-in would show an empty card on the TV.
    else if (editing) return { ok: false as const, data: {} };
  }
  const form = reminderForm(choices, getState().user.selectedCommunityId, texts);
  if (editing) return reminderApi.updateReminder(form);
  const answer = await reminderApi.addReminder(form);
  // A second one must not follow where only the answer was lost.
  const made = !answer.ok && answer.reason !== 'rejected' && (await isSetUp(choices.residentId));
  return made ? { ok: true as const, data: {} } : answer;
}

/**
 * Saves the check-in, then who may see and clear it. Tells how it went; true when the check-in itself is saved. Of contacts
 * who aren't chosen a new check-in takes nothing.
 */
export async function createCheckin(
  choices: CheckInChoices,
  texts: CheckInTexts | undefined,
  contacts: readonly Relative[],
  isChosen: (contact: Relative) => boolean,
) {
  const editing = choices.id !== undefined;
  const verb = editing ? 'update' : 'create';
  const saved = await saveReminder(choices, texts);
  if (!saved.ok) {
    tell('Error', `Failed to ${verb} Daily Check-In${because(saved)}`);
    return false;
  }
  tell(
    editing ? 'Daily Check-In Updated' : 'Daily Check-In Created',
    `You successfully ${editing ? 'updated' : 'set up'} the daily check-in.`,
  );

  let rels = contacts;
  const allow = async (some: readonly Relative[], value: boolean) => {
    if (!some.length) return;
    const uuids = some.map(({ uuid }) => uuid);
    const answer = await residentApi.relativeUpdatePermission({ uuid: uuids.join(','), name: 'daily_checkin', value });
    if (answer.ok)
      rels = rels.map((contact) => (uuids.includes(contact.uuid) ? { ...contact, daily_checkin: value } : contact));
    else tell('Error', `Failed to ${verb} Relative Permissions ${because(answer)}`);
  };
  await allow(contacts.filter(isChosen), true);
  if (editing)
    await allow(
      contacts.filter((contact) => !contact.admin && !isChosen(contact)),
      false,
    );
  if (contacts.length) dispatch(navigationActions.setResident({ rels: [...rels] }));
  return true;
}
