import type { BusHandlers } from '@/core/bus/useBus';
import { runtime } from '@/core/config/runtime';
import { endSession } from '@/core/session/signOut';
import { dispatch, getState } from '@/core/store/access';
import { userActions } from '@/core/store/user';
import { appUpdate } from '@/platform/appUpdate';

/** The answer comes back as TOAST_ACTION. */
export const offerUpdate = () =>
  dispatch(userActions.openToastAlert({ txt: 'Update Available', btn1Txt: 'Update', btn2Txt: 'Cancel', ctx: 'app' }));

/** Handled whether or not anyone is signed in. */
export const sessionHandlers: BusHandlers = {
  LOGOUT: () => void endSession(),
  TOAST_ACTION({ type, ctx }) {
    const { toastAlert } = getState().user;
    if (ctx !== 'app') return;
    if (type === 'Update') appUpdate.open({ android: runtime.androidAppUrl, ios: runtime.iosAppUrl });
    // Put off once, it stays in sight; put off again, it goes: it lies over the header.
    else if (type === 'Cancel' && toastAlert && !toastAlert.persist)
      dispatch(userActions.openToastAlert({ ...toastAlert, persist: true }));
    else dispatch(userActions.closeToastAlert());
  },
};
