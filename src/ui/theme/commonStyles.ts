/*
 * Builds the style sheets that screens share: one for full-page screens, one for cards, and a set
 * of loose styles. The window width is read once as the module loads, and the sizes that depend on
 * it are fixed from then on. Small plain objects hold the layouts that several styles repeat and
 * are spread into them. The result is a single object that also carries the palette and two layout
 * numbers.
 */
import { Dimensions, Platform, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

import { colors } from './colors';
import { fonts } from './fonts';

/**
 * The limit itself counts as wide: a window of 449 gets 25-point headers and buttons of 40%, one
 * of 450 gets 40-point headers and buttons of 30%.
 */
const PORTRAIT_WIDTH = 450;
// Decided once, when the app starts: turning the phone does not change these sizes.
const narrow = Dimensions.get('window').width < PORTRAIT_WIDTH;

/**
 * A plain object and not a registered style, so that it can be spread into others; a change here
 * moves `container`, `imageCntr` and `numCntr` together.
 */
const centred: ViewStyle = { alignItems: 'center', justifyContent: 'center' };
const buttonRow: ViewStyle = { flexDirection: 'row', justifyContent: 'center' };

/** What only the browser build understands. */
const webOnly = (style: object): TextStyle => (Platform.OS === 'web' ? (style as TextStyle) : {});

/**
 * Only the header, the title and the button width follow `narrow`; the other sizes are the same on
 * each screen.
 */
const handlerScreenStyles = StyleSheet.create({
  body: { flex: 1, backgroundColor: colors.bodyBackground },
  back: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start' },
  backText: { fontFamily: fonts.light, fontSize: 25, color: colors.black },
  container: { flex: 1, ...centred },
  cardCntr: { width: '100%', alignItems: 'center' },
  btnCardCntr: { width: '100%', alignItems: 'center', marginTop: 24 },
  outerContainer: { flex: 1, width: '100%' },
  headerText: { fontFamily: fonts.regular, fontSize: narrow ? 25 : 40, color: colors.heading, textAlign: 'center' },
  titleText: { fontFamily: fonts.semibold, fontSize: narrow ? 25 : 40, color: colors.heading, textAlign: 'center' },
  msgText: { fontFamily: fonts.regular, fontSize: 18, lineHeight: 26, color: colors.gray_2, textAlign: 'center' },
  headingText: { fontFamily: fonts.semibold, fontSize: 20, lineHeight: 28, color: colors.heading, textAlign: 'center' },
  heading: { width: '100%', alignItems: 'center', marginBottom: 16 },
  btnCntr: { ...buttonRow, width: '100%', marginTop: 24 },
  button: { width: narrow ? '40%' : '30%' },
});

/**
 * The white texts rely on the dark `cardColor` behind them. `numCntr` has a minimum width, so
 * short numbers take equal room and longer ones can still grow.
 */
const cardStyle = StyleSheet.create({
  card: { backgroundColor: colors.cardColor, borderColor: colors.teal, borderRadius: 12, padding: 12 },
  imageCntr: centred,
  imageNumCntr: { flexDirection: 'row', alignItems: 'center' },
  image: { width: 96, height: 96, borderRadius: 12 },
  nameView: { flex: 1 },
  cntView: { flexDirection: 'row', alignItems: 'center' },
  stView: { flexDirection: 'row', alignItems: 'center' },
  name: { fontFamily: fonts.medium, fontSize: 16, color: colors.white },
  nameCntr: { marginTop: 8, alignItems: 'center' },
  numCntr: { ...centred, minWidth: 32 },
  roomNum: { fontFamily: fonts.semibold, fontSize: 16, color: colors.white },
});

/**
 * The two sheets above stay nested, while the loose styles are spread in at the top level, so
 * callers write `commonStyles.cardStyle.name` but `commonStyles.text`. The spread comes last: a
 * loose style named like an earlier key would replace it. `textOutline` and `pointer` exist on
 * each platform but are empty outside the browser, so callers need no platform check.
 */
export const commonStyles = {
  Colors: colors,
  headerHeight: 100,
  /** The widest that a screen's content grows. */
  maxScreenWidth: 1300,
  handlerScreenStyles,
  cardStyle,
  ...StyleSheet.create({
    text: { fontFamily: fonts.light, fontSize: 16, color: colors.white, textAlign: 'center', width: '100%' },
    textOutline: webOnly({ outlineStyle: 'none' }),
    pointer: webOnly({ cursor: 'pointer' }),
    labelTextCtr: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
    labelText: {
      fontFamily: fonts.light,
      color: colors.subheading,
      fontSize: narrow ? 14 : 18,
      width: narrow ? '40%' : '50%',
    },
    linkedText: { fontFamily: fonts.semibold, color: colors.link_text, fontSize: narrow ? 14 : 18, textAlign: 'right' },
    linkedIcon: { color: colors.teal, fontSize: 18 },
    textCntr: { width: '50%' },
    btnCntr: buttonRow,
    button: { width: narrow ? '40%' : '30%' },
    multiButtonCntr: { ...buttonRow, width: '100%', flexWrap: 'wrap' },
    multiButton: { width: '30%' },
    closeIcon: { position: 'absolute', top: 0, right: 0, zIndex: 1 },
    collapseArrow: { width: 20, height: 12 },
    filterbody: { flex: 1, width: '100%', backgroundColor: colors.bodyBackground },
    boxShadow: {
      elevation: 5,
      shadowColor: colors.black,
      shadowOffset: { width: 0, height: 2 },
      shadowRadius: 4,
      shadowOpacity: 0.04,
    },
  }),
};
