import type { HomeSectionProps } from '@/core/residents/homeSection';
import { useAppSelector } from '@/core/store/appStore';
import { MenuRow } from '@/ui/lists/MenuRow';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunText } from '@/ui/widgets/MirunText';
import { TextButton } from '@/ui/widgets/TextButton';

import { explainCheckIn } from './CheckInExplainer';
import { openCheckIn } from './openCheckIn';

/** Leads to the daily check-in, or to its set-up. No row while the status card hasn't loaded it. */
export function CheckInRow({ residentId }: HomeSectionProps) {
  const offered = useAppSelector(({ user }) => user.appConfig?.daily_checkin === true);
  const checkIn = useAppSelector(({ dailyCheckIn }) => dailyCheckIn.checkIns[residentId]);
  if (!offered || !checkIn) return null;

  const question = (
    <TextButton title="What is a daily check-in?" onPress={() => explainCheckIn(true)} style={{ marginLeft: 48 }} />
  );
  return (
    <MenuRow
      {...(checkIn.id === undefined
        ? { heading: 'Daily Check-In', linkText: 'Setup', secondaryComponent: question }
        : { headingComponent: <OnOrOff disabled={checkIn.disabled} /> })}
      imgIcon={appImages.checkbox_circle_grey_fill}
      tile="care"
      onPress={() => openCheckIn(residentId)}
    />
  );
}

const OnOrOff = ({ disabled }: { disabled?: boolean }) => (
  <MirunText style={[textStyles.body, { color: colors.heading }]}>
    {'Daily Check-In '}
    <MirunText type="semibold" style={{ color: disabled ? colors.remote_3 : colors.winter_green_5 }}>
      {disabled ? '(OFF)' : '(ON)'}
    </MirunText>
  </MirunText>
);
