import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { briefly, tellFailure, tellChangesSaved } from '@/core/dialogs/tell';
import { dispatch } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';
import { Screen } from '@/ui/frames/Screen';
import { MultiListScreenV2 } from '@/ui/lists/MultiListScreenV2';

import { changeRecord } from '../shared/changeRecord';
import { isOpen, useOpenRecord } from '../shared/openRecord';
import { chosenReminders, reminderOptions, storedReminders } from '../shared/reminderChoices';

/** Whether notifications reach a resident, and how. */
export function ResidentReminderPrefScreen() {
  const resident = useOpenRecord();
  const navigation = useNavigation();
  const [chosen, setChosen] = useState(() => chosenReminders(resident ?? {}));
  const [loading, setLoading] = useState(false);
  const on = chosen.some(({ id }) => id === 'REMINDERS');
  const dependent = on ? [] : reminderOptions.slice(1);

  const press = (id: string | number, selected?: boolean) =>
    setChosen((before) => [
      ...before.filter((option) => option.id !== id),
      ...(selected ? reminderOptions.filter((option) => option.id === id) : []),
    ]);

  const save = async () => {
    if (!resident) return;
    setLoading(true);
    const answer = await changeRecord(resident.id, { reminder_preferences: storedReminders(chosen) });
    setLoading(false);
    if (!answer.ok)
      return tellFailure(answer, `Could not update the resident details :${answer.data.error ?? ''}`, 'Error!!!', {
        id: 'updateResidentReminderPrefFailure',
      });
    if (isOpen(resident.id)) dispatch(navigationActions.setResident({ selectedReminderPref: on ? chosen : [] }));
    tellChangesSaved({ type: 'success', ...briefly });
    if (navigation.isFocused()) navigation.goBack();
  };

  return (
    <Screen dark loading={loading}>
      <MultiListScreenV2
        title="Notification Preferences"
        items={reminderOptions}
        selectedItems={chosen}
        disabledItems={dependent}
        OnFilterSelect={press}
        onSubmit={() => void save()}
        topLineSeperator
        bottomLineSeperator
        dark
      />
    </Screen>
  );
}
