/*
 * Draws a heading and a body in a box laid over its parent, without state or a timer. Presses go
 * through it to what lies beneath, and the polite live region lets a screen reader finish speaking
 * first.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { colors } from '../theme/colors';
import { MirunText } from '../widgets/MirunText';

/**
 * Either text may be missing. With neither, the padded dark box would still show, so the owner
 * should render it only with something to say.
 */
type Props = { heading?: string; body?: string; style?: StyleProp<ViewStyle> };

/** A small dark notice over its parent; the owner shows and removes it. */
export const MirunToast = ({ heading, body, style }: Props) => (
  <View style={[styles.box, style]} role="status" aria-live="polite" pointerEvents="none">
    {heading ? (
      <MirunText type="medium" style={styles.heading}>
        {heading}
      </MirunText>
    ) : null}
    {body ? <MirunText style={styles.body}>{body}</MirunText> : null}
  </View>
);

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    bottom: 50,
    width: 300,
    alignSelf: 'center',
    alignItems: 'center',
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: 10,
    backgroundColor: colors.secondaryModal,
  },
  heading: { color: colors.white, fontSize: 16, lineHeight: 24, textAlign: 'center' },
  body: { color: colors.white, fontSize: 14, lineHeight: 20, textAlign: 'center' },
});
