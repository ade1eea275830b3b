import { useContext } from 'react';
import {
  ActivityIndicator,
  StyleSheet,
  type ColorValue,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { logEventHandler } from '@/core/logging/analytics';
import { log } from '@/core/logging/log';

import { colors, paletteColor } from '../theme/colors';
import type { IconName } from '../theme/icons';
import { kinds, wordsOn, type ButtonKind } from '../theme/kinds';
import { MirunBadge } from './MirunBadge';
import { MirunIcon } from './MirunIcon';
import { MirunImage } from './MirunImage';
import { MirunText } from './MirunText';
import { Narrow } from './narrow';
import { MirunPressable } from './pressables';
import { testId } from './testId';
import { useSizeClass } from './useSizeClass';

export type MirunButtonProps = {
  title: string;
  onPress?: () => void;
  /** What the button is for; it decides the colours. */
  kind?: ButtonKind;
  /** A palette name, also one from a server, where no kind fits. */
  color?: string;
  txtColor?: string;
  type?: 'small' | 'xsmall' | 'new';
  disabled?: boolean;
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
  buttonTextStyle?: StyleProp<TextStyle>;
  imgName?: ImageSourcePropType;
  iconStyle?: StyleProp<ImageStyle>;
  tintColor?: ColorValue;
  iconName?: IconName;
  isNewFeature?: boolean;
  badgeCount?: number;
  badgeStyle?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
};

export function MirunButton(props: MirunButtonProps) {
  const { title, onPress, kind = 'main', type, disabled = false, loading = false, testID, badgeCount = 0 } = props;
  const phone = useSizeClass() === 'xs';
  const narrow = useContext(Narrow);
  const color = props.color ?? kinds[kind].color;
  const asked = props.txtColor ?? (props.color === undefined ? kinds[kind].txtColor : 'white');
  const words = paletteColor(asked === 'white' ? wordsOn(color) : asked);
  const press = () => {
    if (loading) return;
    const id = testId(testID, 'btnMBtnParent', title);
    logEventHandler('button_press', { id });
    log.debug('MirunButton ::', 'button_press ::', id);
    onPress?.();
  };

  return (
    <MirunPressable
      testID={testId(testID, 'btn_', title)}
      accessibilityLabel={props.accessibilityLabel ?? (badgeCount ? `${title}, ${badgeCount}` : title)}
      role="button"
      aria-busy={loading}
      // A busy one is not: it would lose the keyboard's focus.
      disabled={disabled}
      onPress={press}
      style={[
        styles.base,
        phone || narrow ? styles.full : styles.wide,
        { backgroundColor: paletteColor(color), opacity: disabled ? 0.5 : 1 },
        type === 'small' && styles.small,
        type === 'xsmall' && (phone ? styles.xsmallPhone : styles.xsmallWide),
        type === 'new' && (phone ? styles.newPhone : styles.newWide),
        props.style,
      ]}
    >
      {loading ? (
        <ActivityIndicator color={color === kinds.main.color ? colors.white : words} />
      ) : (
        <>
          {props.imgName ? (
            <MirunImage
              source={props.imgName}
              tintColor={props.tintColor ?? words}
              style={[styles.picture, props.iconStyle]}
              testID={`btnCBtnImg_${testID ?? ''}`}
            />
          ) : null}
          <MirunText
            type="semibold"
            testID={testId(testID && `btntxt_${testID}`, 'btnCBtn', title)}
            style={[
              styles.title,
              { color: words, fontSize: type === 'xsmall' ? 12 : type === 'small' ? 13 : 16 },
              props.buttonTextStyle,
            ]}
          >
            {title}
          </MirunText>
          {props.isNewFeature ? <MirunBadge isNew text="NEW" style={styles.newPill} /> : null}
          {props.iconName ? (
            <MirunIcon name={props.iconName} size={48} width={24} height={24} iconColor={words} style={styles.glyph} />
          ) : null}
          {badgeCount ? <MirunBadge count={badgeCount} text="" style={[styles.badge, props.badgeStyle]} /> : null}
        </>
      )}
    </MirunPressable>
  );
}

const styles = StyleSheet.create({
  base: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 52,
    borderRadius: 6,
    paddingHorizontal: 16,
    paddingVertical: 7,
  },
  full: { alignSelf: 'stretch', paddingHorizontal: 12 },
  wide: { alignSelf: 'center', minWidth: 200 },
  small: { minHeight: 44, padding: 12, width: '100%' },
  xsmallPhone: { minHeight: 44, minWidth: 50, padding: 2, alignSelf: 'center' },
  xsmallWide: { minHeight: 44, minWidth: 120, padding: 5, width: '30%' },
  newPhone: { width: '100%' },
  newWide: { width: 311, alignSelf: 'flex-start' },
  picture: { width: 20, height: 20, marginRight: 10 },
  title: { textAlign: 'center', flexShrink: 1 },
  newPill: { marginLeft: 8 },
  glyph: { marginLeft: 10 },
  badge: { position: 'absolute', right: 8, top: -12 },
});
