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

/** Leads to the daily check-in, or to its set-up, and explains it. No row while the status card hasn't loaded it. */
export function CheckInRow({ residentId }: HomeSectionProps) {
  const offered = useAppSelector(({ user }) => user.appConfig?.daily_checkin === true);
  const checkIn = useAppSelector(({ dailyCheckIn }) => dailyCheckIn.checkIns[residentId]);
  const [asked, setAsked] = useState(false);
  const nudged = useAppSelector(({ navigation }) => navigation.showDCIModal);
  if (!offered) return null;

  const hide = () => {
    setAsked(false);
    dispatch(navigationActions.setShowDCIModal(false));
  };
  const open = () => {
    hide();
    if (checkIn?.id === undefined) navigateTo('DAILY_CHECKIN_NAVIGATOR');
    else
      navigateTo('DAILY_CHECKIN_NAVIGATOR', {
        screen: routeNames.DAILY_CHECKIN_LIST_SCREEN,
        params: { resident_id: residentId },
      });
  };
  const look = { imgIcon: appImages.checkbox_circle_grey_fill, tile: 'care', onPress: open } as const;
  return (
    <>
      {checkIn?.id !== undefined ? (
        <MenuRow {...look} headingComponent={<Heading isOn={!checkIn.disabled} />} />
      ) : checkIn ? (
        <MenuRow
          {...look}
          heading="Daily Check-In"
          linkText="Setup"
          secondaryComponent={
            <TextButton title="What is a daily check-in?" onPress={() => setAsked(true)} style={{ marginLeft: 48 }} />
          }
        />
      ) : null}
      <DailyCheckInInfoDialog isVisible={asked || nudged} onHide={hide} onClose={open} />
    </>
  );
}

const Heading = ({ isOn }: { isOn: boolean }) => (
  <MirunText style={[textStyles.body, { color: colors.heading }]}>
    {'Daily Check-In '}
    <MirunText type="semibold" style={{ color: isOn ? colors.winter_green_5 : colors.remote_3 }}>
      {isOn ? '(ON)' : '(OFF)'}
    </MirunText>
  </MirunText>
);
