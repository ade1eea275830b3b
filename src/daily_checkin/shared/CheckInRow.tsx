import { useState } from 'react';

import type { HomeSectionProps } from '@/core/residents/homeSection';
import { navigateTo } from '@/core/routes/navigateTo';
import { routeNames } from '@/core/routes/routeNames';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { MenuRow } from '@/ui/lists/MenuRow';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunText } from '@/ui/widgets/MirunText';
import { TextButton } from '@/ui/widgets/TextButton';

import { DailyCheckInInfoDialog } from './DailyCheckInInfoDialog';

/** Leads to the daily check-in, or to its set-up. Nothing while the status card hasn't loaded it. */
export function CheckInRow({ residentId }: HomeSectionProps) {
  const offered = useAppSelector(({ user }) => user.appConfig?.daily_checkin === true);
  const checkIn = useAppSelector(({ dailyCheckIn }) => dailyCheckIn.checkIns[residentId]);
  if (!offered || !checkIn) return null;
  if (checkIn.id === undefined) return <SetupRow />;
  const { disabled } = checkIn;
  return (
    <MenuRow
      headingComponent={
        <MirunText style={[textStyles.body, { color: colors.heading }]}>
          {'Daily Check-In '}
          <MirunText type="semibold" style={{ color: disabled ? colors.remote_3 : colors.winter_green_5 }}>
            {disabled ? '(OFF)' : '(ON)'}
          </MirunText>
        </MirunText>
      }
      imgIcon={appImages.checkbox_circle_grey_fill}
      tile="care"
      onPress={() =>
        navigateTo('DAILY_CHECKIN_NAVIGATOR', {
          screen: routeNames.DAILY_CHECKIN_LIST_SCREEN,
          params: { resident_id: residentId },
        })
      }
    />
  );
}

function SetupRow() {
  const [asked, setAsked] = useState(false);
  const nudged = useAppSelector(({ navigation }) => navigation.showDCIModal);
  const hide = () => {
    setAsked(false);
    dispatch(navigationActions.setShowDCIModal(false));
  };
  const setUp = () => {
    hide();
    navigateTo('DAILY_CHECKIN_NAVIGATOR');
  };
  return (
    <>
      <MenuRow
        heading="Daily Check-In"
        imgIcon={appImages.checkbox_circle_grey_fill}
        tile="care"
        linkText="Setup"
        onPress={setUp}
        secondaryComponent={
          <TextButton title="What is a daily check-in?" onPress={() => setAsked(true)} style={{ marginLeft: 48 }} />
        }
      />
      <DailyCheckInInfoDialog isVisible={asked || nudged} onHide={hide} onClose={setUp} />
    </>
  );
}
