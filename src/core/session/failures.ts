import { dispatch, getState } from '@/core/store/access';
import { userActions } from '@/core/store/user';

type Attempt = () => Promise<unknown>;

let failed: Attempt[] = [];
let trying = false;

/** Puts the error screen in place of the app. What failed is tried again behind it, until all of it succeeds. */
export function failWith(text: string, again: Attempt) {
  if (getState().user.hushed) return;
  if (!failed.includes(again)) failed.push(again);
  dispatch(userActions.setAppError(text));
}

export async function tryAgain() {
  if (trying) return;
  trying = true;
  const attempts = failed;
  failed = [];
  for (const attempt of attempts) await attempt().catch(() => failed.push(attempt));
  trying = false;
  // What a screen reported by itself loads again when the screen is back.
  if (failed.length === 0) dispatch(userActions.setAppError(''));
}

export const forgetFailures = () => {
  failed = [];
};
