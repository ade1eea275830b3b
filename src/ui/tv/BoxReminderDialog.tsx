/*
 * Draws a preview of a reminder card, either at plain size or shrunk onto a picture of a TV.
 * `withBgImg` drives the scale through `size`, and `text` and `key` build on that to style the
 * words and the remote's keys. The type 'dailyCheckin' changes the layout, and a flag of the open
 * resident picks the key pictures. Missing words are replaced by sample texts, so a half-filled
 * form still gives a complete card.
 */
import {
  StyleSheet,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { useAppSelector } from '@/core/store/appStore';

import { appImages } from '../theme/appImages';
import { colors } from '../theme/colors';
import { MirunImage } from '../widgets/MirunImage';
import { MirunText } from '../widgets/MirunText';

type Props = {
  heading?: string;
  description?: string;
  type?: string;
  /** Asks yes or no, in place of one key. */
  withAction?: boolean;
  /**
   * Used only without `withAction`; with it the keys read 'No' and 'Yes'.
   */
  dismissText?: string;
  timedAction?: boolean;
  showTime?: boolean;
  /**
   * Without a time, or with an empty one, the card shows a sample time and 'Now' beside it.
   */
  time?: string;
  /** Small, on the picture of a TV. */
  withBgImg?: boolean;
  imageBgStyle?: StyleProp<ViewStyle>;
};

/** The card as the TV will show it. Nothing on it can be pressed. */
export function BoxReminderDialog(props: Props) {
  const {
    heading,
    description,
    type,
    withAction,
    dismissText = 'Dismiss',
    timedAction,
    showTime,
    time,
    withBgImg = false,
  } = props;
  // With no resident open this is false, and the standard TV keys are shown.
  const isZorvek = useAppSelector(({ navigation }) => navigation.resident?.isZorvek ?? false);
  // A check-in swaps the emphasis: a small grey heading over a large semibold description. It also
  // has a blank line where other cards have the clock. Its two text sizes are fixed, on the
  // picture as well.
  const isCheckIn = type === 'dailyCheckin';
  // Picks one of two sizes: the heading calls `size(14, 24)`, so it is 14 on the picture and 24
  // without it.
  const size = (onPicture: number, plain: number) => (withBgImg ? onPicture : plain);
  // The line height is 1.4 times the font size, rounded up to a whole number: 8 gives 12 and 14
  // gives 20.
  const text = (fontSize: number, color: string): TextStyle => ({
    fontSize,
    lineHeight: Math.ceil(fontSize * 1.4),
    color,
    textAlign: 'center',
  });
  // One key of the remote with its label below; the picture and the label shrink together.
  const key = (label: string, picture: ImageSourcePropType) => (
    <View style={styles.key}>
      <MirunImage source={picture} style={{ width: size(18, 32), height: size(18, 32) }} />
      <MirunText style={text(size(7, 12), colors.white)}>{label}</MirunText>
    </View>
  );
  const plus = isZorvek ? appImages.zorvek_plus : appImages.tv_plus;
  const minus = isZorvek ? appImages.zorvek_cross : appImages.tv_minus;

  // The picture is laid under the card by being drawn first and filling the scene absolutely, so
  // the card alone sets the scene's size. To a screen reader the whole is one image with one
  // label.
  return (
    <View
      style={[withBgImg ? styles.scene : null, props.imageBgStyle]}
      pointerEvents="none"
      role="img"
      accessibilityLabel="How the TV shows it"
    >
      {withBgImg ? (
        <View style={[StyleSheet.absoluteFill, styles.tv]}>
          <MirunImage source={appImages.box_reminder_bg} style={styles.picture} />
        </View>
      ) : null}
      <View style={[styles.card, { borderRadius: size(5, 9), padding: size(7, 12) }]}>
        {timedAction ? <MirunText style={[text(14, colors.white), styles.right]}>15 seconds...</MirunText> : null}
        {showTime ? (
          <View style={styles.times}>
            <MirunText style={text(size(8, 14), colors.white)}>{time || '8:00 PM Today'}</MirunText>
            {time ? null : <MirunText style={text(size(8, 14), colors.white)}>Now</MirunText>}
          </View>
        ) : null}
        {isCheckIn ? (
          <MirunText style={text(size(8, 14), colors.white)}> </MirunText>
        ) : (
          <MirunImage source={appImages.time_fill} style={{ width: size(22, 38), height: size(22, 38) }} />
        )}
        <MirunText style={isCheckIn ? text(12, colors.gray_8) : text(size(14, 24), colors.white)}>
          {heading || 'Enter a headline.'}
        </MirunText>
        <MirunText
          type={isCheckIn ? 'semibold' : 'regular'}
          style={isCheckIn ? text(20, colors.white) : text(size(8, 14), colors.gray_8)}
        >
          {description || 'Enter additional details to appear beneath the title.'}
        </MirunText>
        <View style={styles.keys}>
          {withAction ? key('No', minus) : null}
          {key(withAction ? 'Yes' : dismissText, plus)}
        </View>
      </View>
    </View>
  );
}

/**
 * The padding of `scene` is the part of the TV picture that stays visible around the card, and
 * what reaches beyond it is cut off.
 */
const styles = StyleSheet.create({
  scene: { paddingVertical: 24, paddingHorizontal: 65, overflow: 'hidden' },
  tv: { alignItems: 'center', justifyContent: 'center' },
  picture: { width: '100%', height: '100%' },
  card: { alignItems: 'center', gap: 4, backgroundColor: colors.gray_1 },
  right: { alignSelf: 'flex-end' },
  times: { flexDirection: 'row', justifyContent: 'space-between', alignSelf: 'stretch' },
  keys: { flexDirection: 'row', gap: 38, marginTop: 8 },
  key: { alignItems: 'center' },
});
