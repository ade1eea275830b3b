import type { BusHandlers } from '@/core/bus/useBus';
import { signOut } from '@/core/session/signOut';

const actions: Record<string, () => void> = {
  logout: () => void signOut(),
};

/** The menus of the headers. */
export const accountMenus: BusHandlers = {
  List_POPUP_ACTION(answer, { id }) {
    if (answer.type !== 'onSelect' || (id !== 'mobileAccountSetting' && id !== 'manageUserAccount')) return;
    actions[answer.item.id]?.();
  },
};
