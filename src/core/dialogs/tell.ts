import { isUncertain, type ServerResponse } from '@/core/http/serverResponse';
import type { popupAlert } from '@/core/records/dialogs';
import { dispatch } from '@/core/store/access';
import { userActions } from '@/core/store/user';

/** Says one thing and waits for nothing. */
export const tell = (heading: string, body: string, popup: popupAlert = {}) =>
  void dispatch(userActions.openPopupAlert({ version: 2, heading, body: [body], submitTxt: 'OK', ...popup }));

/** For what goes away by itself, without a button. */
export const briefly = { duration: 10_000, submitTxt: undefined };

const SAVED = 'The changes you made were successfully saved.';
/** For `ask`, where something follows once it was read. */
export const changesSaved = { heading: 'Saved!', body: [SAVED] };
export const tellChangesSaved = (popup?: popupAlert) => tell(changesSaved.heading, SAVED, popup);

export const tellError = (body: string, heading = 'Error!!!') => tell(heading, body, { type: 'error' });

/** Nobody knows what became of a change whose answer was lost: it isn't called failed. */
const UNANSWERED = 'It may have been done all the same. Please have a look before you try again.';
/** For what nobody can look at, such as feedback, and what does no harm when it comes twice. */
export const SEND_AGAIN = 'We don’t know whether it has arrived. You can send it again.';
/** The server may have refused the second try, and say why. */
const refusalOf = (answer: ServerResponse) =>
  !answer.ok && answer.status && answer.status < 500 ? answer.data.error : undefined;
/** For a text within a form: why a change wasn't made, or that nobody knows whether it was. */
export const failureText = (answer: ServerResponse, text: string, advice = UNANSWERED) =>
  isUncertain(answer) ? (refusalOf(answer) ?? `No answer came. ${advice}`) : text;

const asPopup =
  (advice: string) =>
  (answer: ServerResponse, text: string, heading = 'Error!!!', popup: popupAlert = {}) =>
    isUncertain(answer) && !refusalOf(answer)
      ? tell('No Answer Came', advice, { type: 'error', awaited: true, ...popup })
      : tell(heading, failureText(answer, text), { type: 'error', awaited: true, ...popup });
/** The same as a popup. */
export const tellFailure = asPopup(UNANSWERED);
export const tellNotSent = asPopup(SEND_AGAIN);
/** For screens that keep quiet about a refusal: what nobody knows is said all the same. */
export const tellUncertain = (answer: ServerResponse) => {
  if (isUncertain(answer)) tellFailure(answer, '');
};
