import { useNavigation } from '@react-navigation/native';

import { ask } from '@/core/dialogs/ask';
import { log } from '@/core/logging/log';
import type { popupAlert } from '@/core/records/dialogs';
import { navigateTo as openRoute } from '@/core/routes/navigateTo';
import type { RouteKey } from '@/core/routes/routeNames';

import { colors } from '../theme/colors';

type StatusOptions = Pick<
  popupAlert,
  | 'heading'
  | 'body'
  | 'boldText'
  | 'submitTxt'
  | 'cancelTxt'
  | 'id'
  | 'image'
  | 'bodyTextStyle'
  | 'headingTextStyle'
  | 'headingDivStyle'
  | 'submitBtnStyle'
>;

const look = { version: 2, bodyTextStyle: { color: colors.gray_2 } } as const;

/** The standard popups of screens that edit something. */
export function usePopup() {
  const navigation = useNavigation();

  /** Asks, and when the answer is yes leaves the screen: to the given one, or back. */
  const askToLeave = async (popup: popupAlert, navigateTo?: RouteKey | 'none') => {
    const answer = await ask({ ...look, ...popup, data: { navigateTo } });
    if (!answer || !navigation.isFocused()) return;
    if (navigateTo === 'none') log.debug('No navigation required');
    else if (navigateTo) openRoute(navigateTo);
    else navigation.goBack();
  };

  return {
    openExitWithoutSavingPopup(navigateTo?: RouteKey) {
      void askToLeave(
        {
          id: 'exitWtihoutSavingPopup',
          heading: 'Exit without saving?',
          body: ["The changes you've made will be lost."],
          submitTxt: 'Exit',
          cancelTxt: "Don't Exit",
        },
        navigateTo,
      );
    },
    openInfoPopup({ heading, info }: { heading: string; info: string[] }) {
      void ask({ ...look, id: 'infoPopup', heading, body: info, submitTxt: 'OK' });
    },
    openSuccessfullySavedPopup(navigateTo?: RouteKey | 'none') {
      void askToLeave(
        {
          id: 'savedPopup',
          heading: 'Saved!',
          body: ['The changes you made were successfully saved.'],
          submitTxt: 'Continue',
        },
        navigateTo,
      );
    },
    /** Whoever listens for the options' id acts on the answer. */
    openStatusPopup(
      { body = [''], boldText = [''], headingTextStyle, bodyTextStyle, ...options }: StatusOptions,
      data: unknown = {},
    ) {
      void ask({
        ...look,
        ...options,
        body,
        boldText,
        data,
        headingTextStyle: [{ textAlign: 'center' }, headingTextStyle],
        bodyTextStyle: [look.bodyTextStyle, bodyTextStyle],
      });
    },
  };
}
