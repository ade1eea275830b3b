import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { colors } from '../theme/colors';
import { MirunText } from './MirunText';
import { testId } from './testId';

type Props = {
  count?: number;
  text?: string;
  size?: number;
  isNew?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** A count in a circle, or with `isNew` the "NEW" pill. Without anything to show it keeps its place unseen. */
export function MirunBadge({ count = 0, text, size = 24, isNew = false, testID, style, textStyle }: Props) {
  const empty = !text && !(count > 0);
  const box = isNew ? styles.pill : [styles.circle, { height: size, minWidth: size, borderRadius: size / 2 }];
  return (
    <View style={[styles.box, box, { opacity: empty ? 0 : 1 }, style]} aria-hidden={empty}>
      <MirunText
        type="medium"
        testID={testId(testID && `badge_${testID}`, 'txtBadgeTxt')}
        style={[isNew ? styles.pillText : styles.text, textStyle]}
      >
        {text || count}
      </MirunText>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  // Three digits widen the circle instead of spilling over it.
  circle: { backgroundColor: colors.magenta_5, borderWidth: 1, borderColor: colors.white, paddingHorizontal: 3 },
  text: { color: colors.white, fontSize: 12, lineHeight: 16 },
  pill: { width: 43, height: 20, borderRadius: 16, backgroundColor: colors.remote_2 },
  pillText: { color: colors.white, fontSize: 14, lineHeight: 16 },
});
