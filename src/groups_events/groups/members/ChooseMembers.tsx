import { useNavigation } from '@react-navigation/native';
import { useMemo, useState } from 'react';

import { groupsApi } from '@/core/api/groupsApi';
import { reminderApi } from '@/core/api/reminderApi';
import { ask } from '@/core/dialogs/ask';
import { tell } from '@/core/dialogs/tell';
import type { ServerResponse } from '@/core/http/serverResponse';
import { useAnswer } from '@/core/http/useAnswer';
import type { Id } from '@/core/records/common';
import { useUnsaved } from '@/core/routes/unsaved';
import { ChoiceCard } from '@/reminders/shared/ChoiceCard';
import { MirunButton } from '@/ui/widgets/MirunButton';

import { type GroupDraft, storeDraft } from '../editor/drafts';
import { useOf } from './picker.logic';
import { ResidentPicker } from './ResidentPicker';
import { useResidents } from './useResidents';

const nothing = { ok: true, data: undefined } as const;
const none = { ok: true as const, data: { reminders: [] } };

/** Who is in the group, and what its members are reminded of. */
function useGroup({ group_id, members, chosen }: GroupDraft) {
  const before = chosen ?? members;
  const { data, ...load } = useAnswer(async (): Promise<ServerResponse<readonly Id[] | undefined>> => {
    if (!group_id || before) return nothing;
    const answer = await groupsApi.listGroupedResidents(group_id);
    return answer.ok ? { ok: true, data: answer.data.residents.map(({ id }) => id) } : answer;
  });
  const reminders = useAnswer(async () => (group_id ? reminderApi.listReminderGroups({ group_id }) : none));
  return {
    members: before ?? (group_id ? data : []),
    load,
    reminders: reminders.data?.reminders.map(({ label }) => label) ?? [],
  };
}

/** Chooses the residents of a group, or of a new care setting. Nothing changes there before its editor saves. */
export function ChooseMembers({ editor, draft }: { editor: string; draft: GroupDraft }) {
  const use = useOf(draft);
  const navigation = useNavigation();
  const { members, load, reminders } = useGroup(draft);
  const [chosen, setChosen] = useState<readonly Id[]>();
  useUnsaved(chosen !== undefined);
  const marked = useMemo(() => new Set(chosen ?? members), [chosen, members]);
  const list = useResidents(use, marked);

  const toggle = async ({ id, name }: { id: Id; name: string }) => {
    if (!marked.has(id)) return setChosen([...marked, id]);
    if (reminders.length) {
      const sure = await ask({
        version: 2,
        heading: 'Are you sure?',
        body: [`Resident(s) will be removed from following reminders: ${reminders.join(', ')}`],
        submitTxt: 'Confirm',
        cancelTxt: 'Cancel',
      });
      if (!sure) return undefined;
      tell('', `${name} has been removed from group`, { submitTxt: undefined, duration: 1500 });
    }
    return setChosen((now) => (now ?? [...marked]).filter((one) => one !== id));
  };
  const done = () => {
    storeDraft(editor, { members, ...draft, chosen: [...marked] });
    navigation.goBack();
  };
  const known = members !== undefined;
  return (
    <ResidentPicker
      use={use}
      list={known ? list : { ...list, rows: [], load }}
      empty="There are no Residents Configured."
      above={
        known ? (
          <MirunButton
            title={marked.size ? 'Unselect All' : 'Select All'}
            kind="second"
            onPress={() => setChosen(marked.size ? [] : list.rows.map(({ id }) => id))}
          />
        ) : null
      }
      button="Done"
      onDone={done}
    >
      <ChoiceCard
        label="Residents"
        rows={list.rows}
        marked={[...marked].map((id) => ({ id }))}
        noteOf={list.numberOf}
        onPress={(row) => void toggle(row)}
      />
    </ResidentPicker>
  );
}
