import {
  StyleSheet,
  View,
  type ColorValue,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { colors, paletteColor } from '../theme/colors';
import { MirunBadge } from './MirunBadge';
import { MirunImage } from './MirunImage';
import { MirunText } from './MirunText';
import { MirunPressable } from './pressables';
import { useSizeClass } from './useSizeClass';

type Props = {
  icon: ImageSourcePropType;
  text?: string;
  onPress?: () => void;
  onLongPress?: () => void;
  tintColor?: ColorValue;
  /** On the card's corner, and on the picture's. */
  badge?: string | number;
  iconBadge?: string | number;
  badgeSize?: number;
  badgeStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ImageStyle>;
  textStyle?: StyleProp<TextStyle>;
  testID?: string;
  /** What a screen reader says where there is no text. */
  accessibilityLabel?: string;
};

/** A square button with a picture over its words. */
export function ButtonCard(props: Props) {
  const { icon, text, onPress, onLongPress, tintColor, badge, iconBadge, badgeSize, testID = '' } = props;
  const phone = useSizeClass() === 'xs';
  const corner = (value: string | number | undefined) =>
    value ? <MirunBadge text={String(value)} size={badgeSize} style={[styles.badge, props.badgeStyle]} /> : null;
  return (
    <View style={[styles.card, phone ? styles.phone : null, props.style]}>
      <MirunPressable
        testID={testID}
        onPress={onPress && (() => onPress())}
        onLongPress={onLongPress && (() => onLongPress())}
        accessibilityLabel={props.accessibilityLabel ?? text}
        style={styles.press}
      >
        <View>
          <MirunImage
            source={icon}
            tintColor={typeof tintColor === 'string' ? (paletteColor(tintColor) ?? tintColor) : tintColor}
            testID={`btnBtnCrdImg_${testID}`}
            style={[styles.picture, props.iconStyle]}
          />
          {corner(iconBadge)}
        </View>
        {text ? (
          <MirunText
            testID={`btnBtnCrdTxt_${text}`}
            style={[styles.text, phone ? styles.phoneText : null, props.textStyle]}
          >
            {text}
          </MirunText>
        ) : null}
      </MirunPressable>
      {corner(badge)}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '18%',
    height: 180,
    borderRadius: 15,
    borderWidth: 1,
    borderColor: colors.cardColor,
    backgroundColor: colors.babyblue,
  },
  phone: { width: 140, height: 120, borderRadius: 8 },
  press: { flex: 1, alignItems: 'center', justifyContent: 'space-evenly' },
  picture: { width: 80, height: 80 },
  text: { color: colors.white, fontSize: 22, lineHeight: 28, textAlign: 'center' },
  phoneText: { fontSize: 16, lineHeight: 24 },
  badge: { position: 'absolute', top: -13, left: -13 },
});
