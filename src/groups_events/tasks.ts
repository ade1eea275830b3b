import type { ListItem } from '@/core/records/lists';

declare module '@/core/store/tasks' {
  interface EventsTask {
    /** How the list is sorted: one entry. */
    selectedFilter?: ListItem[];
  }
}
