import {
  StyleSheet,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { appImages } from '../theme/appImages';
import { colors } from '../theme/colors';
import { overlayShadow } from '../theme/overlayShadow';
import { MirunHeading } from '../widgets/MirunHeading';
import { MirunImage } from '../widgets/MirunImage';
import { useShownFor } from './useShownFor';

type Props = {
  heading?: string;
  image?: ImageSourcePropType;
  duration?: number;
  extraData?: unknown;
  id?: string;
  style?: StyleProp<ViewStyle>;
  headingTextStyle?: StyleProp<TextStyle>;
};

/** One line with a picture that goes away by itself. */
export function MirunStatusPopup({
  heading,
  image = appImages.check_box_circle,
  duration,
  extraData,
  style,
  headingTextStyle,
}: Props) {
  const shown = useShownFor(duration, extraData);
  if (!shown) return null;
  return (
    <View style={[styles.box, style]} role="status" aria-live="polite">
      {heading ? (
        <>
          <MirunHeading type="regular" style={[styles.heading, headingTextStyle]}>
            {heading}
          </MirunHeading>
          <MirunImage source={image} style={styles.image} />
        </>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    width: 250,
    minHeight: 68,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 16,
    borderWidth: 2,
    borderColor: colors.teal,
    backgroundColor: colors.light_ochre_9,
    ...overlayShadow,
  },
  heading: { flex: 1, fontSize: 14, lineHeight: 16, color: colors.warm_black_1, textAlign: 'left' },
  image: { width: 32, height: 32 },
});
