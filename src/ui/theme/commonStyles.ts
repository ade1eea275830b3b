import { Dimensions, Platform, StyleSheet, type TextStyle } from 'react-native';

import { runtime } from '@/core/config/runtime';

import { colors } from './colors';
import { fonts } from './fonts';

// Decided once, when the app starts: turning the phone does not change these sizes.
const narrow = Dimensions.get('window').width < runtime.portraitWidth;

/** What only the browser build understands. */
const webOnly = (style: object): TextStyle => (Platform.OS === 'web' ? (style as TextStyle) : {});

export const commonStyles = {
  /** The widest that a screen's content grows. */
  maxScreenWidth: 1300,
  ...StyleSheet.create({
    textOutline: webOnly({ outlineStyle: 'none' }),
    labelTextCtr: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
    labelText: {
      fontFamily: fonts.light,
      color: colors.subheading,
      fontSize: narrow ? 14 : 18,
      width: narrow ? '40%' : '50%',
    },
    textCntr: { width: '50%' },
    boxShadow: {
      elevation: 5,
      shadowColor: colors.black,
      shadowOffset: { width: 0, height: 2 },
      shadowRadius: 4,
      shadowOpacity: 0.04,
    },
  }),
};
