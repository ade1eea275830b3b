import type { LocalFile } from '@/core/records/common';
import type { ResidentRelation } from '@/core/records/residents';

import { declareSlice } from './declareSlice';

/** What the first set-up of an account collects. */
const initial = {
  firstName: null as string | null,
  lastName: null as string | null,
  mobileNumber: null as string | null,
  profileImage: null as (LocalFile & { cancelled?: boolean }) | null,
  receiveSmsAlert: false,
  receiveEmailAlert: false,
  /** The user's name for the resident after it was changed. */
  nickName: null as string | null,
  /** The user's links, known from the sign-in while the set-up is still to be done. */
  residents: [] as ResidentRelation[],
};

export const createProfile = declareSlice({ name: 'createProfile', scope: 'user', initial });

export const createProfileActions = createProfile.actions;
