import { StyleSheet, View, type ImageStyle, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { colors } from '../theme/colors';
import { MirunImage } from './MirunImage';
import { MirunText } from './MirunText';
import { testId } from './testId';

const grounds = [colors.winter_green_5, colors.water_4, colors.ochre_3, colors.warm_black_10];

/** The same person has the same colour everywhere. */
const groundOf = (key: string) =>
  grounds[[...key].reduce((sum, character) => sum + (character.codePointAt(0) ?? 0), 0) % grounds.length];

type Props = {
  /** Chooses the colour behind an initial; without it the name does. */
  id?: string | number;
  url?: string | null;
  name?: string | null;
  hideName?: boolean;
  style?: StyleProp<ViewStyle>;
  imgStyle?: StyleProp<ImageStyle>;
  textStyle?: StyleProp<TextStyle>;
  testID?: string;
};

/** A person's tile: the photo or the initial, and the name under it. */
export function ProfileImage({ id, url, name: given, hideName, style, imgStyle, textStyle, testID }: Props) {
  const name = given ?? '';
  const textId = testId(testID && `${testID}_txtName`, 'txtProfilePic', name);
  return (
    <View
      style={[styles.tile, { backgroundColor: url ? colors.gray_3 : groundOf(String(id ?? name)) }, style]}
      role="img"
      accessibilityLabel={name || undefined}
    >
      {url ? (
        <MirunImage
          source={{ uri: url }}
          fills
          testID={testId(testID && `${testID}Img`, 'imgProfilePic')}
          style={[styles.photo, imgStyle]}
        />
      ) : (
        <MirunText
          type="semibold"
          allowFontScaling={false}
          testID={textId}
          style={[hideName ? styles.largeInitial : styles.initial, textStyle]}
        >
          {([...name][0] ?? 'A').toUpperCase()}
        </MirunText>
      )}
      {name && !hideName ? (
        <MirunText type="medium" allowFontScaling={false} testID={textId} style={styles.name}>
          {[...name].slice(0, 15).join('')}
        </MirunText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  tile: {
    width: 170,
    height: 170,
    borderRadius: 6,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  photo: { width: 90, height: 90, borderRadius: 6, marginBottom: 10 },
  initial: { fontSize: 72, lineHeight: 86, color: colors.white, textAlign: 'center' },
  largeInitial: { fontSize: 100, lineHeight: 120, color: colors.white, textAlign: 'center' },
  name: { fontSize: 18, lineHeight: 26, color: colors.white, textAlign: 'center' },
});
