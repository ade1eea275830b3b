import type { NotifyChoice } from '@/core/records/notifyOption';
import { dispatch } from '@/core/store/access';
import type { RootState } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';

/** `reminderSMSOther` is one more mobile number, to which a text message goes. */
type Choice = Partial<NotifyChoice> & { reminderSMSOther?: string };

/** Whose behaviours are chosen, and where they are kept. */
export interface NotifyContext {
  title: string;
  /** Text messages can go along. */
  texts: boolean;
  read(state: RootState): Choice | null;
  write(changes: Choice): void;
}

export const contexts = {
  broadcast: {
    title: 'Broadcast',
    texts: false,
    read: ({ navigation }) => navigation.broadcast,
    write: (changes) => void dispatch(navigationActions.setBroadcast(changes)),
  },
  'special-announcement': {
    title: 'Send an Announcement',
    texts: true,
    read: ({ navigation }) => navigation.specialAnnouncement,
    write: (changes) => void dispatch(navigationActions.setSpecialAnnouncement(changes)),
  },
} satisfies Record<string, NotifyContext>;

/** A link names nobody. */
export const nobody: NotifyContext = { title: 'Notification', texts: false, read: () => null, write: () => {} };

export interface NotifyParams {
  ctx: keyof typeof contexts;
}
