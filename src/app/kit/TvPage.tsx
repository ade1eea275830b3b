/*
 * Gathers the widgets that deal with the TV and its devices: a list of status lines, buttons that
 * open explanatory dialogs, and the reminders drawn for the TV itself. The dialogs stay mounted,
 * and the name of the pressed button, held in state, makes the matching one visible. Closing any
 * of them clears that name.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { PushNotificationPermissionDialog } from '@/ui/popups/PushNotificationDialogs';
import { ActivityFeedKeyDialog } from '@/ui/tv/ActivityFeedKeyDialog';
import { BoxReminderDialog } from '@/ui/tv/BoxReminderDialog';
import { ContactSupport } from '@/ui/tv/ContactSupport';
import { HowToTurnOnMicDialog } from '@/ui/tv/HowToTurnOnMicDialog';
import { MirunResOfflineDialog } from '@/ui/tv/MirunResOfflineDialog';
import { RenderCCStatus, type ccStatusKind } from '@/ui/tv/RenderCCStatus';
import { SmartPlugOffDialog } from '@/ui/tv/SmartPlugOffDialog';
import { Card } from '@/ui/widgets/Card';
import { MirunButton } from '@/ui/widgets/MirunButton';

import { Sample } from './Sample';

/**
 * One status line is drawn for each entry, in this order. The entry is also the React key, so none
 * may appear twice. The type rejects a misspelled kind, but it doesn't notice one left out of the
 * list.
 */
const kinds: ccStatusKind[] = [
  'on_call',
  'tv_on',
  'tv_off',
  'tv_unk',
  'cam_dis',
  'remote_dis',
  'offline',
  'msp_dis',
  'msp_fallback',
  'msp_off',
  'battery_low',
  'control_center_setup',
  'console_mic_off',
  'no_presence',
  'one_person_present',
  'two_more_person_present',
  'presence_unknown',
];
/**
 * The name marker in the text is an ordinary part of the string: JavaScript fills in nothing here,
 * and the object is passed on as it stands.
 */
const micHelp = {
  heading: 'Turn on the Console’s microphone',
  content: [
    {
      text: 'To hear #{RESIDENT_NAME} during calls, open the small slider over the microphone on the Console.',
      text_bold: ['microphone'],
    },
  ],
  slide_text: 'Slide to the right',
};
/**
 * These strings are button titles, keys and state values at once. `as const` turns them into a
 * union of literals, so a comparison below with a name that isn't in the list fails type checking.
 */
const names = ['Console offline', 'Smart plug off', 'Microphone off', 'Notifications off', 'Chart colours'] as const;

export function TvPage() {
  // Undefined until a button is pressed, which leaves every dialog hidden; one name at a time
  // keeps them from overlapping.
  const [open, setOpen] = useState<(typeof names)[number]>();
  const close = () => setOpen(undefined);
  return (
    <>
      <Sample title="What a TV box reports">
        <Card style={{ gap: 8 }}>
          {kinds.map((type) => (
            <RenderCCStatus key={type} type={type} />
          ))}
        </Card>
      </Sample>
      <Sample title="Dialogs">
        {names.map((name) => (
          <MirunButton key={name} title={name} kind="second" onPress={() => setOpen(name)} />
        ))}
        <ContactSupport needHelp />
      </Sample>
      <Sample title="On the TV">
        <View style={{ gap: 16, alignItems: 'center' }}>
          <BoxReminderDialog
            heading="Take your pills"
            description="The blue box beside the sink"
            showTime
            withAction
            timedAction
          />
          <BoxReminderDialog
            type="dailyCheckin"
            heading="Good morning, Ann"
            description="How are you today?"
            dismissText="I’m OK"
          />
          <BoxReminderDialog withBgImg imageBgStyle={{ width: 311 }} />
        </View>
      </Sample>
      <MirunResOfflineDialog isVisible={open === 'Console offline'} resident_name="Ann Lee" onClose={close} />
      <SmartPlugOffDialog
        isVisible={open === 'Smart plug off'}
        resName="Ann Lee"
        roomName="Living Room"
        onClose={close}
      />
      <HowToTurnOnMicDialog
        isVisible={open === 'Microphone off'}
        usageModeInfo={micHelp}
        onPress={close}
        closeModal
        button_1_text="OK"
      />
      <PushNotificationPermissionDialog visible={open === 'Notifications off'} onClose={close} />
      <ActivityFeedKeyDialog isVisible={open === 'Chart colours'} onClose={close} showActivity />
    </>
  );
}
