import { useOpenRecord } from '@/core/residents/openRecord';
import { navigateTo } from '@/core/routes/navigateTo';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { useAppSelector } from '@/core/store/appStore';
import { appImages } from '@/ui/theme/appImages';

import { IntroPage } from './IntroPage';

export function StayinTouchDidYouKnowScreen() {
  const { firstSetup = false } = useRouteParams('STAY_IN_TOUCH_DIY_SCREEN');
  return (
    <IntroPage
      heading="Did you know..."
      picture={appImages.heart_pulse}
      text="Frequently connecting with the ones you love works wonders for everyone’s quality of life and health - especially seniors."
      onContinue={() => navigateTo('STAY_IN_TOUCH_SOLUTION_SCREEN', { firstSetup })}
    />
  );
}

function useResidentName(firstSetup: boolean) {
  const open = useOpenRecord()?.name;
  const added = useAppSelector(
    ({ createProfile, navigation }) => createProfile.nickName || navigation.createUserProfile?.user?.resident.name,
  );
  return (firstSetup ? added : open) ?? '';
}

export function StayinTouchSolutionScreen() {
  const { firstSetup = false } = useRouteParams('STAY_IN_TOUCH_SOLUTION_SCREEN');
  const name = useResidentName(firstSetup);
  return (
    <IntroPage
      heading="With VelmoraTV you can..."
      picture={appImages.video_msg_gallery}
      text={`Make video calls, send messages, and share photos and videos to help ${name} feel more connected.`}
      onContinue={() => navigateTo('STAY_IN_TOUCH_GOALS_SCREEN', { firstSetup })}
    />
  );
}

export function StayinTouchGoalsScreen() {
  const { firstSetup = false } = useRouteParams('STAY_IN_TOUCH_GOALS_SCREEN');
  return (
    <IntroPage
      heading="Ready to make staying in touch even easier?"
      picture={appImages.friends_goals}
      text="Let’s set up some reminders to make it effortless."
      onContinue={() => navigateTo('STAY_IN_TOUCH_SETUP', { firstSetup })}
    />
  );
}
