/*
 * Draws one row for a channel, an app or another tile, with its picture on the left and its label
 * beside it. Without a mode, a press hands the tile to `onSelect`; in checkbox mode it hands
 * `onPress` the tile and the opposite of `selected`. The row keeps no state of its own, so the
 * tick changes when the parent passes a new `selected`.
 */
import { memo } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { CheckMark } from '@/ui/fields/MirunCheckbox';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { commonStyles } from '@/ui/theme/commonStyles';
import { fonts } from '@/ui/theme/fonts';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

import type { favTile } from './tiles.logic';

/**
 * The height without the bottom margin of 8: a small row takes up 70 in a column, unless `style`
 * changes that.
 */
export const SMALL_ROW = 62;

interface Props {
  /**
   * The memoised row compares its props by identity, so a changed tile has to come as a new object
   * or the old label stays.
   */
  linkObj: favTile;
  /** A press on the row. */
  onSelect?: (tile: favTile) => void;
  mode?: 'checkbox';
  selected?: boolean;
  /** A press on a row with a check box, with its new state. */
  onPress?: (tile: favTile, selected: boolean) => void;
  small?: boolean;
  style?: StyleProp<ViewStyle>;
  txtStyle?: StyleProp<TextStyle>;
}

/**
 * The number is compared with null, not tested for truth, so that 0 still counts: 7 and NEWS give
 * "7 - NEWS", 0 and NEWS give "0 - NEWS". A tile without a number shows its name alone.
 */
const labelOf = ({ number, name }: favTile) =>
  number === '' || number == null ? (name ?? '') : `${number} - ${name ?? ''}`;

/** The row of a favourite: its logo and its name. */
export const FavLabelLinkField = memo(function FavLabelLinkField(props: Props) {
  const { linkObj, onSelect, mode, selected = false, onPress, small, style, txtStyle } = props;
  const label = labelOf(linkObj);
  const checkbox = mode === 'checkbox';
  // Checkbox mode ignores `onSelect`. A plain row without `onSelect` gets no handler, and
  // therefore no accessibility label either.
  const press = checkbox ? () => onPress?.(linkObj, !selected) : onSelect && (() => onSelect(linkObj));
  return (
    <MirunPressable
      role={checkbox ? 'checkbox' : undefined}
      aria-checked={checkbox ? selected : undefined}
      accessibilityLabel={press ? label : undefined}
      onPress={press}
      style={[styles.row, { height: small ? SMALL_ROW : 98 }, style]}
    >
      <FavCard image={linkObj.img_url} />
      <MirunText numberOfLines={2} style={[styles.label, txtStyle]}>
        {label}
      </MirunText>
      {checkbox ? (
        <View style={styles.box}>
          <CheckMark value={selected} />
        </View>
      ) : null}
    </MirunPressable>
  );
});

/** The logo; what has none shows a plug. */
export const FavCard = memo(function FavCard({ image }: { image?: string }) {
  return (
    <View style={styles.card} aria-hidden>
      <MirunImage source={image ? { uri: image } : appImages.unknown_hdmi} style={styles.logo} />
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: 8,
    borderRadius: 6,
    backgroundColor: colors.white,
    ...commonStyles.boxShadow,
  },
  label: { flex: 1, fontSize: 18, lineHeight: 24, fontFamily: fonts.medium, color: colors.gray_1 },
  box: { width: 44, alignItems: 'center' },
  card: {
    width: 70,
    height: 52,
    margin: 10,
    borderRadius: 6,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.light_ochre_8,
  },
  logo: { width: '100%', height: '100%' },
});
