import { changesOf } from '@/community/shared/record.logic';
import { dashboardApi } from '@/core/api/dashboardApi';
import { groupsApi } from '@/core/api/groupsApi';
import { residentApi } from '@/core/api/residentApi';
import { failureText } from '@/core/dialogs/tell';
import { createOnce } from '@/core/http/createOnce';
import { type Failure, isUncertain, type ServerResponse, settled } from '@/core/http/serverResponse';
import { log } from '@/core/logging/log';
import { type Id, sameId, sameText } from '@/core/records/common';
import type { Group } from '@/core/records/community';
import type { LinkedResident, Resident } from '@/core/records/residents';
import type { Room } from '@/core/records/rooms';
import { dispatch, getState } from '@/core/store/access';
import { residentActions } from '@/core/store/resident';
import { socketActions } from '@/core/store/socket';
import { formatPhone } from '@/core/text/phoneNumber';
import { fetchResRooms } from '@/dashboard/shared/loadDashboard';

import { readRecord, saveNickName, saveRelation } from '../shared/changeRecord';
import { announceMoveOut, livesIn, vacate, type Vacated } from '../shared/moves/apartments';
import { buildSave, type Choice, entered, type ResidentForm, type Viewer } from './form.logic';

interface Save {
  /** The form's own: no resident is added twice by it. */
  key: string;
  form: ResidentForm;
  /** Which of it the server holds already, as far as the form knows: the rest is sent. */
  held?: Partial<ResidentForm>;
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
async function join(id: Id, careSetting: Id, groups: readonly Group[]) {
  const missing: string[] = [];
  const enter = async (name: string, ids: readonly Id[], request: () => Promise<ServerResponse>) => {
    if (ids.length && !(await settled(await request(), () => isIn(id, ids))).ok) missing.push(name);
  };
  const groupIds = groups.map((group) => group.id);
  await enter('the care setting', careSetting ? [careSetting] : [], () => groupsApi.addGroupMember(careSetting, id));
  await enter('the groups', groupIds, () =>
    residentApi.addResidentToGrps({ resident_id: id, group_id: groupIds.join(',') }),
  );
  if (missing.length) log.error('A new resident lacks', missing);
  return missing;
}

/** Why nobody can move in: somebody had to stay, or has come unexpectedly. */
function obstacleTo({ number }: Room, { newcomers, refused }: Vacated): Failure | undefined {
  if (newcomers.length) void fetchResRooms();
  const error = newcomers.length
    ? `${newcomers.join(', ')} has moved into Apartment ${number} meanwhile. Please choose again.`
    : undefined;
  return error || refused ? { ok: false, reason: 'notSent', data: { error } } : undefined;
}

/** Has the server take the record. Whoever lives in the apartment that the resident enters moves out before. */
async function send({ key, record: { id }, picture }: Save, request: Record<string, unknown>, room?: Room) {
  let vacated: Vacated | undefined;
  const put = async (known = id): Promise<ServerResponse<{ id?: Id }>> => {
    vacated = room && (await vacate(room, known));
    const obstacle = room && vacated && obstacleTo(room, vacated);
    const fields = { ...request, resident_id: known, profile_picture: picture };
    return obstacle ?? residentApi.updateResident(fields, known !== undefined);
  };
  if (id === undefined) return { answer: await addOnce(key, request, put), vacated };
  // Who has moved in has all the rest of the record too.
  const answer = await settled(await put(), async () => room !== undefined && livesIn(id, room.id));
  return { answer, vacated };
}

/** Saves what everybody sees of a resident. Who had to leave the apartment for them returns when that fails. */
export async function saveResident(save: Save): Promise<Outcome> {
  const { form, held = {}, record, viewer, choice, picture, groups = [] } = save;
  const { id } = record;
  // Who leaves the form meanwhile may turn to another community.
  const { user, facilityPrefs } = getState();
  const community = user.selectedCommunityId;
  const owner = id === undefined ? { facility_id: facilityPrefs.prefsCommunityId } : { resident_id: id };
  const changes = await withPhones(changesOf(held, form));
  const { request, patch, broadcast } = buildSave({ form: changes, record, viewer, choice, picture: picture?.uri });
  if (id !== undefined && !picture && !Object.keys(request).length) return { saved: true, missing: [] };

  const room = viewer === 'staff' ? entered(choice, record) : undefined;
  const { answer, vacated } = await send(save, { ...request, ...owner }, room);
  if (!answer.ok) {
    const homeless = (await vacated?.putBack(answer)) ?? [];
    if (isUncertain(answer)) void (id === undefined || room ? fetchResRooms() : readRecord(id));
    return { saved: false, answer, occupied: vacated?.refused, homeless };
  }

  // Before the new resident is announced: the apartment's card names whoever is known to live there.
  if (room) for (const left of vacated?.residentIds ?? []) announceMoveOut(left, room.id, community);
  const replaced = vacated?.residentIds[0];
  const payload = { ...broadcast, ...owner, ...(replaced && { selected_aptmt_resident_id: replaced }) };
  const tell = (type: 'ADD_RESIDENT' | 'RESIDENT_UPDATED', more = {}) =>
    dispatch(socketActions.broadcastMessage({ type, community, payload: { ...payload, ...more } }));

  let missing: string[] = [];
  if (id === undefined) {
    const { id: added } = answer.data as { id: Id };
    missing = await join(added, form.care_setting, groups);
    const inCareSetting = form.care_setting && !missing.includes('the care setting');
    tell('ADD_RESIDENT', { id: added, ...(inCareSetting && { care_setting_id: form.care_setting }) });
  } else {
    dispatch(residentActions.patchResident({ id, data: patch }));
  }
  tell('RESIDENT_UPDATED');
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
