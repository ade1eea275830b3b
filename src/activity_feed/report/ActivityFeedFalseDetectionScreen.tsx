/*
 * Collects what was wrong with one event and sends it to the service. The event and its photo come
 * from the store, where they must be set before this screen opens; the wording and the possible
 * reasons come from the server. Ticks, reasons and comment are local state and are lost when the
 * screen closes. A successful report marks the feed for reading again, thanks the user and closes;
 * a failed one leaves everything as entered for another try.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { clientApi } from '@/core/api/clientApi';
import { ask } from '@/core/dialogs/ask';
import { tellFailure } from '@/core/dialogs/tell';
import { toggled } from '@/core/forms/lists';
import { useClose } from '@/core/routes/useClose';
import { useServerTexts } from '@/core/session/serverTexts';
import { dispatch } from '@/core/store/access';
import { activityFeedActions } from '@/core/store/activityFeed';
import { useAppSelector } from '@/core/store/appStore';
import { MirunTextbox } from '@/ui/fields/MirunTextbox';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { CheckBoxItem } from '@/ui/lists/CheckBoxItem';
import { appImages } from '@/ui/theme/appImages';
import { textStyles } from '@/ui/theme/textStyles';
import { ChoiceChip } from '@/ui/widgets/ChoiceChip';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';

import { EventMapping } from '../shared/EventMapping';
import { pictureSize } from '../shared/pictures/pictureSize';

/**
 * Each text is optional, because the screen renders with an empty object when the server has given
 * none; parts that need a text must cope without it.
 */
interface Texts {
  desc?: string;
  title?: string;
  info?: string;
  agree_to_share?: string;
  /** For events with no person, one, and more. */
  reasons?: { [Group in 0 | 1 | 2]?: string[] };
}

const MAX_WIDTH = 832;

/** Tells the service that it took something for a person, or missed one. */
export function ActivityFeedFalseDetectionScreen() {
  const navigation = useNavigation();
  const close = useClose();
  const { texts = {}, loading } = useServerTexts<Texts>('report_false_detection');
  // The store holds a list, of which only the first event is reported. With an empty list `event`
  // is undefined, so no reasons are offered and `send` does nothing.
  const [event] = useAppSelector(({ activityFeed }) => activityFeed.feedItem);
  const photo = useAppSelector(({ activityFeed }) => activityFeed.media);
  const layout = useAppSelector((state) => state.layout);
  // Only unlocks the submit button; the request itself doesn't carry it.
  const [agreed, setAgreed] = useState(false);
  // Holds the wording of the reasons, not their positions, so the service receives the very texts
  // that the chips show.
  const [chosen, setChosen] = useState<readonly string[]>([]);
  const [comment, setComment] = useState('');
  const [sending, setSending] = useState(false);

  const count = event?.count;
  // Counts above two share the last group: 0 and 1 pick their own lists, while 2 and 5 both pick
  // list 2. An unknown count, or a group the server left out, gives no chips, and the submit
  // button then stays disabled because it needs at least one reason.
  const reasons = count === undefined ? [] : (texts.reasons?.[Math.min(count, 2) as 0 | 1 | 2] ?? []);
  const toggle = (reason: string) => setChosen(toggled(chosen, reason));

  const send = async () => {
    if (!event) return;
    // Puts the screen into its loading state while the request is under way.
    setSending(true);
    const answer = await clientApi.reportActivityFeedFalseDetection({
      id: event.id,
      reasons: [...chosen],
      comment,
    });
    // Set back before either dialog is shown, so the screen is no longer loading behind it.
    setSending(false);
    // Returns without closing or clearing anything, so the same report can be submitted again.
    if (!answer.ok)
      return tellFailure(answer, 'Please try again later', 'Failed', {
        type: undefined,
        submitTxt: undefined,
        cancelTxt: 'Ok',
      });
    // Done before the thanks are shown, so the feed learns of the report however that dialog is
    // left. `useHour` hands this flag to `useFeed`.
    dispatch(activityFeedActions.setRefetchData(true));
    const seen = await ask({
      version: 2,
      image: appImages.blue_filled_check,
      heading: 'Thank you for letting us know about this false detection!',
      body: ['Your feedback will help us improve the accuracy of the Activity Feed.'],
      submitTxt: 'Continue',
    });
    // Closes only if the dialog was confirmed; otherwise the screen stays open.
    if (seen) close();
  };

  return (
    <Screen headerTitle="Report False Detection" loading={loading || sending}>
      <PageColumn>
        <MirunText style={textStyles.body}>{texts.desc}</MirunText>
        <MirunText style={textStyles.strong}>{texts.title}</MirunText>
        {event ? <EventMapping item={event} compact /> : null}
        {photo ? (
          <MirunImage
            source={{ uri: photo }}
            style={[pictureSize(layout, MAX_WIDTH), styles.photo]}
            accessibilityLabel="Photo of the event"
          />
        ) : null}
        <MirunText style={textStyles.body}>{texts.info}</MirunText>
        {texts.agree_to_share ? (
          <CheckBoxItem
            id="agree_to_share"
            name={texts.agree_to_share}
            selected={agreed}
            onValueChange={(_, ticked) => setAgreed(ticked)}
          />
        ) : null}
        <MirunText style={textStyles.body}>
          Please tell us what’s wrong with the event.
          {count === 0 ? null : <MirunText type="semibold"> Select all that apply.</MirunText>}
        </MirunText>
        <View style={styles.chips}>
          {reasons.map((reason) => (
            <ChoiceChip
              key={reason}
              text={reason}
              role="checkbox"
              chosen={chosen.includes(reason)}
              onPress={() => toggle(reason)}
            />
          ))}
        </View>
        <MirunText style={textStyles.label}>Additional Comments</MirunText>
        <MirunTextbox
          value={comment}
          onChangeText={setComment}
          multiline
          numberOfLines={5}
          accessibilityLabel="Additional Comments"
          containerStyle={styles.comment}
          placeholder="Please share any additional details about the event."
        />
        <MirunButton
          title="Submit False Detection Report"
          disabled={!agreed || !chosen.length}
          onPress={() => void send()}
        />
        <MirunButton title="Cancel" kind="quiet" onPress={navigation.goBack} />
      </PageColumn>
    </Screen>
  );
}

const styles = StyleSheet.create({
  photo: { maxWidth: '100%', alignSelf: 'center' },
  comment: { marginHorizontal: 0 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
});
