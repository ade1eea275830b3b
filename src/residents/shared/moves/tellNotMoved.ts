import { failureText, tellFailure } from '@/core/dialogs/tell';
import type { Failure } from '@/core/http/serverResponse';
import type { popupAlert } from '@/core/records/dialogs';

/** Says why a resident didn't move in, and who had to leave for them and couldn't return. */
export function tellNotMoved(
  answer: Failure,
  text: string,
  heading: string,
  homeless: readonly string[] = [],
  popup?: popupAlert,
) {
  const lost = homeless.map((name) => `${name} couldn’t return to the apartment. Please check where they live.`);
  tellFailure(answer, text, heading, { ...popup, ...(lost.length && { body: [failureText(answer, text), ...lost] }) });
}
