/*
 * Three screens that edit parts of the announcement in progress: how it dismisses itself, which
 * command follows it and what triggers that command. They hold no copy of their own. Values are
 * read from `navigation.specialAnnouncement` in the store, and a pick or a keystroke is written
 * back at once, so nothing here waits for a submit. The two choice screens go back after a pick;
 * the command screen opens the trigger choice by its route name and shows the trigger the store
 * holds.
 */
import { useNavigation } from '@react-navigation/native';

import { allReminderTriggers, autoDismissOptions } from '@/core/config/options';
import { navigateTo } from '@/core/routes/navigateTo';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { AppForm } from '@/ui/forms/AppForm';
import { AppFormField } from '@/ui/forms/AppFormField';
import { LabelLinkField } from '@/ui/forms/LabelLinkField';
import { useShowInfo } from '@/ui/forms/useShowInfo';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { ChoiceScreen } from '../parts/ChoiceScreen';

/**
 * The fallback stands outside the selector, so the selector itself never builds a new object. It
 * lets the screens destructure with defaults while no announcement is stored.
 */
const useWork = () => useAppSelector(({ navigation }) => navigation.specialAnnouncement) ?? {};
/**
 * Callers pass just the field they change.
 */
const write = (fields: Parameters<typeof navigationActions.setSpecialAnnouncement>[0]) =>
  dispatch(navigationActions.setSpecialAnnouncement(fields));

/**
 * An interval that is missing or unknown falls back to the first trigger, so `allReminderTriggers`
 * must not be empty. The marked row and the link text both come from here and therefore agree.
 */
const triggerOf = (stored: string | undefined) =>
  allReminderTriggers.find(({ interval }) => interval === stored) ?? allReminderTriggers[0]!;

export function AutoDismissScreen() {
  const navigation = useNavigation();
  const { selectedAutoDismissId = '' } = useWork();
  return (
    <ChoiceScreen
      headerTitle="Send an Announcement"
      title="Auto Dismiss"
      rows={autoDismissOptions}
      marked={[{ id: selectedAutoDismissId }]}
      onPress={({ id }) => {
        write({ selectedAutoDismissId: id });
        navigation.goBack();
      }}
    />
  );
}

/** What makes the TV box run the command. */
export function TakeActionScreen() {
  const navigation = useNavigation();
  const { actionTrigger } = useWork();
  return (
    <ChoiceScreen
      title="Take Actions"
      rows={allReminderTriggers}
      marked={[triggerOf(actionTrigger)]}
      onPress={({ interval }) => {
        // It is the interval that is stored, not an id, because `triggerOf` looks the trigger up
        // by its interval.
        write({ actionTrigger: interval });
        navigation.goBack();
      }}
    />
  );
}

/** A command for the resident's TV box, and when it runs. */
export function ActionScreen() {
  const navigation = useNavigation();
  const { showInfo } = useShowInfo();
  // The field shows the store's command and each keystroke goes back there. That is why the form's
  // `onSubmit` does nothing and “Done” merely goes back: the text is kept whichever way the screen
  // is left.
  const { actionCommand = '', actionTrigger } = useWork();
  return (
    <Screen dark headerTitle="Send and Announcement">
      <PageColumn width="form">
        <MirunText style={textStyles.section} role="heading">
          Automated Actions
        </MirunText>
        <MirunText style={textStyles.body}>
          Actions allow you to send any command to Mirun when a resident acknowledges a Notification. For instance, you
          can open up the Dining menu by entering the command “Dining” or tune to Channel 1-2 by entering “Channel 1-2”.
        </MirunText>
        <AppForm initialValues={{ actionCommand }} onSubmit={() => {}}>
          <AppFormField
            name="actionCommand"
            inputLabel="Command"
            placeholder="Enter command"
            val={actionCommand}
            onChangeText={(typed) => write({ actionCommand: typed })}
            showInputFieldInfo
            onInfoPress={() =>
              showInfo(
                'Send a command to Mirun to automatically take an action after the resident acknowledges the Notification. Sample Commands & Automated Actions include:\n\nChannel 1-2: Tune to Channel 1-2 USA Today: Takes them to the USA Today webpage (must first add in Favorites) Family: Shows directory of family members Dining: Open Dining Menu\n',
              )
            }
          />
        </AppForm>
        <LabelLinkField
          labelText="Take Action"
          linkText={triggerOf(actionTrigger).name}
          onPress={() => navigateTo('SPECIAL_ACCOUNCEMENT_TAKE_ACTION')}
        />
        <MirunButton title="Done" onPress={navigation.goBack} />
      </PageColumn>
    </Screen>
  );
}
