import type { chatMessage } from '@/core/records/chat';

declare module '@/core/store/tasks' {
  interface ResidentTask {
    /** The note of an assist request whose details are open. */
    selectedNote?: chatMessage | null;
  }
  interface ChatTask {
    /** The chosen pictures are to be sent. */
    submitImg?: boolean;
  }
}
