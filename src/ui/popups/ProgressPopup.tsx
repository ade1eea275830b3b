import { ActivityIndicator, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { MirunTextV2 } from '../text/MirunTextV2';
import { appImages } from '../theme/appImages';
import { colors } from '../theme/colors';
import { overlayShadow } from '../theme/overlayShadow';
import { MirunImage } from '../widgets/MirunImage';

type Props = {
  visible?: boolean;
  bodyTxt?: string;
  type?: 'success' | 'loading' | (string & {});
  containerStyle?: StyleProp<ViewStyle>;
};

/** A card that floats over a screen's content and says what was done or is under way. */
export function ProgressPopup({ visible, bodyTxt, type, containerStyle }: Props) {
  if (!visible) return null;
  return (
    <View
      role="status"
      aria-live="polite"
      style={[styles.card, { borderColor: type === 'success' ? colors.teal_5 : colors.warm_white_6 }, containerStyle]}
    >
      <MirunTextV2 style={styles.text}>{bodyTxt}</MirunTextV2>
      {type === 'success' ? <MirunImage source={appImages.check_box_circle} style={styles.mark} /> : null}
      {type === 'loading' ? (
        <ActivityIndicator size="small" color={colors.gray_1} accessibilityLabel="Loading" />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    bottom: '50%',
    alignSelf: 'center',
    width: '100%',
    maxWidth: 343,
    minHeight: 56,
    zIndex: 10,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 16,
    borderWidth: 1,
    backgroundColor: colors.white,
    ...overlayShadow,
  },
  text: { flex: 1, fontSize: 14, lineHeight: 20, color: colors.gray_1 },
  mark: { width: 32, height: 32 },
});
