import type { popupAlert } from '@/core/records/dialogs';
import { dispatch } from '@/core/store/access';
import { userActions } from '@/core/store/user';

/** Says one thing and waits for nothing. */
export const tell = (heading: string, body: string, popup: popupAlert = {}) =>
  void dispatch(userActions.openPopupAlert({ version: 2, heading, body: [body], submitTxt: 'OK', ...popup }));

export const tellError = (body: string, heading = 'Error!!!') => tell(heading, body, { type: 'error' });
