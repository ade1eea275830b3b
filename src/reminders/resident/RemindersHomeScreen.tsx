import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAllowed } from '@/core/access/AccessControl';
import { useOpenId } from '@/core/residents/openRecord';
import { navigateTo } from '@/core/routes/navigateTo';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';
import { useShowInfo } from '@/ui/forms/useShowInfo';
import { Screen } from '@/ui/frames/Screen';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { InfoButton } from '@/ui/widgets/InfoButton';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';
import { TextButton } from '@/ui/widgets/TextButton';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { ReminderItem } from '../lists/ReminderItem';
import { ReminderList, type ReminderSection } from '../lists/ReminderList';
import { useDraftsEnd } from '../lists/useDraftsEnd';
import { AnalyticsReport } from '../parts/AnalyticsReport';
import { ReminderModal } from '../shared/ReminderModal';
import { useNotifyMe, useResidentReminders } from './useResidentReminders';

/** All reminders that a resident gets: their own, which are written here, and those of the community. */
export function RemindersHomeScreen() {
  const residentId = useOpenId();
  const name = useAppSelector(({ resident }) => residentSelector(resident, residentId)?.name ?? '');
  const off = useAppSelector(({ navigation }) => !navigation.resident?.selectedReminderPref?.length);
  const checksIn = useAllowed({ facility: 'show_dth_setup' });
  const { personal, community } = useResidentReminders(residentId);
  const notify = useNotifyMe(residentId);
  const [explains, setExplains] = useState(false);
  const phone = useSizeClass() === 'xs';
  useDraftsEnd('personal');

  const create = (
    <MirunButton
      title="Create Personal Reminder"
      imgName={appImages.add_circle}
      onPress={() => navigateTo('RESIDENT_REMINDERS_SELECT_TYPE_V2')}
    />
  );
  const none = !personal.active.length && !personal.expired.length;
  const noCommunity = !community.active.length && !community.expired.length;
  const sections: ReminderSection[] = [
    {
      type: 'activePersonal',
      data: personal.active,
      header: (
        <>
          <View style={styles.heading}>
            <Heading title="Personal Reminders" info={`Reminders specifically for ${name}.`} />
            {phone ? null : create}
          </View>
          {phone ? <View style={styles.create}>{create}</View> : null}
        </>
      ),
      empty: none ? (
        <LoadState
          load={personal.load}
          failed="The reminders can’t be loaded."
          empty={`${name} has no personal reminders. Create one!`}
          part
        />
      ) : undefined,
    },
    { type: 'expiredPersonal', data: personal.expired },
    ...(checksIn || (noCommunity && !community.load.failed)
      ? []
      : [
          {
            type: 'activeCommunity' as const,
            data: community.active,
            header: (
              <View style={styles.heading}>
                <Heading
                  title="Community Reminders"
                  info={`Reminders for specific Groups or Care Setting that ${name} is a part of show up here.`}
                />
              </View>
            ),
            empty: noCommunity ? (
              <LoadState load={community.load} failed="The community’s reminders can’t be loaded." part />
            ) : undefined,
          },
          { type: 'expiredCommunity' as const, data: community.expired },
        ]),
  ];
  return (
    <Screen dark disableSV headerTitle={`${name}'s Reminders`}>
      <ReminderList
        sections={sections}
        header={
          <View style={styles.top}>
            <AnalyticsReport />
            {off ? (
              <MirunText style={[textStyles.strong, styles.off]}>
                NOTE: Notifications are currently disabled for this resident
              </MirunText>
            ) : null}
            <TextButton title="What is a reminder?" onPress={() => setExplains(true)} />
          </View>
        }
        renderItem={(reminder, section) => (
          <ReminderItem
            reminder={reminder}
            section={section}
            type="resident"
            notifyMe={notify.map[reminder.id] === true}
            toggleNotifyMe={(id) => void notify.toggle(id)}
          />
        )}
      />
      <ReminderModal whatIsReminderModal={explains} onClose={() => setExplains(false)} />
    </Screen>
  );
}

function Heading({ title, info }: { title: string; info: string }) {
  const { showInfo } = useShowInfo();
  return (
    <View style={styles.title}>
      <MirunText style={textStyles.section} role="heading">
        {title}
      </MirunText>
      <InfoButton label={title} onPress={() => showInfo(info)} />
    </View>
  );
}

const styles = StyleSheet.create({
  top: { gap: 12, paddingBottom: 8 },
  off: { color: colors.remote_3 },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingVertical: 12 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  create: { paddingBottom: 12 },
});
