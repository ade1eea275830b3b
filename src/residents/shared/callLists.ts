import type { CommaList } from '@/core/records/common';
import type { Resident } from '@/core/records/residents';
import { openedAs } from '@/core/residents/openRecord';
import { dispatch, getState } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';
import { residentActions } from '@/core/store/resident';

/** Options or roles as the servers keep them; "NONE" is no option. */
export const listOf = (text: CommaList | null | undefined) =>
  (text ?? '').split(',').filter((entry) => entry && entry !== 'NONE');

/** Opens a resident for the call settings, with the record as the server has it now. */
export function openForCallSettings(record: Resident) {
  dispatch(residentActions.patchResident({ id: record.id, data: record }));
  dispatch(navigationActions.setResident(openedAs(record, undefined, getState().user.profile?.role)));
}
