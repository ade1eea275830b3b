import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { groupsApi } from '@/core/api/groupsApi';
import { selectedCommunity } from '@/core/api/request';
import { ask, askToExit } from '@/core/dialogs/ask';
import { tell, tellError, tellFailure } from '@/core/dialogs/tell';
import { editsOf } from '@/core/forms/editsOf';
import { isUncertain, mapAnswer, type ServerResponse } from '@/core/http/serverResponse';
import { type Id, sameId } from '@/core/records/common';
import type { Group } from '@/core/records/community';
import { navigateTo } from '@/core/routes/navigateTo';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { socketActions } from '@/core/store/socket';
import { dangerous } from '@/ui/popups/dangerous';

import { announceGroups } from '../../shared/loadGroups';
import { moveResidents } from '../../shared/moveResidents';
import { draftOf, type GroupDraft, storeDraft } from './drafts';
import { addGroup, changeGroup, deleteGroup, emptyGroup, membersOf } from './groupRequests';
import { type Category, kinds } from './kinds';

export interface GroupForm {
  name: string;
  description: string;
  add_new_resident: boolean;
}

interface Picture {
  uri: string;
}

/** Where nobody knows whether a change was made, the list shows it. */
const failing =
  (community: Id): typeof tellFailure =>
  (answer, ...words) => {
    tellFailure(answer, ...words);
    if (isUncertain(answer)) announceGroups(community);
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
  const navigation = useNavigation();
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
  const [picture, setPicture] = useState<Picture>();
  const [busy, setBusy] = useState(false);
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

  const [ready, setReady] = useState(!group);
  useEffect(() => {
    const timer = setTimeout(() => setReady(true), GUARD);
    return () => clearTimeout(timer);
  }, []);

  const close = () => {
    if (navigation.isFocused()) navigation.goBack();
  };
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
    const { moves = [], ...choice } = draftOf(key) ?? { category };
    const members = await membersOf(choice);
    if (!members.ok) return tellError(`Update ${noun} Failure`);
    const emptied = members.data?.length === 0 ? await emptyGroup(group_id) : undefined;
    const others = { chat: now.chat ?? chat, resident_ids: members.data?.join(','), profile_picture: picture };
    // What wasn't changed here stays as a colleague has changed it meanwhile.
    const answer = await edits.save(form, (changes) =>
      changeGroup({ group_id, ...formOf(now), ...changes, ...others }, !ofResidents),
    );
    if (!answer.ok && answer.data.error === TAKEN) return setTaken(form.name);
    const failures = [answer, emptied].filter((one) => one?.ok === false);
    const failed = failures.find((one) => one && isUncertain(one)) ?? failures[0];
    if (failed) {
      const reasons = reasonsOf([answer, emptied]).join(' ');
      return fail(failed, `Update ${noun} Failure${reasons ? ` : ${reasons}` : ''}`);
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
    setBusy(true);
    const answer = await deleteGroup(group_id);
    setBusy(false);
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
      setBusy(true);
      const trimmed = { ...form, name: form.name.trim() };
      await (group ? update(trimmed, group) : create(trimmed));
      setBusy(false);
    },
    remove: () => void (group && remove(group.id)),
    leave: (name: string) => void leave(name),
  };
}
