import type { ResidentRelation } from '@/core/records/residents';

declare module '@/core/store/tasks' {
  interface CreateProfileTask {
    user?: ResidentRelation;
  }
}
