import type { ListItem } from '@/core/records/lists';
import type { RouteKey } from '@/core/routes/routeNames';
import { dispatch } from '@/core/store/access';
import type { RootState } from '@/core/store/appStore';
import type { Subscriber } from '@/core/records/subscriber';
import { broadcastActions } from '@/core/store/broadcast';

import type { Kind } from './audience.logic';

interface Audience {
  selectedSubscribers: Subscriber[];
  /** Everybody of a kind, in place of chosen ones. */
  reminderSendTo: ListItem[];
}

/** Whose audience is chosen: where it is kept, and what is on offer. */
interface Context {
  title: string;
  /** Chosen together, in place of single ones. */
  everybody: readonly ListItem[];
  /** The pickers, in the order of their rows. */
  pickers: { [Picked in Kind]?: RouteKey };
  /** Only one can be chosen. */
  one: boolean;
  read(state: RootState): Audience & { careSettings: readonly ListItem[] };
  write(changes: Partial<Audience>): void;
}

export const contexts = {
  broadcast: {
    title: 'Broadcast',
    everybody: [],
    pickers: { group: 'BROADCAST_GROUP_SELECT', care_setting: 'BROADCAST_CARE_SETTINGS_SELECT' },
    one: true,
    read: ({ broadcast }) => broadcast,
    write({ selectedSubscribers, reminderSendTo }) {
      if (selectedSubscribers) dispatch(broadcastActions.setSelectedSubs(selectedSubscribers));
      if (reminderSendTo) dispatch(broadcastActions.setReminderSendTo(reminderSendTo));
    },
  },
} satisfies Record<string, Context>;

/** What the audience screens are opened with. */
export interface AudienceParams {
  ctx: keyof typeof contexts;
}

export const contextOf = ({ ctx = 'broadcast' }: Partial<AudienceParams>): Context => contexts[ctx];
