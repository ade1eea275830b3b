/*
 * Shows a small dialog with two thumbs and a link for written feedback. It only remembers which
 * thumb was chosen, to colour the pictures and change the text. What an answer leads to, and when
 * the dialog closes, is up to the parent through the callbacks and `isVisible`. The choice lives
 * in the inner `Question`, which is mounted only while visible, so each opening starts afresh.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { MirunModal } from '@/ui/frames/MirunModal';
import { appImages } from '@/ui/theme/appImages';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

/**
 * No callback hides the dialog by itself: it stays until the parent sets `isVisible` to false.
 */
interface Props {
  isVisible: boolean;
  onThumbsup: () => void;
  onThumbsdown: () => void;
  onFeedback: () => void;
  onClose: () => void;
}

/** Asks how the live view of a TV was. */
export const ThumbsFeedbackDialog = ({ isVisible, ...answers }: Props) =>
  isVisible ? <Question {...answers} /> : null;

/**
 * Kept apart from the exported component so that hiding unmounts it and drops `choice`. Moving the
 * state up would bring back the old answer at the next opening.
 */
function Question({ onThumbsup, onThumbsdown, onFeedback, onClose }: Omit<Props, 'isVisible'>) {
  // On the smallest windows the dialog sits at the bottom, otherwise where `MirunModal` puts it.
  const phone = useSizeClass() === 'xs';
  const [choice, setChoice] = useState<'up' | 'down'>();
  // Also used as the dialog's accessibility label. Only a thumb up gives thanks here; after a
  // thumb down the question stays.
  const text = choice === 'up' ? 'Thanks for your feedback!' : 'How was your Vantix session?';
  return (
    <MirunModal
      isVisible
      backdropOpacity={0}
      onBackdropPress={onClose}
      closeIcon
      accessibilityLabel={text}
      modalContainerStyle={phone ? styles.low : null}
      containerStyle={styles.box}
    >
      <MirunText style={[textStyles.message, styles.text]}>{text}</MirunText>
      <View style={styles.thumbs}>
        <MirunPressable
          accessibilityLabel="Good"
          aria-pressed={choice === 'up'}
          style={[styles.thumb, choice === 'down' ? styles.grey : null]}
          onPress={() => {
            // Turns the thumb black and fades the other one to half opacity, which shows the
            // choice while the parent deals with it.
            setChoice('up');
            onThumbsup();
          }}
        >
          <MirunImage
            source={choice === 'up' ? appImages.thumbs_up_black : appImages.thumbs_up}
            style={styles.picture}
          />
        </MirunPressable>
        <MirunPressable
          accessibilityLabel="Not good"
          aria-pressed={choice === 'down'}
          disabled={choice !== undefined}
          style={[styles.thumb, choice === 'up' ? styles.grey : null]}
          onPress={() => {
            // Any choice also disables the "Leave Feedback" link, so the parent's `onFeedback`
            // can't follow on top of the step that `onThumbsdown` starts.
            setChoice('down');
            onThumbsdown();
          }}
        >
          <MirunImage
            source={choice === 'down' ? appImages.thumbs_down_black : appImages.thumbs_down}
            style={styles.picture}
          />
        </MirunPressable>
      </View>
      <MirunButton title="Leave Feedback" kind="link" disabled={choice !== undefined} onPress={onFeedback} />
    </MirunModal>
  );
}

/**
 * The touch area of 44 is a little larger than the picture of 40.
 */
const styles = StyleSheet.create({
  low: { justifyContent: 'flex-end', paddingBottom: 24 },
  box: { width: 311, gap: 16 },
  text: { textAlign: 'center' },
  thumbs: { flexDirection: 'row', justifyContent: 'center', gap: 32 },
  thumb: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 40, height: 40 },
  grey: { opacity: 0.5 },
});
