import type { TextStyle } from 'react-native';

import { colors } from './colors';
import { fonts } from './fonts';

const style = (fontSize: number, lineHeight: number, family: keyof typeof fonts, color: keyof typeof colors) =>
  ({ fontSize, lineHeight, fontFamily: fonts[family], color: colors[color] }) satisfies TextStyle;

/** The sizes of text. A screen takes one of these and changes at most the colour: the family here wins over a text's `type`. */
export const textStyles = {
  /** A person's name or apartment number at the top of a page. */
  person: style(28, 36, 'semibold', 'heading'),
  dialogHeading: style(24, 32, 'semibold', 'gray_1'),
  section: style(20, 28, 'semibold', 'heading'),
  card: style(18, 26, 'semibold', 'heading'),
  /** Text in dialogs and on empty pages. */
  message: style(18, 26, 'regular', 'gray_1'),
  body: style(16, 24, 'regular', 'gray_1'),
  strong: style(16, 24, 'semibold', 'gray_1'),
  link: style(16, 24, 'semibold', 'winter_green_5'),
  label: style(14, 20, 'medium', 'gray_2'),
  /** Second lines, states, times. */
  small: style(14, 20, 'regular', 'subheading'),
};
