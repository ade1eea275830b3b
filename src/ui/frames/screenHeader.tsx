import type { ComponentType } from 'react';

import type { ListPopupItem } from '@/core/records/dialogs';

/** What a screen says about its header. */
export type ScreenHeaderProps = {
  type?: 'dashboard';
  headerTitle?: string;
  /** False: no back chevron. */
  goBack?: boolean;
  onGoBack?: () => void;
  showEllipseSetting?: boolean;
  showMenuIcon?: boolean;
  menuID?: string;
  menuTitle?: string;
  menuItems?: ListPopupItem[];
  menuType?: string;
};

let Header: ComponentType<ScreenHeaderProps> | undefined;

/** The app shell gives the header at start-up: it knows the navigation and the account, which widgets don't. */
export function setScreenHeader(header: ComponentType<ScreenHeaderProps>) {
  Header = header;
}

export const ScreenHeader = (props: ScreenHeaderProps) => (Header ? <Header {...props} /> : null);
