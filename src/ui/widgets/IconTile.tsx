import { StyleSheet, View, type ImageSourcePropType, type StyleProp, type ViewStyle } from 'react-native';

import { colors } from '../theme/colors';
import { MirunImage } from './MirunImage';

const looks = {
  /** People, calls, photos, favourites. */
  people: { backgroundColor: colors.teal_8, color: colors.winter_green_3 },
  /** Care, reminders, apartments. */
  care: { backgroundColor: colors.ochre_9, color: colors.ochre_3 },
  /** Rooms, contacts, settings. */
  place: { backgroundColor: colors.light_ochre_7, color: colors.gray_2 },
  alert: { backgroundColor: colors.magenta_9, color: colors.remote_3 },
};

export type TileKind = keyof typeof looks;

type Props = {
  source: ImageSourcePropType;
  kind?: TileKind;
  size?: 32 | 40;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** The coloured square left of a row; its colour says what the row is about. */
export function IconTile({ source, kind = 'people', size = 32, style, testID }: Props) {
  const { backgroundColor, color } = looks[kind];
  const glyph = size === 32 ? 20 : 24;
  return (
    <View style={[styles.tile, { width: size, height: size, backgroundColor }, style]} aria-hidden>
      <MirunImage source={source} tintColor={color} style={{ width: glyph, height: glyph }} testID={testID} />
    </View>
  );
}

const styles = StyleSheet.create({ tile: { borderRadius: 6, alignItems: 'center', justifyContent: 'center' } });
