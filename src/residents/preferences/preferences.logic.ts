import type { Resident } from '@/core/records/residents';

import { listOf } from '../shared/callLists';
import { chosenReminders } from '../shared/reminderChoices';

const isEnabled = (on: boolean) => (on ? 'Enabled' : 'Disabled');

export const remindersSummary = (resident: Partial<Resident>) =>
  isEnabled(resident.active === true && chosenReminders(resident).length > 0);

/** Whether anybody whom the package knows can call the resident or be called. */
export function callsSummary({ video_call_preferences }: Partial<Resident>, modules: readonly string[] = []) {
  const ignored = [
    'CARE_GIVER',
    'DOCTOR',
    ...(modules.includes('ResidentResidentVideoCall') ? [] : ['RESIDENT']),
    ...(modules.includes('Family') ? [] : ['FAMILY']),
  ];
  const options = listOf(video_call_preferences).filter(
    (option) => !ignored.some((role) => [`TO_${role}`, `FROM_${role}`].includes(option)),
  );
  return isEnabled(options.length > 0);
}
