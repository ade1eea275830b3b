import { readAccount } from '@/accounts/shared/readAccount';
import { selectedCommunity } from '@/core/api/request';
import type { BusHandlers } from '@/core/bus/useBus';
import { envConfig } from '@/core/config/envConfig';
import type { ListPopupItem } from '@/core/records/dialogs';
import { navigateTo } from '@/core/routes/navigateTo';
import { rememberPlace } from '@/core/routes/rememberPlace';
import { signOut } from '@/core/session/signOut';
import { switchCommunity } from '@/core/session/switchCommunity';
import { dispatch, getState } from '@/core/store/access';
import { selectedCommunitySelector, userActions } from '@/core/store/user';
import { outside } from '@/platform/outside';
import { nativeAlert } from '@/ui/popups/nativeAlert';

const listCommunities = (title: string | undefined) =>
  dispatch(
    userActions.openListPopup({ id: 'switchCommunity', title, items: getState().user.profile?.facilities ?? [] }),
  );

/** The account's page opens with what the server now says of the user. */
async function manageAccount() {
  const isHere = rememberPlace();
  const answer = await readAccount();
  if (!getState().user.profile || !isHere()) return;
  const open = () => navigateTo('ACCOUNT_INDEX');
  if (answer.ok || answer.status !== 401) open();
  else nativeAlert('Error', 'User session expired. Please logout and login again.', [{ text: 'OK', onPress: open }]);
}

const userMenu: Record<string, () => void> = {
  make_announcement: () => navigateTo('SPECIAL_ACCOUNCEMENT'),
  start_broadcast: () => navigateTo('BROADCAST_NAVIGATOR'),
  manage_community: () => navigateTo('FACILITY_PREFS', { id: selectedCommunity() }),
  switch_community: () => listCommunities('Communities'),
  manage_account: () => void manageAccount(),
  membership_service_plan: () => navigateTo('SERVICE'),
  usage_mode: () => navigateTo('USAGE_MODE'),
  learning_hub: () => void outside.openUrl(envConfig.learningHubLink),
  help_and_support: () => void outside.openUrl(envConfig.supportLink),
  logout: () => void signOut(),
};

/** What the rows of the headers' menus do, by the menu's id. */
const menus: Record<string, (row: ListPopupItem) => void> = {
  mobileAccountSetting: ({ id }) => userMenu[id]?.(),
  manageUserAccount: ({ id }) => userMenu[id]?.(),
  manageCommunity: ({ id }) =>
    id === 'edit_community'
      ? navigateTo('FACILITY_PREFS', { id: selectedCommunity() })
      : listCommunities(selectedCommunitySelector(getState())?.name),
  switchCommunity: ({ id }) => switchCommunity(String(id)),
};

export const accountMenus: BusHandlers = {
  List_POPUP_ACTION(answer, { id }) {
    if (answer.type === 'onSelect') menus[id ?? '']?.(answer.item);
  },
};
