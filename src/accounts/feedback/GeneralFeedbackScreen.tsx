/*
 * Renders the feedback form and the two dialogs that can follow it, while `useGeneralFeedback`
 * holds the values, the loading state and the sending. The fields open in order: a rating unlocks
 * the topic list, and `ready` unlocks the comments and the submit button. After a successful
 * submission `thanks` picks the dialog, and both dialogs hand back to `finish`, which leaves the
 * screen.
 */
import { useRef } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';

import { ThanksForFeedbackDialog } from '@/daily_checkin/shared/ThanksForFeedbackDialog';
import { MirunDropdown } from '@/ui/fields/MirunDropdown';
import { MirunTextbox } from '@/ui/fields/MirunTextbox';
import { Stars } from '@/ui/fields/Stars';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { openSupport } from '@/ui/tv/ContactSupport';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { DealerFeedbackDialog } from './DealerFeedbackDialog';
import { useGeneralFeedback } from './useGeneralFeedback';

/**
 * Both dialogs are rendered beside `Screen` at all times and differ only in `isVisible`. Since
 * `thanks` holds a single value or undefined, they can't both be visible at once.
 */
export function GeneralFeedbackScreen() {
  const feedback = useGeneralFeedback();
  // `hasTopics` is already true while the topics load, so the list keeps its place and `ready`
  // stays false. If none arrive, the list disappears and a rating alone is enough to go on.
  const { topics, texts, rating, featureName, ready, hasTopics } = feedback;
  // Lets the topic list move the focus into the text box, which is a sibling and not a child of
  // it.
  const comments = useRef<TextInput>(null);
  return (
    <>
      <Screen dark loading={feedback.loading} headerTitle="Feedback">
        <PageColumn>
          <MirunText style={textStyles.section} role="heading">
            {texts?.feedback_dialog?.title}
          </MirunText>
          <View>
            <Stars rating={rating} onRate={feedback.setRating} />
            <View style={styles.ends}>
              <MirunText style={textStyles.small}>Bad</MirunText>
              <MirunText style={textStyles.small}>Great</MirunText>
            </View>
          </View>
          {hasTopics ? (
            <>
              <MirunText style={textStyles.section} role="heading">
                {texts?.feedback_dialog?.question}
              </MirunText>
              <MirunDropdown
                data={topics}
                labelField="value"
                valueField="id"
                value={featureName}
                selectedFeature={featureName}
                placeholder="Make a selection"
                accessibilityLabel={texts?.feedback_dialog?.question}
                disable={!rating}
                onChange={({ id }) => {
                  // Must be stored before the focus moves: the text box is disabled until `ready`,
                  // and `ready` needs a topic when there are any. The 250 ms also leave time for
                  // the render that enables the box.
                  feedback.setFeatureName(id);
                  // People go on to write once the list has closed.
                  setTimeout(() => comments.current?.focus(), 250);
                }}
              />
            </>
          ) : null}
          <MirunTextbox
            textInputRef={comments}
            value={feedback.comments}
            placeholder="Your comments..."
            multiline
            numberOfLines={5}
            disabled={!ready}
            onChangeText={feedback.setComments}
            maxWidth="100%"
            containerStyle={[styles.comments, ready ? styles.ready : null]}
          />
          <MirunButton title="Submit feedback" disabled={!ready} onPress={feedback.onSubmitHandle} />
          <MirunText style={textStyles.body}>
            {"Please don't use this form for technical issues. If you're having technical issues, please "}
            <MirunText role="link" style={textStyles.link} onPress={openSupport}>
              Contact Support
            </MirunText>
          </MirunText>
        </PageColumn>
      </Screen>
      <ThanksForFeedbackDialog
        isVisible={feedback.thanks === 'thanks'}
        content={texts?.thanks_dialog}
        continueHandler={feedback.finish}
      />
      <DealerFeedbackDialog
        isVisible={feedback.thanks === 'dealer'}
        dealer={feedback.dealer}
        closeHandler={feedback.finish}
      />
    </>
  );
}

/**
 * `ready` comes after `comments` in the style array, so its teal border replaces the ochre one as
 * soon as the text box can be used.
 */
const styles = StyleSheet.create({
  ends: { flexDirection: 'row', justifyContent: 'space-between', width: 264, alignSelf: 'center' },
  comments: { marginHorizontal: 0, marginVertical: 0, maxWidth: undefined, borderColor: colors.light_ochre_5 },
  ready: { borderColor: colors.teal },
});
