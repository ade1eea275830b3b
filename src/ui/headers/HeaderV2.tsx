import { memo } from 'react';

import type { ListPopupItem } from '@/core/records/dialogs';

import { MobileDashboardHeader } from './MobileDashboardHeader';
import { MobileScreenHeader } from './MobileScreenHeader';

/** What a screen says about its header. */
export type HeaderProps = {
  /** The community's bar with the user's menu, for the screens on which the app opens. */
  type?: 'dashboard';
  showEllipseSetting?: boolean;
  headerTitle?: string;
  /** False: no back chevron. */
  goBack?: boolean;
  onGoBack?: () => void;
  showMenuIcon?: boolean;
  menuID?: string;
  menuTitle?: string;
  menuItems?: ListPopupItem[];
  /** "setting" gives a gear, anything else three dots. */
  menuType?: string;
};

/** The bar at the top of nearly every screen; `Screen` draws it. */
export const HeaderV2 = memo(function HeaderV2(props: HeaderProps) {
  return props.type === 'dashboard' ? <MobileDashboardHeader {...props} /> : <MobileScreenHeader {...props} />;
});
