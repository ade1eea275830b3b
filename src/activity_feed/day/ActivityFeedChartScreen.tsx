/*
 * Shows one day of a room as an hourly chart, with arrows, a calendar and a button back to today
 * for changing the day. The chosen day is a single string in local state, where the empty string
 * stands for today; useDay turns it into the hours, bars and offset that are drawn. Arrows and
 * calendar both change it through show, which keeps only past days. Pressing an hour, the summary
 * button or a menu item leads on to other screens with the same room id.
 */
import type { DateTime } from 'luxon';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useBus } from '@/core/bus/useBus';
import { navigateTo } from '@/core/routes/navigateTo';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { useAppSelector } from '@/core/store/appStore';
import { currentTimeInTimeZone, getTimeInTimeZone } from '@/core/time/communityTime';
import { Screen } from '@/ui/frames/Screen';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { ActivityFeedKeyDialog } from '@/ui/tv/ActivityFeedKeyDialog';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunText } from '@/ui/widgets/MirunText';
import { TextButton } from '@/ui/widgets/TextButton';

import { together } from '../shared/useFeed';
import { useFeedRoom } from '../useFeedRoom';
import { ActivityFeedChart } from './ActivityFeedChart';
import { CalendarDialog } from './CalendarDialog';
import { useDay } from './useDay';

/**
 * Days one can go back when the app configuration holds no number of its own.
 */
const HISTORY = 180;
/**
 * Ties the menu to its answers: the screen opens the menu under this id, and the bus handler below
 * accepts answers for this id only.
 */
const MENU = 'feedSettings';

