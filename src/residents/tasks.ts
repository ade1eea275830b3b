import type { Relative, ResidentRelation } from '@/core/records/residents';

declare module '@/core/store/tasks' {
  interface CreateProfileTask {
    user?: ResidentRelation;
  }
  interface FacilityPrefsTask {
    /** Every family contact of the community once, with the residents whom they are linked to. */
    commContacts?: Relative[];
  }
}
