import type { NotifyChoice } from '@/core/records/notifyOption';
import { dispatch } from '@/core/store/access';
import type { RootState } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';

/** Whose behaviours are chosen, and where they are kept. */
export interface NotifyContext {
  title: string;
  read(state: RootState): Partial<NotifyChoice> | null;
  write(changes: Partial<NotifyChoice>): void;
}

export const contexts = {
  broadcast: {
    title: 'Broadcast',
    read: ({ navigation }) => navigation.broadcast,
    write: (changes) => void dispatch(navigationActions.setBroadcast(changes)),
  },
} satisfies Record<string, NotifyContext>;

export interface NotifyParams {
  ctx: keyof typeof contexts;
}
