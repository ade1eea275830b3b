import { ask } from '@/core/dialogs/ask';
import type { Room } from '@/core/records/rooms';
import { dangerous } from '@/ui/popups/dangerous';

/** Whoever lives in an apartment leaves it for the next resident, but only after a question that names them. */
export const askToReplace = ({ number = '' }: Pick<Room, 'number'>, residents: string, name?: string) =>
  ask({
    id: 'replaceResidentApmt',
    version: 2,
    heading: 'Replace Resident?',
    body: [
      `Assigning apartment ${number} to ${name ?? 'selected resident'} will remove ${residents} from apartment ${number}. This effect will take place after the resident is created. Do you want to continue?`,
    ],
    boldText: [number, residents, name ?? ''],
    submitTxt: 'Replace Resident',
    cancelTxt: 'Cancel',
    ...dangerous,
  });
