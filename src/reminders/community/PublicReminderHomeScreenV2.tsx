/*
 * Shows the community's reminders or its wellness checks, with a create button, sorting and a
 * filter. The route's `type` picks an entry of `tabs`, which supplies the texts, the kind of draft
 * and row, and the list to load. `useCommunityReminders` delivers the rows already filtered;
 * splitting them by expiry and sorting them happens here on each render. Sort and filter presses
 * arrive over the bus, with `ctx` telling which tab they belong to.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useBus } from '@/core/bus/useBus';
import { navigateTo } from '@/core/routes/navigateTo';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { reminderActions } from '@/core/store/reminder';
import { filterSelector } from '@/core/store/user';
import type { DropdownChoice } from '@/ui/fields/MirunDropdown';
import { FilterAndSortV2 } from '@/ui/filters/FilterAndSortV2';
import { useShowInfo } from '@/ui/forms/useShowInfo';
import { Screen } from '@/ui/frames/Screen';
import { appImages } from '@/ui/theme/appImages';
import { InfoButton } from '@/ui/widgets/InfoButton';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { sorted } from '../lists/list.logic';
import { ReminderItem } from '../lists/ReminderItem';
import { ReminderList, type ReminderSection } from '../lists/ReminderList';
import { useDraftsEnd } from '../lists/useDraftsEnd';
import { AnalyticsReport } from '../parts/AnalyticsReport';
import { type Tab, tabs } from './tabs';
import { useCommunityReminders } from './useCommunityReminders';

/**
 * A community reminder first goes to the choice of its type. A wellness check has nothing to
 * choose there: its draft is put into the store here, before the review screen that follows is
 * opened.
 */
function create({ draft }: Tab) {
  if (draft === 'public_reminder') return navigateTo('REMINDER_SELECT_TYPE_V2');
  dispatch(reminderActions.setNewPublicReminder({ type: draft, withAction: false }));
  return navigateTo('REMINDER_REVIEW_V2');
}

/** The community's reminders, or its wellness checks. */
export function PublicReminderHomeScreenV2() {
  const { type = 'reminders' } = useRouteParams('REMINDER_NAVIGATOR_V2');
  const tab: Tab = tabs[type];
  const { reminders, filtered, load } = useCommunityReminders(tab);
  // Kept in the screen and not in the store, so the order starts from `execution_time` again when
  // the screen is mounted anew.
  const [sort, setSort] = useState<string | number>('execution_time');
  const orders = useAppSelector((state) => filterSelector(state, 'reminder_sort_config')) as
    | DropdownChoice[]
    | undefined;
  const { showInfo } = useShowInfo();
  const phone = useSizeClass() === 'xs';
  useDraftsEnd(tab.draft);
  // Bus messages are not bound to one screen, and this one can stand in two tabs at once. Without
  // comparing `ctx`, a sort chosen for wellness checks would reorder the reminders too.
  useBus({
    FILTER_PRESS(_, { ctx }) {
      if (ctx === type) navigateTo('REMINDER_FILTER_SCREEN', { ctx: 'public-reminders', activeTab: type });
    },
    SORT_VAL_CHANGE(key, { ctx }) {
      if (ctx === type) setSort(key);
    },
  });

  // Depends on the whole filtered list, not on a section. With no active and three expired
  // reminders there is no message, and the active section simply stays empty.
  const empty = reminders.length ? undefined : (
    <LoadState
      load={load}
      failed={`The ${tab.title.toLowerCase()} can’t be loaded.`}
      empty={`Your community does not have any ${tab.title}. Create one!`}
      image="notification"
    />
  );
  // Wellness checks are not split by expiry. For reminders, one without an `expired` value counts
  // as active. Only the first section gets `empty`, so the message cannot appear twice.
  const sections: ReminderSection[] =
    type === 'wellness'
      ? [{ type: 'activeWellness', data: sorted(sort, reminders), empty, header: <></> }]
      : [
          {
            type: 'activePublicReminders',
            data: sorted(
              sort,
              reminders.filter(({ expired }) => !expired),
            ),
            empty,
            header: <></>,
          },
          {
            type: 'expiredPublicReminders',
            data: sorted(
              sort,
              reminders.filter(({ expired }) => expired),
            ),
          },
        ];
  return (
    <Screen dark disableSV headerTitle={tab.title} goBack={false}>
      <ReminderList
        sections={sections}
        header={
          <View style={styles.top}>
            <AnalyticsReport />
            <View style={styles.create}>
              <MirunButton
                title={tab.create}
                imgName={appImages.add_circle}
                style={phone ? styles.button : null}
                onPress={() => create(tab)}
              />
              <InfoButton label={tab.title} size={24} onPress={() => showInfo(tab.info)} />
            </View>
            <FilterAndSortV2
              items={orders}
              ctx={type}
              showSort
              showFilter
              id={sort}
              placeholder="Time of Day"
              filterActive={filtered}
            />
          </View>
        }
        renderItem={(reminder, section) => <ReminderItem reminder={reminder} section={section} type={tab.row} />}
      />
    </Screen>
  );
}

/**
 * `button` is applied on phones only, where it stretches the create button over the width the info
 * button leaves.
 */
const styles = StyleSheet.create({
  top: { gap: 12, paddingBottom: 12 },
  create: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  button: { flex: 1 },
});
