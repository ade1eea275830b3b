import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { residentApi } from '@/core/api/residentApi';
import { useBus } from '@/core/bus/useBus';
import { useAnswer } from '@/core/http/useAnswer';
import type { HomeSectionProps } from '@/core/residents/homeSection';
import { navigateTo } from '@/core/routes/navigateTo';
import { routeNames } from '@/core/routes/routeNames';
import { useInView } from '@/core/routes/useInView';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';
import { MenuRow } from '@/ui/lists/MenuRow';
import { appImages } from '@/ui/theme/appImages';
import { Card } from '@/ui/widgets/Card';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { daysInTouch, loadGoals } from './inTouch';
import { StayInTouchDetailsDialog } from './StayInTouchDetailsDialog';
import { WeekCalendar } from './WeekCalendar';

const openGoals = (none: boolean) =>
  navigateTo('STAY_IN_TOUCH_NAVIGATOR', none ? { screen: routeNames.STAY_IN_TOUCH_DIY_SCREEN } : undefined);

/** On which of the past days the user was in touch, once they have set themselves a goal. */
export function StayInTouch({ residentId, refresh }: HomeSectionProps) {
  const phone = useSizeClass() === 'xs';
  const name = useAppSelector(({ resident }) => residentSelector(resident, residentId)?.name ?? '');
  const isBack = useRouteParams('RESIDENT_INDEX').stay_in_touch;
  const { data, reload } = useAnswer(() => loadGoals(residentId), residentId, refresh, isBack);
  const { data: days, reload: count } = useAnswer(
    () => residentApi.getStayInTouchStats({ resident_id: residentId, days: 7, all_history: false }),
    residentId,
    refresh,
    isBack,
  );
  useBus({ SIT_SETUP_DONE: () => void reload(), CALL_REPORTED: () => void count() });
  const inView = useInView();
  const left = useRef(false);
  // Who comes back may have written.
  useEffect(() => {
    if (inView && left.current) void count();
    left.current = !inView;
  }, [inView, count]);
  const [day, setDay] = useState('');

  const goals = data?.sit_reminders;
  const none = goals?.length === 0;
  return (
    <Card rows>
      <MenuRow
        heading="Stay in Touch"
        imgIcon={appImages.friends}
        tile="people"
        badgeText={none ? '!' : undefined}
        hideBSep
        onPress={() => openGoals(none)}
      />
      {days && goals?.some(({ disable }) => !disable) ? (
        <View style={phone ? styles.phone : styles.wide}>
          <WeekCalendar markedDates={daysInTouch(days)} onDayPress={(press) => press.marked && setDay(press.day)} />
        </View>
      ) : null}
      <StayInTouchDetailsDialog
        isVisible={day !== ''}
        date={day}
        dateStats={days?.[day]}
        resident_name={name}
        stayInTouchType="your_history"
        onCloseHandler={() => setDay('')}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  phone: { paddingHorizontal: 12, paddingBottom: 16 },
  wide: { paddingLeft: 66, paddingRight: 24, paddingBottom: 16 },
});
