import { useState } from 'react';

import { briefly, tellFailure, tellChangesSaved } from '@/core/dialogs/tell';
import { editsOf } from '@/core/forms/editsOf';
import { mapAnswer } from '@/core/http/serverResponse';
import { isOpen, useOpenRecord } from '@/core/residents/openRecord';
import { useUnsaved } from '@/core/routes/unsaved';
import { useClose } from '@/core/routes/useClose';
import { dispatch } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';
import { Screen } from '@/ui/frames/Screen';
import { MultiListScreenV2 } from '@/ui/lists/MultiListScreenV2';

import { changeRecord, recordNow } from '../shared/changeRecord';
import { chosenReminders, reminderOptions, storedReminders } from '../shared/reminderChoices';

/** One field: without the switch, no way is chosen. */
const fieldOf = (chosen: ReturnType<typeof chosenReminders>) => ({
  reminder_preferences: storedReminders(reminderOptions.filter((option) => chosen.includes(option))),
});

/** Whether notifications reach a resident, and how. */
export function ResidentReminderPrefScreen() {
  const resident = useOpenRecord();
  const close = useClose();
  const [chosen, setChosen] = useState(() => chosenReminders(resident ?? {}));
  const [edits] = useState(() =>
    editsOf(fieldOf(chosen), async () =>
      mapAnswer(await recordNow(resident?.id ?? ''), (now) => fieldOf(chosenReminders(now))),
    ),
  );
  const [loading, setLoading] = useState(false);
  useUnsaved(edits.isChanged(fieldOf(chosen)));
  const on = chosen.some(({ id }) => id === 'REMINDERS');
  const dependent = on ? [] : reminderOptions.slice(1);

  const press = (id: string | number, selected?: boolean) =>
    setChosen((before) => [
      ...before.filter((option) => option.id !== id),
      ...(selected ? reminderOptions.filter((option) => option.id === id) : []),
    ]);

  const submit = async () => {
    if (!resident) return;
    setLoading(true);
    let saved = {};
    const answer = await edits.saveWhole(fieldOf(chosen), (whole) => {
      saved = whole;
      return changeRecord(resident.id, whole);
    });
    setLoading(false);
    if (!answer.ok)
      return tellFailure(answer, `Could not update the resident details :${answer.data.error ?? ''}`, 'Error!!!', {
        id: 'updateResidentReminderPrefFailure',
      });
    if (isOpen(resident.id)) dispatch(navigationActions.setResident({ selectedReminderPref: chosenReminders(saved) }));
    tellChangesSaved({ type: 'success', ...briefly });
    close();
  };

  return (
    <Screen dark loading={loading}>
      <MultiListScreenV2
        title="Notification Preferences"
        items={reminderOptions}
        selectedItems={chosen}
        disabledItems={dependent}
        OnFilterSelect={press}
        onSubmit={() => void submit()}
        topLineSeperator
        bottomLineSeperator
        dark
      />
    </Screen>
  );
}
