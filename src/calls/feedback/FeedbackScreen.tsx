import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useRouteParams } from '@/core/routes/useRouteParams';
import { ErrorText } from '@/ui/fields/ErrorText';
import { MirunTextbox } from '@/ui/fields/MirunTextbox';
import { Stars } from '@/ui/fields/Stars';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunHeading } from '@/ui/widgets/MirunHeading';
import { MirunText } from '@/ui/widgets/MirunText';

import { problemWith, ratings } from './feedback.logic';
import { sendFeedback } from './sendFeedback';

/** Asks how a call was. */
export function FeedbackScreen() {
  const { chatMsgId = '', switchId = '' } = useRouteParams('FEEDBACK_SCREEN');
  const navigation = useNavigation();
  const [rating, setRating] = useState(0);
  const [comment, setComment] = useState('');
  const [error, setError] = useState('');

  const submit = () => {
    const problem = problemWith(rating, comment);
    setError(problem);
    if (problem) return;
    navigation.goBack();
    void sendFeedback({ chatMsgId, switchId, rating, comment });
  };
  const rate = (stars: number) => {
    setRating(stars);
    setError('');
  };

  return (
    <Screen hideHeader dark>
      <View style={styles.page}>
        <MirunHeading style={styles.centred}>How was your call?</MirunHeading>
        <Stars rating={rating} onRate={rate} meanings={ratings.slice(1)} color="yellow_6" />
        <MirunText style={[textStyles.card, styles.meaning]}>{ratings[rating]}</MirunText>
        <MirunTextbox
          placeholder="Type extra comments here..."
          multiline
          numberOfLines={10}
          onChange={setComment}
          accessibilityLabel="Comments"
          containerStyle={styles.comment}
        />
        <ErrorText text={error} />
        <View style={styles.buttons}>
          <MirunButton title="Submit" style={styles.button} onPress={submit} />
          <MirunButton title="Cancel" kind="danger" style={styles.button} onPress={() => navigation.goBack()} />
        </View>
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: {
    width: '100%',
    maxWidth: 500,
    alignSelf: 'center',
    gap: 16,
    paddingHorizontal: 16,
    paddingTop: 48,
    paddingBottom: 24,
  },
  centred: { textAlign: 'center' },
  // Its line is kept free, so that the first star moves nothing.
  meaning: { textAlign: 'center', minHeight: 26 },
  comment: { marginHorizontal: 0, marginVertical: 0 },
  buttons: { gap: 12, marginTop: 8 },
  button: { width: '100%' },
});
