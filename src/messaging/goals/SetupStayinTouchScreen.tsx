/*
 * Draws the setup of the Stay in Touch goals from what useGoalSetup returns, which holds the step,
 * the form and the saving. When a goal is being edited, repeat and time share one page with a save
 * button. Otherwise each step shows one of the two, and a dialog with the saved goals closes the
 * setup. The fields write into the form through setForm, and the buttons call back into the hook.
 */
import { StyleSheet, View } from 'react-native';

import { BorderScreen } from '@/ui/frames/BorderScreen';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { NoticeDialog } from '@/ui/popups/NoticeDialog';
import { MirunBulletText } from '@/ui/text/MirunBulletText';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { ListItemSeparator } from '@/ui/widgets/ListItemSeparator';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunHeading } from '@/ui/widgets/MirunHeading';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';

import { CurrentResidentTimeZone } from './CurrentResidentTimeZone';
import { goalLine } from './goals.logic';
import { RepeatFields } from './RepeatFields';
import { TimeField } from './TimeField';
import { useGoalSetup } from './useGoalSetup';

/**
 * Keyed by step, so a new step needs an entry here. The const assertion keeps the names literal,
 * which lets them index appImages.
 */
const pictures = {
  videoCall: ['video_light_ochre_4'],
  videoCallFreq: ['video_light_ochre_4'],
  messaging: ['chat_v2', 'gallery_light_ochre_4', 'media_light_ochre_4'],
} as const;

/** Sets up both goals step by step, or changes one of them. */
export function SetupStayinTouchScreen() {
  // The single source of state for both layouts; the screen keeps none of its own.
  const setup = useGoalSetup();
  const { resident, step, form, setForm, summary } = setup;
  // Both video call steps share the second wording, since they ask about the same goal.
  const heading =
    step === 'messaging'
      ? `Remind me to send a message, photo, or video to ${resident.name}...`
      : `Remind me to video call ${resident.name}...`;
  // These two elements are built once for both layouts, but mount only where a branch below places
  // them.
  const repeat = <RepeatFields form={form} name={resident.name} onChange={setForm} />;
  // Only startTime is replaced, so the repeat choices survive a change of time.
  const time = <TimeField time={form.startTime} onChange={(startTime) => setForm({ ...form, startTime })} />;

  // On this page the time is asked for only with a video call that has reminders: a message goal
  // has no time field, and without reminders there is nothing to time.
  if (setup.editing) {
    return (
      <Screen headerTitle="Change Goal" onGoBack={setup.openHistory}>
        <PageColumn width="form">
          <MirunText role="heading" style={textStyles.dialogHeading}>
            {heading}
          </MirunText>
          {repeat}
          {step !== 'messaging' && form.selectedRepeat !== 'dont_remind' ? (
            <>
              <ListItemSeparator />
              {time}
            </>
          ) : null}
          <MirunButton title="Save Changes" loading={setup.saving} disabled={setup.incomplete} onPress={setup.save} />
        </PageColumn>
      </Screen>
    );
  }
  // The videoCallFreq step shows the time, the other two the repeat choices. RepeatFields brings
  // the time zone note with it, so the time step has to add its own. The dialog opens as soon as
  // summary is defined, even if it's an empty list, and its button leads on to finish.
  return (
    <BorderScreen>
      <View style={styles.page}>
        <View style={styles.icons}>
          {pictures[step].map((name) => (
            <MirunImage key={name} source={appImages[name]} tintColor={colors.ochre_3} style={styles.icon} />
          ))}
        </View>
        <MirunHeading style={styles.heading}>{heading}</MirunHeading>
        {step === 'videoCallFreq' ? (
          <>
            {time}
            <CurrentResidentTimeZone resident_name={resident.name} />
          </>
        ) : (
          repeat
        )}
        <View style={styles.buttons}>
          <MirunButton
            title="Continue"
            loading={setup.saving}
            disabled={setup.incomplete}
            onPress={setup.continueHanlder}
          />
          <MirunButton title="Back" kind="quiet" disabled={!setup.canGoBack} onPress={setup.back} />
        </View>
      </View>
      <NoticeDialog
        isVisible={summary !== undefined}
        picture="checkbox_circle_fill"
        heading="All set!"
        paragraphs={['Your Stay in Touch reminders:']}
        buttons={[{ title: 'Continue', onPress: setup.finish }]}
      >
        {summary?.map((goal) => (
          <MirunBulletText
            key={goal.messageType}
            text={`• ${goalLine(goal, resident.name)}`}
            style={textStyles.message}
          />
        ))}
        <MirunText style={textStyles.message}>Make adjustments anytime from the Stay in Touch tile.</MirunText>
      </NoticeDialog>
    </BorderScreen>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16, paddingTop: 16 },
  icons: { flexDirection: 'row', justifyContent: 'center', gap: 16 },
  icon: { width: 40, height: 40 },
  heading: { textAlign: 'center', fontSize: 24, lineHeight: 32 },
  buttons: { gap: 12, marginTop: 8 },
});
