import type { NotifyChoice } from '@/core/records/notifyOption';

declare module '@/core/store/tasks' {
  interface BroadcastTask extends Partial<NotifyChoice> {}
}
