import { useNavigation } from '@react-navigation/native';

import { ask, askToExit } from '@/core/dialogs/ask';
import { changesSaved } from '@/core/dialogs/tell';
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

  /** When the answer is yes leaves the screen: to the given one, or back. */
  const leaveAfter = async (asked: ReturnType<typeof ask>, navigateTo?: RouteKey | 'none') => {
    if (!(await asked) || !navigation.isFocused()) return;
    if (navigateTo === 'none') log.debug('No navigation required');
    else if (navigateTo) openRoute(navigateTo);
    else navigation.goBack();
  };

  return {
    openExitWithoutSavingPopup(navigateTo?: RouteKey) {
      void leaveAfter(askToExit('exitWtihoutSavingPopup', "Don't Exit", look), navigateTo);
    },
    openInfoPopup({ heading, info }: { heading: string; info: string[] }) {
      void ask({ ...look, id: 'infoPopup', heading, body: info, submitTxt: 'OK' });
    },
    openSuccessfullySavedPopup(navigateTo?: RouteKey | 'none') {
      const saved = ask({
        ...look,
        id: 'savedPopup',
        ...changesSaved,
        submitTxt: 'Continue',
      });
      void leaveAfter(saved, navigateTo);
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