/** A day in one room, with the way to every other. */
export function ActivityFeedChartScreen() {
  const { facility_sub_room_id, date } = useRouteParams('ACTIVITY_FEED_CHART_SCREEN');
  const room = useFeedRoom(facility_sub_room_id);
  // Read once, when the screen mounts. A missing date, or one that luxon can't turn into an ISO
  // date, gives the empty string and so opens today.
  const [chosen, setChosen] = useState(() => (date && getTimeInTimeZone(date).toISODate()) || '');
  const { today, daysOffset, moment, day, hours, now, tvLoad, peopleLoad, tv, presence } = useDay(room, chosen);
  /** A past day stays when the next one begins; today goes on. */
  const show = (other: DateTime) => {
    const picked = other.toISODate() ?? '';
    // ISO dates sort as text in the order of time, so a plain comparison is enough. With today at
    // '2024-03-10', '2024-03-09' is kept, while '2024-03-10' or anything later becomes the empty
    // string.
    setChosen(picked < today ? picked : '');
  };
  // Joins both loads for the failure notice, so one notice covers the TV bars and the presence
  // bars. The chart still appears beneath it with whatever did arrive.
  const load = together(tvLoad, peopleLoad);
  const [open, setOpen] = useState<'key' | 'calendar'>();
  // Limits both ways back: the left arrow goes away once daysOffset reaches this number, and the
  // calendar starts this many days before now. With 180, the arrow still works at offset 179 and
  // is gone at 180.
  const history = useAppSelector(({ user }) => Number(user.appConfig?.feed_history_days_v2 ?? HISTORY));
  const vision = useAppSelector(({ activityFeed }) => activityFeed.isVelmoraTvVisionEnabled[room.roomId]);

  useBus({
    List_POPUP_ACTION(answer, { id }) {
      // Answers from other menus come over the same bus, so both the id and the kind of answer are
      // checked before navigating.
      if (id !== MENU || answer.type !== 'onSelect') return;
      // Any item other than 'settings' leads to the feed setting screen; here that is the vision
      // item.
      const route =
        answer.item.id === 'settings' ? 'ACTIVITY_FEED_WELLNESS_EVENT_EDIT_SCREEN' : 'ACTIVITY_FEED_SETTING_SCREEN';
      navigateTo(route, { facility_sub_room_id });
    },
  });
  // Kept stable, like openHour below, because both are handed down to the memoized hour rows. A
  // new function on each render would make all of those rows render again.
  const showKey = useCallback(() => setOpen('key'), []);
  // The chart divides the start of an hour by 1000 before calling this, so startTimestamp is in
  // seconds, not milliseconds.
  const openHour = useCallback(
    (startTimestamp: number) => navigateTo('ACTIVITY_FEED_DETAILS_SCREEN_V2', { facility_sub_room_id, startTimestamp }),
    [facility_sub_room_id],
  );
  const openSummary = () =>
    navigateTo('ACTIVITY_FEED_DAILY_SUMMARY_SCREEN', { facility_sub_room_id, dateString: moment.toISO() ?? '' });
  // A room without an entry in the store reads as OFF. The item joins the menu only if room.zorvek
  // is set.
  const visionItem = { id: 'vtv_vision', name: 'VelmoraTV Vision', value: vision ? 'ON' : 'OFF' };

  // The key dialog stays mounted and is switched by isVisible, while the calendar is mounted only
  // when open, so it begins at the current month each time. The two share one state and can't be
  // open together.
  return (
    <Screen
      headerTitle={`${room.name} Activity`}
      showMenuIcon
      menuID={MENU}
      menuTitle={`${room.name} Activity Feed Setting`}
      menuItems={[...(room.zorvek ? [visionItem] : []), { id: 'settings', name: 'Settings' }]}
      disableSV
    >
      <View style={styles.page}>
        {load.failed ? (
          <View style={styles.failed}>
            <LoadState part load={load} failed="Not all of this day can be loaded." />
          </View>
        ) : null}
        <ActivityFeedChart
          // After midnight it begins anew: where the evening was in sight, today is still empty.
          key={today}
          isLoading={tvLoad.loading || peopleLoad.loading}
          hours={hours}
          tv={tv}
          presence={presence}
          now={now}
          onColumnPress={showKey}
          onHourPress={openHour}
        />
        <View style={styles.footer}>
          <DayArrow
            name="chevron-left"
            label="Previous day"
            onPress={daysOffset < history ? () => show(day.minus({ days: 1 })) : undefined}
          />
          <View style={styles.middle}>
            <MirunText style={textStyles.strong} aria-live="polite">
              {day.toFormat('MMM d') + (daysOffset ? '' : ' (Today)')}
            </MirunText>
            <TextButton title="Calendar" style={styles.calendar} onPress={() => setOpen('calendar')} />
            <View style={styles.buttons}>
              <MirunButton
                type="xsmall"
                kind="second"
                title="Daily Summary"
                style={styles.button}
                onPress={openSummary}
              />
              {daysOffset ? (
                <MirunButton
                  type="xsmall"
                  kind="quiet"
                  title="Back to today"
                  style={styles.button}
                  onPress={() => setChosen('')}
                />
              ) : null}
            </View>
          </View>
          <DayArrow
            name="chevron-right"
            label="Next day"
            onPress={daysOffset ? () => show(day.plus({ days: 1 })) : undefined}
          />
        </View>
      </View>
      <ActivityFeedKeyDialog
        isVisible={open === 'key'}
        showActivity={presence !== undefined}
        onClose={() => setOpen(undefined)}
      />
      {open === 'calendar' ? (
        <CalendarDialog
          room={room}
          earliest={currentTimeInTimeZone().minus({ days: history })}
          onClose={() => setOpen(undefined)}
          onSelect={(pressed) => {
            setOpen(undefined);
            // Goes through show like the arrows do, so picking today in the calendar brings back
            // the running day instead of pinning its date.
            show(pressed);
          }}
        />
      ) : null}
    </Screen>
  );
}

/**
 * Without onPress the icon is left out but its box stays. The 38 wide box keeps the date in the
 * middle from shifting when an arrow disappears, as the right one does on today.
 */
const DayArrow = ({
  name,
  label,
  onPress,
}: {
  name: 'chevron-left' | 'chevron-right';
  label: string;
  onPress?: () => void;
}) => (
  <View style={styles.arrow}>
    {onPress ? (
      <MirunIcon
        name={name}
        size={48}
        width={38}
        height={38}
        bgColor={colors.teal_8}
        iconColor={colors.winter_green_3}
        accessibilityLabel={label}
        onPress={onPress}
      />
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, width: '100%', maxWidth: 768, alignSelf: 'center' },
  failed: { paddingHorizontal: 16 },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderTopWidth: 1,
    borderTopColor: colors.light_ochre_7,
    backgroundColor: colors.white,
  },
  arrow: { width: 38 },
  middle: { flex: 1, alignItems: 'center' },
  calendar: { alignSelf: 'center' },
  buttons: { flexDirection: 'row', gap: 8 },
  button: { width: 'auto', paddingHorizontal: 12 },
});
