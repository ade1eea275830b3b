import { appServerApi } from '@/core/api/appServerApi';
import { reminderApi } from '@/core/api/reminderApi';
import { selectedCommunity } from '@/core/api/request';
import { type DailyCheckin, residentApi } from '@/core/api/residentApi';
import { tell, tellFailure } from '@/core/dialogs/tell';
import { type Edits, editsOf } from '@/core/forms/editsOf';
import { createOnce } from '@/core/http/createOnce';
import { type Failure, isUncertain, mapAnswer, type ServerResponse, settled } from '@/core/http/serverResponse';
import { type Id, sameId } from '@/core/records/common';
import type { Relative } from '@/core/records/residents';
import { openRecordSelector } from '@/core/residents/openRecord';
import { dispatch, getState } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';

import { announceCheckIn } from '../shared/announceCheckIn';
import { type CheckInChoices, type CheckInTexts, holds, reminderForm, type Settings, settingsOf } from './setUp.logic';

const fail = (answer: ServerResponse, text: string) => tellFailure(answer, text, 'Error', { type: undefined });
const because = ({ data }: Pick<Failure, 'data'>) => `${data.error ? ` : ${data.error.replace(/\.$/, '')}` : ''}.`;

/** The one that a resident has, or none. */
async function storedFor(resident_id: Id): Promise<ServerResponse<(DailyCheckin & { id: number })[]>> {
  const answer = await residentApi.getDailyCheckin({ resident_id });
  if (!answer.ok) return answer;
  const { id } = answer.data;
  return { ok: true, data: id === undefined ? [] : [{ ...answer.data, id }] };
}

const chosenIn = ({ times, photo, interval, owner }: Settings): Settings => ({ times, photo, interval, owner });

export const editsOfCheckIn = (residentId: Id, id: Id | number, opened: Settings) =>
  editsOf<Settings>(chosenIn(opened), async () =>
    mapAnswer(await storedFor(residentId), (stored) => {
      const now = stored.find((one) => sameId(one.id, id));
      return now && settingsOf(now, opened);
    }),
  );

async function saveReminder(
  choices: CheckInChoices,
  known: CheckInTexts | undefined,
  edits: Edits<Settings> | undefined,
): Promise<ServerResponse> {
  const { residentId } = choices;
  const community = selectedCommunity();
  let texts = known;
  if (!texts) {
    const answer = await appServerApi.getPrefsOptions<CheckInTexts>('daily_checkin_info');
    if (answer.ok) texts = answer.data;
    // Saved without its words, a working check-in would show an empty card on the TV.
    else if (edits) return { ok: false, reason: 'notSent', data: {} };
  }
  if (edits)
    return edits.saveWhole(chosenIn(choices), (whole) =>
      reminderApi.updateReminder(reminderForm({ ...choices, ...whole }, community, texts)),
    );
  const form = reminderForm(choices, community, texts);
  return createOnce({
    key: `Daily Check-In ${residentId}`,
    known: [],
    create: () => reminderApi.addReminder(form),
    list: () => storedFor(residentId),
    isSent: (checkIn) => holds(checkIn, form),
    change: ({ id }) => reminderApi.updateReminder({ ...form, reminder_id: id }),
  });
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
  edits?: Edits<Settings>,
) {
  const editing = edits !== undefined;
  const verb = editing ? 'update' : 'create';
  const community = selectedCommunity();
  const saved = await saveReminder(choices, texts, edits);
  if (!saved.ok) {
    fail(saved, `Failed to ${verb} Daily Check-In${because(saved)}`);
    if (isUncertain(saved)) announceCheckIn(choices.residentId, community);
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
    const wish = { uuid: uuids.join(','), name: 'daily_checkin', value };
    const answer = await settled(await residentApi.relativeUpdatePermission(wish), async () => {
      const now = await residentApi.getRelatives(choices.residentId);
      const theirs = now.ok ? now.data.relatives.filter(({ uuid }) => uuids.includes(uuid)) : [];
      return theirs.length > 0 && theirs.every(({ daily_checkin }) => Boolean(daily_checkin) === value);
    });
    if (answer.ok)
      rels = rels.map((contact) => (uuids.includes(contact.uuid) ? { ...contact, daily_checkin: value } : contact));
    else fail(answer, `Failed to ${verb} Relative Permissions ${because(answer)}`);
  };
  // The rights that weren't changed here may have been by another relative.
  const changed = editing
    ? contacts.filter((contact) => !contact.admin && Boolean(contact.daily_checkin) !== isChosen(contact))
    : contacts.filter(isChosen);
  await allow(changed.filter(isChosen), true);
  await allow(
    changed.filter((contact) => !isChosen(contact)),
    false,
  );
  const open = openRecordSelector(getState())?.id;
  if (contacts.length && sameId(open, choices.residentId)) dispatch(navigationActions.setResident({ rels: [...rels] }));
  return true;
}
