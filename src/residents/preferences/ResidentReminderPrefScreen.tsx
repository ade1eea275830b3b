import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { residentApi } from '@/core/api/residentApi';
import { tell } from '@/core/dialogs/tell';
import { dispatch } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';
import { residentActions } from '@/core/store/resident';
import { Screen } from '@/ui/frames/Screen';
import { MultiListScreenV2 } from '@/ui/lists/MultiListScreenV2';

import { useOpenRecord } from '../shared/openRecord';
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
    const { id } = resident;
    const reminder_preferences = storedReminders(chosen);
    setLoading(true);
    const answer = await residentApi.updateResident({ resident_id: id, reminder_preferences }, true);
    setLoading(false);
    if (!answer.ok)
      return tell('Error!!!', `Could not update the resident details :${answer.data.error ?? ''}`, {
        type: 'error',
        id: 'updateResidentReminderPrefFailure',
      });
    dispatch(residentActions.patchResident({ id, data: { reminder_preferences } }));
    dispatch(navigationActions.setResident({ selectedReminderPref: on ? chosen : [] }));
    tell('Saved!', 'The changes you made were successfully saved.', {
      type: 'success',
      submitTxt: undefined,
      duration: 10000,
    });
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
