import { envConfig } from '@/core/config/envConfig';

import type { FacilityAdmin } from './community';

/** The staff accounts that a list may offer: those in use, without the operator's own. */
export function staffToPick(admins: readonly FacilityAdmin[]) {
  const { excludedStaffEmailDomain: domain } = envConfig;
  return admins.filter(
    ({ has_signed_up, user_detail: { email } }) => has_signed_up && !(domain && email?.includes(domain)),
  );
}
