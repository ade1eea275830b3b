import { allows, type AccessRecords } from '@/core/access/allows';
import type { ListPopupItem } from '@/core/records/dialogs';

export type Viewer = AccessRecords & {
  communities: number;
  primaryAdmin: boolean;
  contactAdmin: boolean;
  managesCommunity: boolean;
};

const hasDth = ({ facilityConfig }: AccessRecords) => !!facilityConfig?.show_dth_setup?.show;

/** The rows of a menu that this user gets to see. */
export const visibleItems = <Item extends ListPopupItem>(items: readonly Item[], viewer: Viewer) =>
  items.filter(
    (item) =>
      !(viewer.communities <= 1 && (item.id === 'switch_community' || item.id === 'empty')) &&
      (viewer.managesCommunity || !['manage_community', 'edit_community'].includes(String(item.id))) &&
      (!item.primary_admin || viewer.primaryAdmin) &&
      (!item.contact_admin || viewer.contactAdmin) &&
      (!item.is_dth || hasDth(viewer)) &&
      allows(item.permission, viewer),
  );

export const showsTitle = (menu: string, viewer: Viewer) =>
  !(menu === 'mobileAccountSetting' && viewer.communities === 1 && hasDth(viewer));
