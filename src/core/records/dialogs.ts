import type { ImageSourcePropType, StyleProp, TextStyle, ViewStyle } from 'react-native';

import type { Permission } from '../access/allows';

export type PopupLink = { id: string; text: string };

/** The one popup of the app. The status box beats version 2, which beats version 1. */
export type popupAlert = {
  heading?: string;
  /** One text per line; "•" starts a bullet. */
  body?: string[];
  type?: 'success' | 'error';
  submitTxt?: string;
  cancelTxt?: string;
  /** The opener's own, repeated in every answer. */
  id?: string;
  data?: unknown;
  /** A link under the body line at the same place. */
  links?: (PopupLink | null | undefined)[];
  warning?: string[];
  /** A question, or what became of a change: other popups wait until it is closed. */
  awaited?: boolean;
  /** It asks about the screen that is open, and goes with it. */
  ofScreen?: boolean;
  /** It may lie over the running call; any other popup waits for the call's end. */
  ofCall?: boolean;
  /** Milliseconds until it closes by itself, from when it is seen. */
  duration?: number;
  version?: 1 | 2;
  statusVersion?: boolean;
  boldText?: string[];
  image?: ImageSourcePropType;
  /** Absent: shown only when there is no button. */
  showCloseIcon?: boolean;
  closeIconClr?: string;
  closeIconColor?: string;
  contactSupport?: boolean;
  contactSuppLink?: string;
  contactSuppText?: string;
  contactSupportTextStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  headingDivStyle?: StyleProp<ViewStyle>;
  headingTextStyle?: StyleProp<TextStyle>;
  bodyTextStyle?: StyleProp<TextStyle>;
  submitBtnStyle?: StyleProp<ViewStyle>;
  submitBtnTextStyle?: StyleProp<TextStyle>;
  cancelBtnStyle?: StyleProp<ViewStyle>;
  cancelBtnTextStyle?: StyleProp<TextStyle>;
  btnContainerStyle?: StyleProp<ViewStyle>;
};

export type toastAlert = {
  txt: string;
  btn1Txt?: string;
  btn2Txt?: string;
  /** Who handles the answer. */
  ctx?: string;
  /** Pinned to the top of the screen. */
  persist?: boolean;
};

export type ListPopupItem = {
  id: string | number;
  name?: string;
  /** Shown at the right. */
  value?: string;
  /** A picture of the image catalogue. */
  pic_key?: string;
  iconColor?: string;
  iconStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  textColor?: string;
  /** A row that can't be chosen; "$email_id" in its name becomes the user's address. */
  heading?: boolean;
  permission?: Permission;
  /** Rows only for primary admins, contact admins, or communities with the DTH set-up. */
  primary_admin?: boolean;
  contact_admin?: boolean;
  is_dth?: boolean;
};

/** The one list popup of the app. */
export type listPopup<Item extends ListPopupItem = ListPopupItem> = {
  id: string;
  title?: string;
  items: readonly Item[];
  /** Where it stands in wide windows; absent: in the middle. */
  position?: { top: number; left?: number; right?: number };
};
