import { dashboardApi } from '@/core/api/dashboardApi';
import { groupsApi } from '@/core/api/groupsApi';
import { residentApi } from '@/core/api/residentApi';
import { failureText } from '@/core/dialogs/tell';
import { editsOf } from '@/core/forms/editsOf';
import { createOnce } from '@/core/http/createOnce';
import { type Failure, isUncertain, mapAnswer, type ServerResponse, settled } from '@/core/http/serverResponse';
import { log } from '@/core/logging/log';
import { type Id, sameId, sameText } from '@/core/records/common';
import type { Group } from '@/core/records/community';
import type { LinkedResident, Resident } from '@/core/records/residents';
import { dispatch, getState } from '@/core/store/access';
import { residentActions } from '@/core/store/resident';
import { socketActions } from '@/core/store/socket';
import { formatPhone } from '@/core/text/phoneNumber';
import { atMost } from '@/core/time/atMost';
import { fetchResRooms } from '@/dashboard/shared/loadDashboard';

import { readRecord, recordNow, saveNickName, saveRelation } from '../shared/changeRecord';
import { announceMoveOut, NO_ROOM, vacate, type Vacated } from '../shared/moves/apartments';
import { buildSave, type Choice, entered, type ResidentForm, startOf, type Viewer } from './form.logic';

/** What the form changes of a record: its fields, and where the resident lives. */
type Edited = ResidentForm & { room_id?: Id };

export const editsOfResident = (record: LinkedResident, viewer: Viewer) => {
  const edited = (now: LinkedResident): Edited => ({ ...startOf(now, viewer), room_id: now.room_id });
  const edits = editsOf<Edited>(edited(record), async () => mapAnswer(await recordNow(record.id), edited));
  return { ...edits, home: record.room_id };
};

interface Save {
  /** The form's own: no resident is added twice by it. */
  key: string;
  form: ResidentForm;
  /** Missing for a new resident. */
  edits?: ReturnType<typeof editsOfResident>;
  /** Without an id: a new resident. */
  record: Partial<LinkedResident>;
  viewer: Viewer;
  choice: Choice;
  picture?: { uri: string };
  /** Which a new resident joins. */
  groups?: readonly Group[];
}

type Outcome =
  | { saved: true; /** Of a new resident: what must be chosen again. */ missing: string[] }
  | {
      saved: false;
      answer: Failure;
      /** Somebody still lives in the chosen apartment. */
      occupied?: boolean;
      /** The user has chosen to let the residents of that apartment stay. */
      declined?: boolean;
      /** Who had to leave that apartment and couldn't return. */
      homeless: string[];
    };

const personal = ['name', 'email', 'mobile_number', 'phone_number', 'emergency_contact_number'] as const;

/** Adds a resident once, however often the answer gets lost. */
function addOnce(key: string, sent: Record<string, unknown>, send: (id?: Id) => Promise<ServerResponse<{ id?: Id }>>) {
  const { resident, status } = getState();
  return createOnce<Resident>({
    key,
    // After a mere search the store knows too few to tell who is new.
    known: status.residentsStatus === 'success' ? resident.residents : undefined,
    create: () => send(),
    async list() {
      const all = await dashboardApi.listResidents();
      return all.ok ? { ok: true, data: all.data.residents } : all;
    },
    // Others may have the same name.
    isSent: (one) => personal.every((field) => sameText(one[field], sent[field] as string | undefined)),
    change: ({ id }) => send(id),
  });
}

async function withPhones(form: Partial<ResidentForm>) {
  const phones = (['mobile_number', 'phone_number', 'emergency_contact_number'] as const).filter(
    (name) => name in form,
  );
  const formatted = await Promise.all(phones.map(async (name) => [name, await formatPhone(form[name])] as const));
  return { ...form, ...Object.fromEntries(formatted) };
}

async function isIn(id: Id, groupIds: readonly Id[]) {
  const now = await residentApi.getGroups(id);
  return now.ok && groupIds.every((one) => now.data.groups.some((group) => sameId(group.id, one)));
}

/** A new resident's care setting and groups; gives the names of what the server didn't take. */
async function join(id: Id, facility_id: Id, careSetting: Id, groups: readonly Group[]) {
  const missing: string[] = [];
  const enter = async (name: string, ids: readonly Id[], request: () => Promise<ServerResponse>) => {
    if (ids.length && !(await settled(await request(), () => isIn(id, ids))).ok) missing.push(name);
  };
  const groupIds = groups.map((group) => group.id);
  await enter('the care setting', careSetting ? [careSetting] : [], () => groupsApi.addGroupMember(careSetting, id));
  await enter('the groups', groupIds, () =>
    residentApi.addResidentToGrps({ facility_id, resident_id: id, group_id: groupIds.join(',') }),
  );
  if (missing.length) log.error('A new resident lacks', missing);
  return missing;
}

