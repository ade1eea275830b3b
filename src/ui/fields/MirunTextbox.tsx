import { useEffect, useRef, useState, type ReactNode, type Ref } from 'react';
import {
  StyleSheet,
  TextInput,
  View,
  type ColorValue,
  type ImageStyle,
  type StyleProp,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { useUnsaved } from '@/core/routes/unsaved';

import { appImages, type ImageName } from '../theme/appImages';
import { colors } from '../theme/colors';
import { commonStyles } from '../theme/commonStyles';
import { fonts } from '../theme/fonts';
import type { IconName } from '../theme/icons';
import { MirunIcon } from '../widgets/MirunIcon';
import { MirunImage } from '../widgets/MirunImage';
import { MirunText } from '../widgets/MirunText';
import { MirunPressable } from '../widgets/pressables';

export type MirunTextboxProps = Omit<TextInputProps, 'onChange' | 'onBlur' | 'onSubmitEditing' | 'style'> & {
  /** The starting text; a later change replaces the text and is reported like typing. */
  val?: string;
  color?: ColorValue;
  textStyle?: StyleProp<TextStyle>;
  txtBoxPadding?: number;
  maxWidth?: ViewStyle['width'];
  borderRadius?: number;
  containerStyle?: StyleProp<ViewStyle>;
  onFocusUnderPadding?: boolean;
  focusedStyle?: StyleProp<ViewStyle>;
  disabled?: boolean;
  /** Typing is ignored: the text changes through `val` only. */
  disableText?: boolean;
  onChange?: (text: string) => void;
  onBlur?: () => void;
  onSubmitEditing?: () => void;
  submitOnEnter?: boolean;
  submitForm?: () => void;
  textInputRef?: Ref<TextInput>;
  searchIcon?: boolean;
  icon?: IconName;
  iconSize?: number;
  iconColor?: ColorValue;
  iconStyle?: StyleProp<ViewStyle>;
  /** What a screen reader says of the icon or image button. */
  iconLabel?: string;
  imageIcon?: ImageName;
  imageIconStyle?: StyleProp<ImageStyle>;
  /** A press on the magnifier, the icon or the image. */
  onPress?: () => void;
  textLink?: string;
  onLinkPress?: () => void;
  /** Shown in place of the input. */
  selectedOptions?: { name: string }[];
  /** False where leaving loses nothing typed, and in a form, which itself tells what is unsaved. */
  unsaved?: boolean;
};

export function MirunTextbox(props: MirunTextboxProps) {
  const {
    val,
    value,
    placeholder = '',
    placeholderTextColor = colors.light_ochre_3,
    color,
    textAlign = 'left',
    textStyle,
    txtBoxPadding = 10,
    maxWidth,
    borderRadius = 4,
    containerStyle,
    onFocusUnderPadding = false,
    focusedStyle,
    disabled = false,
    disableText = false,
    onChangeText,
    onChange,
    onBlur,
    onSubmitEditing,
    submitOnEnter,
    submitForm,
    textInputRef,
    testID = 'textBox',
    searchIcon,
    icon,
    iconSize = 30,
    iconColor = colors.gray_2,
    iconStyle,
    iconLabel,
    imageIcon,
    imageIconStyle,
    onPress,
    textLink,
    onLinkPress,
    selectedOptions = [],
    unsaved = true,
    ...input
  } = props;
  const [text, setText] = useState(val ?? '');
  const [focused, setFocused] = useState(false);

  const change = (next: string) => {
    setText(next);
    onChangeText?.(next);
    onChange?.(next);
  };
  const takenVal = useRef(val);
  useEffect(() => {
    if (takenVal.current === val) return;
    takenVal.current = val;
    change(val ?? '');
  });

  const shown = value ?? text;
  const [start] = useState(shown);
  const [typed, setTyped] = useState(false);
  useUnsaved(unsaved && typed && shown !== start && !searchIcon);
  const underline = focused && onFocusUnderPadding;
  // Inside the input, so that a touch anywhere in the box reaches it. The thicker border takes its room from it: nothing moves.
  const padding = {
    paddingTop: txtBoxPadding,
    paddingBottom: underline && !focusedStyle ? Math.max(0, txtBoxPadding - 3) : txtBoxPadding,
  };
  return (
    <View
      style={[
        styles.box,
        { borderRadius },
        maxWidth === undefined ? null : { width: maxWidth, alignSelf: 'auto' },
        focused ? styles.focused : null,
        underline ? (focusedStyle ?? styles.underline) : null,
        containerStyle,
      ]}
    >
      {selectedOptions.length > 0 ? (
        <View style={[styles.options, padding]}>
          {shown ? <MirunText style={styles.option}>{`${shown}:`}</MirunText> : null}
          {selectedOptions.map(({ name }) => (
            <MirunText key={name} style={styles.option}>
              {name}
            </MirunText>
          ))}
        </View>
      ) : null}
      {searchIcon ? (
        <Overlaid style={styles.atStart} testID="imgTxtBoxIcon" label="Search" onPress={onPress}>
          <MirunImage source={appImages.search} tintColor={colors.gray_2} style={styles.magnifier} />
        </Overlaid>
      ) : null}
      {selectedOptions.length === 0 ? (
        <TextInput
          allowFontScaling={false}
          accessibilityLabel={placeholder || undefined}
          {...input}
          ref={textInputRef}
          testID={testID}
          value={shown}
          editable={disabled ? false : input.editable}
          placeholder={placeholder}
          placeholderTextColor={placeholderTextColor}
          onChangeText={(next) => {
            if (disableText) return;
            setTyped(true);
            change(next);
          }}
          onFocus={(event) => {
            setFocused(true);
            input.onFocus?.(event);
          }}
          onBlur={() => {
            setFocused(false);
            onBlur?.();
          }}
          onSubmitEditing={() => (onSubmitEditing ? onSubmitEditing() : submitOnEnter ? submitForm?.() : undefined)}
          style={[
            styles.input,
            padding,
            commonStyles.textOutline,
            {
              textAlign,
              color: color ?? (focused ? colors.heading : colors.subheading),
              fontFamily: shown ? fonts.medium : fonts.regular,
            },
            searchIcon ? styles.afterMagnifier : null,
            textStyle,
          ]}
        />
      ) : null}
      {icon ? (
        <View style={[styles.overlaid, styles.atEnd, iconStyle]}>
          <MirunIcon
            name={icon}
            size={iconSize}
            iconColor={iconColor}
            onPress={onPress}
            testID={`icon_${icon}`}
            accessibilityLabel={iconLabel}
          />
        </View>
      ) : null}
      {imageIcon ? (
        <Overlaid style={styles.atEnd} testID={`imgIcon_${imageIcon}`} label={iconLabel ?? imageIcon} onPress={onPress}>
          <MirunImage source={appImages[imageIcon]} style={[styles.image, imageIconStyle]} />
        </Overlaid>
      ) : null}
      {textLink ? (
        <MirunPressable style={styles.link} onPress={onLinkPress} testID={`txtLink_${textLink}`}>
          <MirunText type="semibold" style={styles.linkText}>
            {textLink}
          </MirunText>
          <MirunIcon name="chevron-right" size={40} width={20} height={24} iconColor={colors.teal_5} />
        </MirunPressable>
      ) : null}
    </View>
  );
}

type OverlaidProps = { style: ViewStyle; testID: string; label: string; onPress?: () => void; children: ReactNode };

const Overlaid = ({ style, label, ...rest }: OverlaidProps) => (
  <MirunPressable {...rest} role="button" accessibilityLabel={label} style={[styles.overlaid, styles.press, style]} />
);

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    maxWidth: 500,
    minHeight: 48,
    marginHorizontal: 5,
    marginVertical: 10,
    paddingHorizontal: 6,
    borderWidth: 1,
    borderColor: colors.brownishgrey,
    backgroundColor: colors.white,
  },
  focused: { borderColor: colors.darkgreen },
  underline: { borderBottomWidth: 4, borderBottomColor: colors.darkgreen },
  input: { flex: 1, alignSelf: 'stretch', minWidth: 0, paddingHorizontal: 6, fontSize: 16, lineHeight: 24 },
  options: { flex: 1, paddingHorizontal: 6 },
  option: { fontSize: 16, lineHeight: 24, color: colors.gray_1 },
  overlaid: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center', zIndex: 1 },
  press: { width: 44, alignItems: 'center' },
  atStart: { left: 0 },
  atEnd: { right: 0 },
  magnifier: { width: 17, height: 17 },
  afterMagnifier: { paddingLeft: 35 },
  image: { width: 20, height: 20 },
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', paddingLeft: 8 },
  linkText: { color: colors.teal_5, fontSize: 14, lineHeight: 20 },
});
