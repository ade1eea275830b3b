import type { Id } from '@/core/records/common';
import type { ListItem } from '@/core/records/lists';
import type { NotifyChoice } from '@/core/records/notifyOption';
import type { FilterNode } from '@/ui/filters/selectionTree.logic';

import type { Audience } from './shared/audience/contexts';

declare module '@/core/store/tasks' {
  interface BroadcastTask extends Partial<NotifyChoice> {}

  /** The announcement being written. */
  interface SpecialAnnouncementTask extends Partial<NotifyChoice> {
    spclAnnouncementForm?: Partial<Audience> & { label?: string; message?: string };
    /** Minutes; "0": never. */
    selectedAutoDismissId?: string;
    actionCommand?: string;
    actionTrigger?: string;
    /** One more mobile number. */
    reminderSMSOther?: string;
    id?: Id | number;
    /** The name under which it was saved. */
    title?: string;
    careSettings?: ListItem[];
  }

  /** The one choice that a list is narrowed to, beside what the servers' own lists keep of it. */
  interface ReminderFilterTask {
    selectedFilter?: FilterNode[];
    filtersSelected?: FilterNode[];
    selectedReminderFilter?: FilterNode[] | null;
    selectedGroupReminder?: FilterNode[];
    selectedReminderRecurrence?: FilterNode[];
    selectedReminderType?: FilterNode[];
    /** Whose group was chosen. */
    community?: Id | null;
  }
}