const notSent: Failure = { ok: false, reason: 'notSent', data: {} };

/** Saves what everybody sees of a resident. Who had to leave the apartment for them returns when that fails. */
export async function saveResident(save: Save): Promise<Outcome> {
  const { key, form, edits, record, viewer, choice, picture, groups = [] } = save;
  const { id } = record;
  // Who leaves the form meanwhile may turn to another community.
  const { user, facilityPrefs } = getState();
  const community = user.selectedCommunityId;
  const owner = id === undefined ? { facility_id: facilityPrefs.prefsCommunityId } : { resident_id: id };
  const room = viewer === 'staff' ? entered(choice, record) : undefined;

  let vacated: Vacated | undefined;
  let built = buildSave({ form: {}, record, viewer, choice, picture: picture?.uri });
  /** Has the server take the record. Whoever lives in the apartment that the resident enters moves out before. */
  const send = async (fields: Partial<ResidentForm>, known = id): Promise<ServerResponse<{ id?: Id }>> => {
    built = buildSave({ form: await withPhones(fields), record, viewer, choice, picture: picture?.uri });
    vacated = room && (await vacate(room, { ...record, id: known }));
    if (vacated?.declined || vacated?.refused) return notSent;
    const request = { ...built.request, ...owner, resident_id: known, profile_picture: picture };
    return residentApi.updateResident(request, known !== undefined);
  };
  let answer: ServerResponse;
  if (!edits) answer = await addOnce(key, await withPhones(form), (known) => send(form, known));
  else {
    const chosen = viewer === 'staff' && choice !== undefined;
    const edited: Edited = { ...form, room_id: chosen ? (choice?.id ?? NO_ROOM) : edits.home };
    // A colleague may have moved them since: back to where they lived when the form was opened is a move too.
    const moves = chosen && !sameId(edited.room_id, record.room_id);
    if (!picture && !moves && !edits.isChanged(edited)) return { saved: true, missing: [] };
    answer = await edits.saveWhole(edited, (_whole, { room_id: _room, ...changes }) => send(changes));
  }
  if (!answer.ok) {
    const homeless = (await vacated?.putBack(answer)) ?? [];
    const moves = id === undefined || room;
    if (isUncertain(answer) || vacated?.declined) void (moves ? fetchResRooms() : readRecord(id));
    return { saved: false, answer, occupied: Boolean(vacated?.refused), declined: vacated?.declined, homeless };
  }

  // Before the new resident is announced: the apartment's card names whoever is known to live there.
  if (room) for (const left of vacated?.residentIds ?? []) announceMoveOut(left, room.id, community);
  const replaced = vacated?.residentIds[0];
  const payload = { ...built.broadcast, ...owner, ...(replaced && { selected_aptmt_resident_id: replaced }) };
  const tell = (type: 'ADD_RESIDENT' | 'RESIDENT_UPDATED', more = {}) =>
    dispatch(socketActions.broadcastMessage({ type, community, payload: { ...payload, ...more } }));

  let missing: string[] = [];
  if (id === undefined) {
    const { id: added } = answer.data as { id: Id };
    missing = await join(added, community, form.care_setting, groups);
    // Who may call them, for one, only the server knows.
    const now = await atMost(recordNow(added));
    tell('ADD_RESIDENT', { ...(now?.ok && now.data), id: added });
    tell('RESIDENT_UPDATED');
  } else {
    dispatch(residentActions.patchResident({ id, data: built.patch }));
    // Others can't open the picture's address on this phone.
    const now = picture && (await atMost(recordNow(id)));
    tell('RESIDENT_UPDATED', now?.ok && { profile_picture: now.data?.profile_picture });
  }
  return { saved: true, missing };
}

/** When the answer is lost, the community's list tells whether the resident is gone. */
export const deleteResident = async (id: Id) =>
  settled(await residentApi.deleteResident(id), async () => {
    const all = await dashboardApi.listResidents();
    return all.ok && !all.data.residents.some((one) => sameId(one.id, id));
  });

/** Saves the relation and the nickname that a family member gives; gives the line that says what was refused. */
export async function savePrivateNames({ form, record }: Pick<Save, 'form' | 'record'>): Promise<string | undefined> {
  const { id = '', uuid = '' } = record;
  const relation = await saveRelation(id, uuid, form.relation_family || 'None');
  const nickName = await saveNickName(id, form.nick_name);
  const unheard = [relation, nickName].find(isUncertain);
  if (unheard) return failureText(unheard, '');
  const reason = (answer: typeof relation) => (answer.ok ? '' : (answer.data.error ?? 'Please try again later'));
  if (relation.ok && nickName.ok) return undefined;
  if (nickName.ok) return `Error: ${reason(relation)}.`;
  if (relation.ok) return `Error: ${reason(nickName)}`;
  return `Errors: \n - ${reason(nickName)}. \n - ${reason(relation)}.`;
}
