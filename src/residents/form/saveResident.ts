import { dashboardApi } from '@/core/api/dashboardApi';
import { groupsApi } from '@/core/api/groupsApi';
import { residentApi } from '@/core/api/residentApi';
import { isUncertain, settled } from '@/core/http/serverResponse';
import { log } from '@/core/logging/log';
import { type Id, sameId } from '@/core/records/common';
import type { Group } from '@/core/records/community';
import type { LinkedResident } from '@/core/records/residents';
import { dispatch, getState } from '@/core/store/access';
import { residentActions } from '@/core/store/resident';
import { socketActions } from '@/core/store/socket';
import { formatPhone } from '@/core/text/phoneNumber';
import { fetchResRooms } from '@/dashboard/shared/loadDashboard';

import { announceMoveOut, vacate } from '../shared/moves/apartments';
import { buildSave, type Choice, entered, isAsSent, type ResidentForm, type Viewer } from './form.logic';

export interface Save {
  form: ResidentForm;
  /** Without an id: a new resident. */
  record: Partial<LinkedResident>;
  viewer: Viewer;
  choice: Choice;
  picture?: { uri: string };
  /** Which a new resident joins. */
  groups?: readonly Group[];
}

export type Outcome =
  | { saved: true; /** Of a new resident: what must be chosen again. */ missing: string[] }
  | {
      saved: false;
      error?: string;
      /** Somebody still lives in the chosen apartment. */
      occupied?: true;
      /** Who had to leave that apartment and couldn't return. */
      homeless: string[];
    };

/** Sends the record. When its answer is lost, what the server holds now tells what became of it. */
async function send(request: Record<string, unknown>, id: Id | undefined, picture: Save['picture']) {
  const answer = await residentApi.updateResident({ ...request, profile_picture: picture }, id !== undefined);
  if (!isUncertain(answer)) return answer;
  if (id !== undefined) {
    const now = await residentApi.getInfo(id);
    const done = now.ok && isAsSent(now.data, request, request.room_id as Id | undefined);
    return done ? { ok: true as const, data: { id } } : answer;
  }
  const { resident, status } = getState();
  // After a mere search the store knows too few to tell who is new.
  if (status.residentsStatus !== 'success') return answer;
  const known = new Set(resident.residents.map((one) => one.id));
  const all = await dashboardApi.listResidents();
  const added = all.ok ? all.data.residents.filter((one) => !known.has(one.id)) : [];
  const found = added.find((one) => isAsSent(one, request, request.room_id as Id | undefined));
  return found ? { ok: true as const, data: { id: found.id } } : answer;
}

/** A new resident's care setting and groups; gives the names of what the server didn't take. */
async function join(id: Id, careSetting: Id, groups: readonly Group[]) {
  const missing: string[] = [];
  if (careSetting && !(await groupsApi.addGroupMember(careSetting, id)).ok) missing.push('the care setting');
  if (groups.length) {
    const group_id = groups.map((group) => group.id).join(',');
    if (!(await residentApi.addResidentToGrps({ resident_id: id, group_id })).ok) missing.push('the groups');
  }
  if (missing.length) log.error('A new resident lacks', missing);
  return missing;
}

/**
 * Saves what everybody sees of a resident. Whoever lives in the apartment that the resident enters moves out first, and
 * returns when the save fails.
 */
export async function saveResident({ form, record, viewer, choice, picture, groups = [] }: Save): Promise<Outcome> {
  const phones = {
    mobile_number: await formatPhone(form.mobile_number),
    phone_number: await formatPhone(form.phone_number),
    emergency_contact_number: await formatPhone(form.emergency_contact_number),
  };
  const room = viewer === 'staff' ? entered(choice, record) : undefined;
  const vacated = room && (await vacate(room, record.id));
  if (vacated?.newcomers.length) {
    void fetchResRooms();
    const error = `${vacated.newcomers.join(', ')} has moved into Apartment ${room?.number} meanwhile. Please choose again.`;
    return { saved: false, error, homeless: [] };
  }
  if (vacated?.refused) return { saved: false, occupied: true, homeless: await vacated.putBack() };

  const { request, patch, broadcast } = buildSave({
    form: { ...form, ...phones },
    record,
    viewer,
    choice,
    picture: picture?.uri,
  });
  const { id } = record;
  const owner = id === undefined ? { facility_id: getState().facilityPrefs.prefsCommunityId } : { resident_id: id };
  const answer = await send({ ...request, ...owner }, id, picture);
  if (!answer.ok) {
    return { saved: false, error: answer.data.error, homeless: (await vacated?.putBack()) ?? [] };
  }

  // Before the new resident is announced: the apartment's card names whoever is known to live there.
  if (room) for (const left of vacated?.residentIds ?? []) announceMoveOut(left, room.id);
  const replaced = vacated?.residentIds[0];
  const payload = { ...broadcast, ...owner, ...(replaced && { selected_aptmt_resident_id: replaced }) };
  const tell = (type: 'ADD_RESIDENT' | 'RESIDENT_UPDATED', more = {}) =>
    dispatch(socketActions.broadcastMessage({ type, payload: { ...payload, ...more } }));

  let missing: string[] = [];
  if (id === undefined) {
    const added = answer.data.id!;
    missing = await join(added, form.care_setting, groups);
    const inCareSetting = form.care_setting && !missing.includes('the care setting');
    tell('ADD_RESIDENT', { id: added, ...(inCareSetting && { care_setting_id: form.care_setting }) });
  } else {
    dispatch(residentActions.patchResident({ id, data: patch }));
  }
  tell('RESIDENT_UPDATED');
  return { saved: true, missing };
}

/** Whether the resident is gone afterwards; when the answer is lost, the community's list tells. */
export async function deleteResident(id: Id) {
  const answer = await settled(await residentApi.deleteResident(id), async () => {
    const all = await dashboardApi.listResidents();
    return all.ok && !all.data.residents.some((one) => sameId(one.id, id));
  });
  return answer.ok;
}

/** Saves the relation and the nickname that a family member gives; gives the line that says what was refused. */
export async function savePrivateNames({ form, record }: Pick<Save, 'form' | 'record'>): Promise<string | undefined> {
  const id = record.id!;
  const patch = (data: Partial<LinkedResident>) => dispatch(residentActions.patchResident({ id, data }));
  const relation_family = form.relation_family || 'None';
  const relation = await dashboardApi.setResidentRelation({ uuid: record.uuid ?? '', relation_family });
  const nickName = await residentApi.updateResidentNickName({ resident_id: id, nick_name: form.nick_name });
  if (relation.ok) patch({ relation_family });
  if (nickName.ok) patch({ nick_name: form.nick_name, name: form.nick_name || form.name, resident_name: form.name });
  const reason = (answer: typeof relation) => (answer.ok ? '' : (answer.data.error ?? 'Please try again later'));
  if (relation.ok && nickName.ok) return undefined;
  if (nickName.ok) return `Error: ${reason(relation)}.`;
  if (relation.ok) return `Error: ${reason(nickName)}`;
  return `Errors: \n - ${reason(nickName)}. \n - ${reason(relation)}.`;
}
