import type { sendToOptions } from '@/core/config/options';
import type { ListItem } from '@/core/records/lists';
import type { Subscriber } from '@/core/records/subscriber';

import { declareSlice } from './declareSlice';

/** Who receives a live broadcast: chosen ones, or everybody of a kind. */
export const broadcast = declareSlice({
  name: 'broadcast',
  scope: 'community',
  initial: {
    selectedSubscribers: [] as Subscriber[],
    reminderSendTo: [] as readonly (typeof sendToOptions)[number][],
    careSettings: [] as ListItem[],
  },
  actions: {
    setSelectedSubs(state, subscribers: Subscriber[]) {
      state.selectedSubscribers = subscribers;
    },
  },
});

export const broadcastActions = broadcast.actions;
