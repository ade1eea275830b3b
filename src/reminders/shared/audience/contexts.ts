import { sendToOptions } from '@/core/config/options';
import type { ListItem } from '@/core/records/lists';
import type { NewReminder, ReminderDraftType } from '@/core/records/reminderDraft';
import type { Subscriber } from '@/core/records/subscriber';
import type { RouteKey } from '@/core/routes/routeNames';
import { dispatch, getState } from '@/core/store/access';
import type { RootState } from '@/core/store/appStore';
import { broadcastActions } from '@/core/store/broadcast';
import { navigationActions } from '@/core/store/navigation';
import { reminderActions } from '@/core/store/reminder';

import { titleOf } from '../titles';
import type { Kind } from './audience.logic';

type Everybody = (typeof sendToOptions)[number];

export interface Audience {
  selectedSubscribers: Subscriber[];
  /** Everybody of a kind, in place of chosen ones. */
  reminderSendTo: readonly Everybody[];
}

/** Whose audience is chosen: where it is kept, and what is on offer. */
interface Context {
  title: (mode: NewReminder['mode'] | undefined) => string;
  /** Chosen together, in place of single ones. */
  everybody: readonly Everybody[];
  /** The pickers, in the order of their rows. */
  pickers: { [Picked in Kind]?: RouteKey };
  /** Only one can be chosen. */
  one: boolean;
  read(state: RootState): Audience & { careSettings: readonly ListItem[] };
  write(changes: Partial<Audience>): void;
}

const nobody: Audience = { selectedSubscribers: [], reminderSendTo: [] };

const ofReminder = (type: ReminderDraftType, everybody: readonly Everybody[]): Context => ({
  title: (mode) => titleOf({ type, mode }),
  everybody,
  pickers: {
    group: 'REMINDER_GROUP_SELECT',
    resident: 'REMINDER_INDIVIDUAL_SELECT',
    care_setting: 'REMINDER_CARE_SETTINGS_SELECT',
  },
  one: false,
  read: ({ reminder: { newPublicReminder, careSettings } }) => {
    const { selectedSubscribers, reminderSendTo } = newPublicReminder ?? nobody;
    return { selectedSubscribers, reminderSendTo, careSettings };
  },
  write: (changes) => void dispatch(reminderActions.patchNewPublicReminder({ ...changes, audienceKnown: true })),
});

const contexts = {
  public_reminder: ofReminder('public_reminder', sendToOptions),
  wellness: ofReminder('wellness', sendToOptions.slice(0, 1)),
  broadcast: {
    title: () => 'Broadcast',
    everybody: [],
    pickers: { group: 'BROADCAST_GROUP_SELECT', care_setting: 'BROADCAST_CARE_SETTINGS_SELECT' },
    one: true,
    read: ({ broadcast }) => broadcast,
    write({ selectedSubscribers, reminderSendTo }) {
      if (selectedSubscribers) dispatch(broadcastActions.setSelectedSubs(selectedSubscribers));
      if (reminderSendTo) dispatch(broadcastActions.setReminderSendTo(reminderSendTo));
    },
  },
  'special-announcement': {
    title: () => 'Send an Announcement',
    everybody: sendToOptions,
    pickers: {
      group: 'SPECIAL_ACCOUNCEMENT_GROUP_SELECT',
      resident: 'SPECIAL_ACCOUNCEMENT_INDIVIDUAL_SELECT',
      room: 'SPECIAL_ACCOUNCEMENT_APARTMENT_SELECT',
      care_setting: 'SPECIAL_ACCOUNCEMENT_CARE_SETTINGS_SELECT',
    },
    one: false,
    read({ navigation: { specialAnnouncement } }) {
      const { selectedSubscribers = nobody.selectedSubscribers, reminderSendTo = nobody.reminderSendTo } =
        specialAnnouncement?.spclAnnouncementForm ?? {};
      return { selectedSubscribers, reminderSendTo, careSettings: specialAnnouncement?.careSettings ?? noSettings };
    },
    write(changes) {
      const form = getState().navigation.specialAnnouncement?.spclAnnouncementForm;
      dispatch(navigationActions.setSpecialAnnouncement({ spclAnnouncementForm: { ...form, ...changes } }));
    },
  },
} satisfies Record<string, Context>;

const noSettings: ListItem[] = [];

/** What the audience screens are opened with. */
export interface AudienceParams {
  ctx: keyof typeof contexts;
  mode?: NewReminder['mode'];
}

/** The web paths of the announcement's screens name none. */
export const contextOf = ({ ctx = 'special-announcement' }: Partial<AudienceParams>): Context =>
  contexts[ctx] ?? contexts['special-announcement'];
