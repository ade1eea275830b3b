/*
 * Lets a mode be changed by either kind of admin, and by nobody while the resident is undefined.
 */
import type { LinkedResident } from '@/core/records/residents';

export const NOT_ADMIN = 'You can only adjust usage settings if you are either a Primary Admin or a Contact Admin. ';

export const mayChangeMode = (resident: LinkedResident | undefined) =>
  Boolean(resident?.admin || resident?.primary_admin);
