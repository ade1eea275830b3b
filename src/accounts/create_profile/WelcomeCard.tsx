/*
 * Shows one dialog with two wordings, and only to a user marked as primaryAdmin. The route's ctx
 * picks the wording and the timing: with "intro" it speaks of the Usage Mode and appears after a
 * delay, otherwise it praises the installation and is there at once. Continue only closes it,
 * leaving the picture screen underneath.
 */
import { useEffect, useState } from 'react';

import { useRouteParams } from '@/core/routes/useRouteParams';
import { useAppSelector } from '@/core/store/appStore';
import { NoticeDialog } from '@/ui/popups/NoticeDialog';

const AFTER_USAGE_MODE = 1000;

/** Thanks who has just installed a TV box, or chosen its usage mode, before the set-up goes on with them. */
export function WelcomeCard() {
  const afterUsageMode = useRouteParams('SET_PROFILE_PIC_SCREEN').ctx === 'intro';
  const installer = useAppSelector(({ user }) => user.primaryAdmin);
  // The first resident in the store stands for the one just set up; with none the name is an empty
  // string.
  const resident = useAppSelector(({ resident: { residents } }) => residents[0]?.name ?? '');
  // Starts open only for an installer without "intro"; with it the timer below opens the dialog
  // 1000 milliseconds later.
  const [visible, setVisible] = useState(installer && !afterUsageMode);
  useEffect(() => {
    if (!installer || !afterUsageMode) return undefined;
    const timer = setTimeout(() => setVisible(true), AFTER_USAGE_MODE);
    // Leaving the screen within that second cancels the timer, so it can't set state after the
    // component is gone.
    return () => clearTimeout(timer);
    // Once, when the screen is first shown.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);

  const heading = afterUsageMode ? `Thanks for setting up ${resident}’s Usage Mode.` : 'Good job installing VelmoraTV!';
  const lines = afterUsageMode
    ? [
        'You can change and access information about Usage Modes at any time:',
        'On the app, access Usage Modes from the 3-dots menu in the top right.',
        'On a browser, access Usage Modes from your portrait in the top right.',
        'Next, let’s set up your profile.',
      ]
    : ['Now, let’s set up your profile.'];
  return (
    <NoticeDialog
      isVisible={visible}
      picture="check_box_circle"
      heading={heading}
      paragraphs={lines}
      buttons={[{ title: 'Continue', onPress: () => setVisible(false) }]}
    />
  );
}
