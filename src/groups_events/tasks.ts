import type { ListItem } from '@/core/records/lists';
import type { FilterNode } from '@/ui/filters/selectionTree.logic';

import type { GroupDraft } from './groups/editor/drafts';

declare module '@/core/store/tasks' {
  interface GroupsTask {
    /** What was chosen for each open editor: two tabs may have one. */
    drafts?: Record<string, GroupDraft>;
    /** What the list is narrowed to, and the choice that its filter shows. */
    selectedFilter?: FilterNode[];
    filtersSelected?: FilterNode[];
  }
  interface EventsTask {
    /** How the list is sorted: one entry. */
    selectedFilter?: ListItem[];
  }
}
