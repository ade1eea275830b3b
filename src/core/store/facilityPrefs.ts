import type { Id } from '@/core/records/common';
import type { Facility } from '@/core/records/community';

import { declareSlice } from './declareSlice';

const initial = {
  /** The community whose preferences are open. */
  prefsCommunityId: '' as Id,
  /** The selected community. */
  facility: { email: null, phoneNumber: null } as Partial<Facility>,
};

export const facilityPrefs = declareSlice({ name: 'facilityPrefs', scope: 'community', initial });

export const facilityPrefsActions = facilityPrefs.actions;
