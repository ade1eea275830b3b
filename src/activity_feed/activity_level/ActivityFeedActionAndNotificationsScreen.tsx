/*
 * Puts all the questions about long sitting on one page, for a first set-up as well as for one
 * room's settings. useLevelStep tells which of the two it is, and useActivityLevel holds the
 * texts, the choices and the TV message. The page draws each section from the texts and reports a
 * pick back under its category. Going on either saves through that hook or hands the entries to
 * the set-up data in the store and opens the next step.
 */
import { StyleSheet, View } from 'react-native';

import { USAGE_MODE } from '@/core/config/options';
import { useOpenRecord } from '@/core/residents/openRecord';
import { navigateTo } from '@/core/routes/navigateTo';
import { dispatch } from '@/core/store/access';
import { activityFeedActions } from '@/core/store/activityFeed';
import { fill } from '@/core/text/fill';
import { WizardStep } from '@/ui/frames/WizardStep';
import { usePopup } from '@/ui/popups/usePopup';
import { BulletLine } from '@/ui/text/BulletLine';
import { useOpenResidentName } from '@/ui/text/useOpenResidentName';
import { textStyles } from '@/ui/theme/textStyles';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunText } from '@/ui/widgets/MirunText';

import { ChoiceCard } from '../settings/ChoiceCard';
import type { LevelQuestion } from './level.logic';
import { TvMessage } from './TvMessage';
import { useActivityLevel } from './useActivityLevel';
import { useLevelStep } from './useLevelStep';

/** How long the resident may sit in front of the TV, and what happens then: of one room, or in its first set-up. */
export function ActivityFeedActionAndNotificationsScreen() {
  const { title, edit, place } = useLevelStep();
  const name = useOpenResidentName();
  const { openSuccessfullySavedPopup } = usePopup();
  const passive = useOpenRecord()?.usage_mode === USAGE_MODE.PASSIVE;
  const level = useActivityLevel(place, edit, passive);
  const { load, texts, choices, entries } = level;
  // Finds the words for the chosen time: the settings of all sections are laid into one list, the
  // sitting_time question is taken from it, and then the option with the chosen id. A choice of
  // '60' gives the desc of option '60'; while the texts load the result is undefined.
  const hours = Object.values(texts)
    .flatMap(({ settings = [] }) => settings)
    .find(({ category }) => category === 'sitting_time')
    ?.options?.find(({ id }) => id === choices.sitting_time)?.desc;
  // #selectedHours is replaced after fill has run, in its first occurrence, and becomes empty when
  // no time is known. The replacement is a function so that a $ in the words isn't read as a
  // replacement pattern.
  const filled = (text: string | undefined) =>
    fill(text, { RESIDENT_NAME: name }).replace('#selectedHours', () => hours ?? '');

  const goOn = () => {
    // The popup waits for a truthy result of save, so a failed save shows none.
    if (edit) return void level.save().then((saved) => saved && openSuccessfullySavedPopup());
    dispatch(activityFeedActions.updateFeedSetupData({ action_notification_setting: entries }));
    navigateTo('ACTIVITY_FEED_SETUP_DAILY_SUMMARY_SCREEN');
  };
  // The category is the key into choices, the React key and the name a pick is kept under, so two
  // questions must not share one. The TV message is locked as soon as its question is answered
  // 'never'.
  const ask = (question: LevelQuestion, disabled: boolean) => {
    const { category, type } = question;
    if (category === 'message' && passive) return null;
    return (
      <View key={category} style={styles.gap}>
        <ChoiceCard
          question={question}
          fill={filled}
          chosen={choices[category]}
          disabled={disabled}
          notifying={category === 'notification'}
          onChoose={({ id }) => level.choose(category, id)}
        />
        {type === 'form' ? (
          <TvMessage
            text={level.message}
            usual={level.usual}
            disabled={disabled || choices.message === 'never'}
            onChange={level.setMessage}
          />
        ) : null}
      </View>
    );
  };

  return (
    <WizardStep
      title={edit ? 'Activity Level Settings' : title}
      heading={edit ? undefined : 'Set up your Activity Level Event Actions and Notifications'}
      loading={level.saving}
      first={edit}
      unsaved={!edit || level.dirty}
      leadsBack={edit}
      next={{ title: edit ? 'Save Changes' : 'Next', disabled: edit && !level.dirty, onPress: goOn }}
    >
      {edit ? null : (
        <>
          <BulletLine
            text={`Start by defining a healthy length of time for ${name} to be sitting or lying down in front of the TV without getting up.`}
          />
          <BulletLine text="After the length of time is defined, select which actions you want to be triggered when this time has been reached." />
          <MirunText style={textStyles.body}>We’ve pre-selected options for you. Feel free to make changes.</MirunText>
        </>
      )}
      {load.data ? null : <LoadState load={load} failed="The settings can’t be loaded." />}
      {Object.entries(texts).map(([key, { id, main_heading, settings = [], no_indication_text, bottom_text }]) => {
        // With a time of '0' there is no moment to act on, so the 'actions' section is faded and
        // disabled. Its choices aren't cleared: another time brings them back as they were. Ids
        // are strings, hence '0' and not 0.
        const pointless = id === 'actions' && choices.sitting_time === '0';
        return (
          <View key={key} style={[styles.gap, pointless ? styles.faded : null]}>
            <MirunText style={textStyles.section}>{main_heading}</MirunText>
            {settings.map((question) => ask(question, pointless))}
            {[no_indication_text, bottom_text].map((text, index) =>
              text ? (
                <MirunText key={index} style={textStyles.body}>
                  {filled(text)}
                </MirunText>
              ) : null,
            )}
          </View>
        );
      })}
    </WizardStep>
  );
}

const styles = StyleSheet.create({ gap: { gap: 12 }, faded: { opacity: 0.5 } });
