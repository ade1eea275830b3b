import { ask } from '@/core/dialogs/ask';
import { systemAlert } from '@/platform/systemAlert';
import type { AlertButton } from '@/platform/systemAlert.types';

/** The phone's standard dialog, with one or two buttons. Browsers show the app's own popup. */
export function nativeAlert(title: string, message: string, buttons: AlertButton[]) {
  if (systemAlert) return systemAlert(title, message, buttons);
  const [first, second] = buttons;
  // Closing it any other way is the last button, as on phones.
  void ask({ version: 2, heading: title, body: [message], submitTxt: first?.text, cancelTxt: second?.text }).then(
    (answer) => (answer ? first : buttons.at(-1))?.onPress?.(),
  );
  return undefined;
}
