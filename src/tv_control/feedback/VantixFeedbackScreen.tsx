import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { clientApi } from '@/core/api/clientApi';
import { tellNotSent } from '@/core/dialogs/tell';
import { toggled } from '@/core/forms/lists';
import { openRecordSelector } from '@/core/residents/openRecord';
import { useBusy } from '@/core/routes/useBusy';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { useServerTexts } from '@/core/session/serverTexts';
import { dispatch, getState } from '@/core/store/access';
import { navigationActions } from '@/core/store/navigation';
import { fill } from '@/core/text/fill';
import { MirunTextbox } from '@/ui/fields/MirunTextbox';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { MirunTextV2 } from '@/ui/text/MirunTextV2';
import { useOpenResidentName } from '@/ui/text/useOpenResidentName';
import { textStyles } from '@/ui/theme/textStyles';
import { ChoiceChip } from '@/ui/widgets/ChoiceChip';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

interface Texts {
  title?: string;
  sub_head?: string;
  sub_head_bold?: string;
  reasons?: { name: string }[];
}

/** What was wrong with the live view of a TV, or what could be better. */
export function VantixFeedbackScreen() {
  const showReasons = useRouteParams('VANTIX_FEEDBACK_SCREEN').showReasons === true;
  const name = useOpenResidentName();
  const { texts } = useServerTexts<Texts>('vantix_feedback_screen');
  const [reasons, setReasons] = useState<readonly string[]>([]);
  const [comment, setComment] = useState('');
  const { busy, cover, close } = useBusy();

  const toggle = (reason: string) => setReasons((before) => toggled(before, reason));
  const submit = async () => {
    const resident_id = openRecordSelector(getState())?.id;
    const feedback = { resident_id, feature_name: 'vantix', reasons, comment };
    const answer = await cover(clientApi.submitFeedbackWithoutRating(feedback));
    if (!answer.ok)
      return tellNotSent(answer, 'Your feedback was not sent. Please check your internet connection and try again.');
    dispatch(navigationActions.updateShowVantixFeedback({ success: true }));
    close();
  };
  return (
    <Screen dark loading={busy} headerTitle="Vantix Feedback" goBack>
      <PageColumn width="form">
        <MirunText role="heading" style={textStyles.section}>
          {showReasons ? texts?.title : 'Please let us know how we can improve Vantix. '}
        </MirunText>
        {showReasons ? (
          <>
            <MirunTextV2 style={textStyles.body} toBold={texts?.sub_head_bold ? [texts.sub_head_bold] : []}>
              {texts?.sub_head}
            </MirunTextV2>
            <View style={styles.chips}>
              {texts?.reasons?.map((reason) => {
                const text = fill(reason.name, { RESIDENT_NAME: name });
                return (
                  <ChoiceChip
                    key={text}
                    text={text}
                    role="checkbox"
                    chosen={reasons.includes(text)}
                    onPress={() => toggle(text)}
                  />
                );
              })}
            </View>
            <MirunText style={textStyles.body}>
              We’d love any additional details. Your feedback helps us improve VelmoraTV.
            </MirunText>
          </>
        ) : null}
        <MirunTextbox
          val={comment}
          placeholder="Enter details here..."
          multiline
          numberOfLines={7}
          onChangeText={setComment}
          maxWidth="100%"
          containerStyle={styles.comment}
        />
        <MirunButton
          title="Submit feedback"
          disabled={showReasons ? reasons.length === 0 : comment === ''}
          onPress={() => void submit()}
          style={styles.button}
        />
        <MirunButton title="Don’t leave feedback" kind="quiet" onPress={close} style={styles.button} />
      </PageColumn>
    </Screen>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  comment: { marginHorizontal: 0, marginVertical: 0, maxWidth: undefined },
  button: { width: '100%' },
});
