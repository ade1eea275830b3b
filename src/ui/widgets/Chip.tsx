import { StyleSheet } from 'react-native';

import { type ColorName, colors } from '../theme/colors';
import { MirunText } from './MirunText';

/** A state as a few words on its colour. */
export const Chip = ({ text, color }: { text: string; color: ColorName }) => (
  <MirunText
    type="semibold"
    style={[
      styles.chip,
      { backgroundColor: colors[color], color: isLight(colors[color]) ? colors.gray_1 : colors.white },
    ]}
  >
    {text}
  </MirunText>
);

function isLight(fill: string) {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map((start) => Number.parseInt(fill.slice(start, start + 2), 16));
  return red * 0.3 + green * 0.59 + blue * 0.11 > 140;
}

const styles = StyleSheet.create({
  chip: {
    alignSelf: 'flex-start',
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: 6,
    overflow: 'hidden',
    fontSize: 14,
    lineHeight: 20,
  },
});
