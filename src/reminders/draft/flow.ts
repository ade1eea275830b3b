import { createContext } from 'react';

import type { NewReminder } from '@/core/records/reminderDraft';
import type { RouteKey } from '@/core/routes/routeNames';
import { dispatch } from '@/core/store/access';
import { reminderActions } from '@/core/store/reminder';

/** Both stacks show the same steps: where each has them, and where its draft lies. */
export interface Flow {
  slot: 'newPersonalReminder' | 'newPublicReminder';
  patch: (fields: Partial<NewReminder>) => void;
  steps: Record<
    'content' | 'repeat' | 'customRepeat' | 'frequency' | 'behaviors' | 'autoDismiss' | 'channel' | 'review',
    RouteKey
  >;
}

export const flows = {
  resident: {
    slot: 'newPersonalReminder',
    patch: (fields) => void dispatch(reminderActions.patchNewPersonalReminder(fields)),
    steps: {
      content: 'RESIDENT_REMINDERS_CREATE_V2',
      repeat: 'RESIDENT_PVT_REMINDER_REPEAT_TYPE',
      customRepeat: 'RESIDENT_PVT_REMINDER_CUSTOM_SELECT',
      frequency: 'RESIDENT_PVT_REMINDER_CUSTOM_FREQ',
      behaviors: 'RESIDENT_REMINDERS_OPTIONAL_BEHAVIOR',
      autoDismiss: 'RESIDENT_REMINDERS_AUTO_DISMISS_V2',
      channel: 'RESIDENT_REMINDERS_TUNE_TO_CHANNEL_V2',
      review: 'RESIDENT_REMINDERS_REVIEW_REMINDER_V2',
    },
  },
  community: {
    slot: 'newPublicReminder',
    patch: (fields) => void dispatch(reminderActions.patchNewPublicReminder(fields)),
    steps: {
      content: 'REMINDER_CREATE_V2',
      repeat: 'REMINDER_REPEAT_TYPE',
      customRepeat: 'REMINDER_CUSTOM_SELECT',
      frequency: 'REMINDER_CUSTOM_FREQ',
      behaviors: 'REMINDER_OPTIONAL_BEHAVIOR',
      autoDismiss: 'REMINDER_AUTO_DISMISS_V2',
      channel: 'REMINDER_TUNE_TO_CHANNEL_V2',
      review: 'REMINDER_REVIEW_V2',
    },
  },
} as const satisfies Record<string, Flow>;

/** The stack gives it to its screens. */
export const FlowContext = createContext<Flow>(flows.resident);
