import { type Id, sameId } from '@/core/records/common';
import type { Resident } from '@/core/records/residents';

/** The care setting that a resident is in; servers write "0" for none. */
export const careSettingOf = ({ care_setting_id: id }: Resident): Id | undefined =>
  id && !sameId(id, '0') ? String(id) : undefined;
