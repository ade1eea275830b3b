import { useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';

import { groupsApi } from '@/core/api/groupsApi';
import { selectedCommunity } from '@/core/api/request';
import { ask, askToExit } from '@/core/dialogs/ask';
import { tell, tellFailure } from '@/core/dialogs/tell';
import { editsOf } from '@/core/forms/editsOf';
import { ticked, tickedIn } from '@/core/forms/lists';
import { isGone, isUncertain, mapAnswer, type ServerResponse } from '@/core/http/serverResponse';
import { type Id, sameId } from '@/core/records/common';
import type { Group } from '@/core/records/community';
import { navigateTo } from '@/core/routes/navigateTo';
import { useUnsaved } from '@/core/routes/unsaved';
import { useBusy } from '@/core/routes/useBusy';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { socketActions } from '@/core/store/socket';
import { dangerous } from '@/ui/popups/dangerous';

import { announceGroups } from '../../shared/loadGroups';
import { moveResidents } from '../../shared/moveResidents';
import { draftOf, type GroupDraft, storeDraft } from './drafts';
import { addGroup, changeGroup, deleteGroup, editsOfMembers, emptyGroup } from './groupRequests';
import { type Category, kinds } from './kinds';

export interface GroupForm {
  name: string;
  description: string;
  add_new_resident: boolean;
}

interface Picture {
  uri: string;
}

/** Tells a failure. If the change may have been made, or a colleague has deleted the group, the list loads anew. */
const failing =
  (community: Id): typeof tellFailure =>
  (answer, ...words) => {
    tellFailure(answer, ...words);
    if (isUncertain(answer) || isGone(answer)) announceGroups(community);
  };

const TAKEN = 'Group Name already exist for this Community';
/** A press that still belonged to the list must not save. */
const GUARD = 1000;

const formOf = (group?: Group): GroupForm => ({
  name: group?.name ?? '',
  description: group?.description ?? '',
  add_new_resident: group?.add_new_resident ?? false,
});

const reasonsOf = (answers: readonly (ServerResponse | undefined)[]) =>
  answers.flatMap((answer) => (answer && !answer.ok && answer.data.error ? [answer.data.error] : []));

/** How many residents the group will have. */
function membersIn(draft: GroupDraft | undefined, group: Group | undefined) {
  if (draft?.category !== 'care_setting') return (draft?.chosen ?? draft?.members)?.length ?? group?.total_members ?? 0;
  const entering = draft.moves?.filter(({ to }) => sameId(to, group?.id)).length ?? 0;
  const leaving = draft.moves?.filter(({ from }) => sameId(from, group?.id)).length ?? 0;
  return (group?.total_members ?? 0) + entering - leaving;
}

export function useGroupEditor(category: Category, group: Group | undefined) {
  const { noun, chat } = kinds[category];
  const { key } = useRoute();
  const [community] = useState(selectedCommunity);
  const fail = failing(community);
  const id = group?.id;
  const [opened] = useState(() => formOf(group));
  const [edits] = useState(() =>
    editsOf(opened, async () =>
      mapAnswer(await groupsApi.listGroups(), ({ groups }) => {
        const now = groups.find((one) => sameId(one.id, id));
        return now && formOf(now);
      }),
    ),
  );
  /** Missing until residents were chosen. */
  const memberEdits = useRef<ReturnType<typeof editsOfMembers>>(undefined);
  const [picture, setPicture] = useState<Picture>();
  const { busy, cover, close } = useBusy();
  /** The name that another group has. */
  const [taken, setTaken] = useState<string>();

  const ofResidents = category !== 'care_setting';
  useEffect(() => {
    storeDraft(key, { category, group_id: id });
    if (id && ofResidents)
      void groupsApi.listGroupedResidents(id).then((answer) => {
        const draft = draftOf(key);
        if (draft && answer.ok) storeDraft(key, { members: answer.data.residents.map((one) => one.id), ...draft });
      });
    return () => storeDraft(key, undefined);
  }, [key, category, id, ofResidents]);
  const draft = useAppSelector(({ navigation: { groups } }) => groups?.drafts?.[key]);

  useUnsaved(Boolean(picture ?? draft?.chosen ?? draft?.moves));

  const [ready, setReady] = useState(!group);
  useEffect(() => {
    const timer = setTimeout(() => setReady(true), GUARD);
    return () => clearTimeout(timer);
  }, []);

  const toList = () => {
    close();
    announceGroups(community);
  };

  const create = async (form: GroupForm) => {
    const fields = {
      facility_id: community,
      ...form,
      chat,
      resident_ids: draftOf(key)?.chosen?.join(','),
      profile_picture: picture,
    };
    const answer = await addGroup(key, fields, !ofResidents);
    if (!answer.ok) {
      const [reason] = reasonsOf([answer]);
      return fail(answer, `Create ${noun} Failure${reason ? ` :${reason}` : ''}`);
    }
    tell(`Create ${noun}`, `${noun} created successfully`, { type: 'success', id: 'createGroupSuccess' });
    return toList();
  };

  const update = async (form: GroupForm, now: Group) => {
    const group_id = now.id;
    const { moves = [], members = [], chosen } = draftOf(key) ?? { category };
    const send = async (whole: Partial<GroupForm>, residents?: readonly Id[]): Promise<ServerResponse> => {
      const emptied = residents?.length === 0 ? await emptyGroup(group_id) : undefined;
      const others = { chat: now.chat ?? chat, resident_ids: residents?.join(','), profile_picture: picture };
      const answer = await changeGroup({ group_id, ...formOf(now), ...whole, ...others }, !ofResidents);
      if (!answer.ok && answer.data.error === TAKEN) return answer;
      const failures = [answer, emptied].filter((one) => one?.ok === false);
      const failed = failures.find((one) => one && isUncertain(one)) ?? failures[0];
      return failed ? { ...failed, ok: false, data: { error: reasonsOf(failures).join(' ') } } : answer;
    };
    if (chosen) memberEdits.current ??= editsOfMembers(group_id, members);
    const answer = await edits.saveWhole(form, (whole) =>
      chosen && memberEdits.current
        ? memberEdits.current.saveWhole(ticked(chosen), (residents) => send(whole, tickedIn(residents)))
        : send(whole),
    );
    if (!answer.ok) {
      const { error } = answer.data;
      if (error === TAKEN) return setTaken(form.name);
      return fail(answer, `Update ${noun} Failure${error ? ` : ${error}` : ''}`);
    }
    await moveResidents(moves);
    return toList();
  };

  const remove = async (group_id: string) => {
    const sure = await ask({
      version: 2,
      id: 'removeGroup',
      heading: `Delete ${noun}?`,
      body: [`Are you sure you want to delete this ${noun.toLowerCase()}?`],
      cancelTxt: 'Cancel',
      submitTxt: `Delete ${noun}`,
      ...dangerous,
    });
    if (!sure) return;
    const answer = await cover(deleteGroup(group_id));
    if (!answer.ok || (answer.status ?? 200) !== 200)
      return fail(answer, `Remove ${noun} Failure`, `Remove ${noun}`, { id: 'removeGroupError' });
    tell(`Remove ${noun}`, `${noun} removed successfully`, { type: 'success', id: 'removeGroupSuccess' });
    dispatch(socketActions.broadcastMessage({ type: 'DELETE_GROUP', community }));
    toList();
  };

  const leave = async (name: string) => {
    if (group || !name) return toList();
    if (await askToExit('exitWoSavingGrp')) close();
  };

  return {
    opened,
    members: membersIn(draft, group),
    chooseMembers: () =>
      navigateTo(ofResidents ? 'GROUP_MEMBER_SELECT' : 'CARE_SETTING_MEMBER_SELECT', { editor: key }),
    picture: picture?.uri ?? group?.profile_picture?.url,
    setPicture,
    busy,
    ready,
    taken,
    async save(form: GroupForm) {
      const trimmed = { ...form, name: form.name.trim() };
      await cover(group ? update(trimmed, group) : create(trimmed));
    },
    remove: () => void (group && remove(group.id)),
    leave: (name: string) => void leave(name),
  };
}
