import { dashboardApi } from '@/core/api/dashboardApi';
import { groupsApi } from '@/core/api/groupsApi';
import { selectedCommunity } from '@/core/api/request';
import { messageService } from '@/core/bus/messageService';
import { tellFailure } from '@/core/dialogs/tell';
import { isUncertain, type ServerResponse } from '@/core/http/serverResponse';
import { type Id, sameId } from '@/core/records/common';
import { dispatch } from '@/core/store/access';
import { residentActions } from '@/core/store/resident';

import { careSettingOf } from './careSettingOf';
import { announceGroups } from './loadGroups';

export interface Move {
  resident_id: Id;
  /** Nothing for who is in no care setting yet. */
  from?: Id;
  to: Id;
}

type Step = 'REMOVED' | 'UPDATED';

const requests = { REMOVED: groupsApi.removeGroupMember, UPDATED: groupsApi.addGroupMember };

/** Those for whom the request was carried out; when its answer was lost, the members tell. */
async function changed(answer: ServerResponse, step: Step, care_setting_id: Id, ids: readonly Id[]) {
  if (!isUncertain(answer)) return answer.ok ? ids : [];
  const now = await groupsApi.listGroupedResidents(care_setting_id);
  if (!now.ok) return [];
  const isMember = (id: Id) => now.data.residents.some((resident) => sameId(resident.id, id));
  return ids.filter((id) => isMember(id) === (step === 'UPDATED'));
}

function announce(step: Step, resident_id: Id, care_setting_id: Id) {
  const data = { care_setting_id: step === 'UPDATED' ? care_setting_id : null };
  dispatch(residentActions.patchResident({ id: resident_id, data }));
  messageService.send({ type: `CARE_SETTING_MEMBER_${step}`, payload: { resident_id, care_setting_id } });
}

/** One request a care setting, all at once. Gives back whose step was done, and the answers that failed. */
async function take(step: Step, moves: readonly Move[], settingOf: (move: Move) => Id) {
  const done: Move[] = [];
  const failures: ServerResponse[] = [];
  const settings = [...new Set(moves.map(settingOf))];
  await Promise.all(
    settings.map(async (setting) => {
      const those = moves.filter((move) => settingOf(move) === setting);
      const ids = those.map(({ resident_id }) => resident_id);
      const answer = await requests[step](setting, ids.join(','));
      const found = await changed(answer, step, setting, ids);
      if (found.length < ids.length) failures.push(answer);
      for (const id of found) announce(step, id, setting);
      done.push(...those.filter(({ resident_id }) => found.includes(resident_id)));
    }),
  );
  return { done, failures };
}

/** A colleague may have given them another care setting since the moves were chosen: they leave the one that they are in. */
async function fromNow(moves: readonly Move[]) {
  const answer = moves.length ? await dashboardApi.listResidents() : undefined;
  if (!answer?.ok) return moves;
  const residents = new Map(answer.data.residents.map((resident) => [String(resident.id), resident]));
  return moves.flatMap(({ resident_id, from, to }) => {
    const resident = residents.get(String(resident_id));
    const now = resident ? careSettingOf(resident) : from;
    return sameId(now, to) ? [] : [{ resident_id, to, ...(now && { from: now }) }];
  });
}

/**
 * Moves residents between care settings: nobody is in two. Who can't leave the old one stays there, who can't enter the new
 * one returns. Tells what failed, and gives back whether all are where they should be.
 */
export async function moveResidents(chosen: readonly Move[]) {
  const community = selectedCommunity();
  const moves = await fromNow(chosen);
  const left = await take(
    'REMOVED',
    moves.filter(({ from }) => from !== undefined),
    ({ from }) => from!,
  );
  const entered = await take(
    'UPDATED',
    moves.filter((move) => move.from === undefined || left.done.includes(move)),
    ({ to }) => to,
  );
  await take(
    'UPDATED',
    left.done.filter((move) => !entered.done.includes(move)),
    ({ from }) => from!,
  );
  if (chosen.length) announceGroups(community);
  const failures = [...left.failures, ...entered.failures];
  if (failures.length) {
    const reasons = new Set(failures.map((answer) => (answer.ok ? '' : (answer.data.error ?? ''))));
    tellFailure(
      failures.find(isUncertain) ?? failures[0]!,
      `Failed to Update Care Setting: ${[...reasons].join(', ')}`,
      'Update Care Setting',
      { id: 'updateCSMemberError' },
    );
  }
  return !failures.length;
}
