import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { MirunTextbox, type MirunTextboxProps } from '../fields/MirunTextbox';
import { appImages } from '../theme/appImages';
import { colors } from '../theme/colors';
import { MirunImage } from '../widgets/MirunImage';
import { MirunText } from '../widgets/MirunText';
import { MirunPressable } from '../widgets/pressables';
import { useSizeClass } from '../widgets/useSizeClass';

export type ListItemProps = {
  id: string | number;
  title: string;
  sideTitle?: string;
  subTitle?: string;
  subTitleStyle?: StyleProp<TextStyle>;
  titleStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  selected?: boolean;
  disabled?: boolean;
  radioButton?: boolean;
  /** The row keeps no mark of its own: the owner answers by a new `selected`. */
  onPress?: (id: string | number, selected: boolean) => void;
  /** Presses are ignored while true. */
  supPress?: boolean;
  enableTextBox?: boolean;
  texbBoxText?: string;
  ChangeTexbBoxText?: (text: string) => void;
  textBoxMaxLimit?: number;
  numberOnly?: boolean;
  otherProps?: MirunTextboxProps;
  preview?: boolean;
  playing?: boolean;
  onPreviewPress?: () => void;
  children?: ReactNode;
};

/** A row that can be chosen. */
export function ListItem(props: ListItemProps) {
  const {
    id,
    title = '',
    sideTitle,
    subTitle,
    selected = false,
    disabled = false,
    radioButton,
    onPress,
    supPress,
    enableTextBox,
    preview,
  } = props;
  const phone = useSizeClass() === 'xs';
  const alone = !sideTitle && !enableTextBox && !preview;
  const width = phone ? (alone ? '50%' : '30%') : alone ? '90%' : '50%';
  const name = `listItem_${title}`;

  return (
    <MirunPressable
      testID={name}
      role={radioButton ? 'radio' : 'checkbox'}
      aria-checked={selected}
      accessibilityLabel={[title.trim(), sideTitle, subTitle].filter(Boolean).join(', ')}
      disabled={disabled}
      holdsButtons={preview || enableTextBox}
      android_ripple={{ color: colors.teal }}
      onPress={() => (supPress ? undefined : onPress?.(id, !selected))}
      style={[styles.row, selected ? styles.selected : null, disabled ? styles.disabled : null, props.containerStyle]}
    >
      <View style={[styles.texts, { minWidth: width }]}>
        <MirunText type="light" numberOfLines={2} style={[styles.title, props.titleStyle]}>
          {title.trim()}
        </MirunText>
        {subTitle ? (
          <MirunText type="light" style={[styles.second, props.subTitleStyle]}>
            {subTitle}
          </MirunText>
        ) : null}
        {preview ? (
          <MirunPressable style={styles.preview} onPress={props.onPreviewPress} role="button">
            <MirunImage source={appImages.ctrl_sound} tintColor={colors.teal} style={styles.sound} />
            <MirunText type="semibold" style={styles.previewText}>
              {props.playing ? 'Stop Chime' : 'Preview Chime'}
            </MirunText>
          </MirunPressable>
        ) : null}
      </View>
      {sideTitle ? (
        <MirunText type="light" style={styles.second}>
          {sideTitle}
        </MirunText>
      ) : null}
      {enableTextBox ? (
        <MirunTextbox
          value={props.texbBoxText}
          placeholderTextColor={colors.placeholder}
          maxLength={props.textBoxMaxLimit}
          inputMode={props.numberOnly ? 'numeric' : undefined}
          maxWidth={phone ? 150 : 200}
          accessibilityLabel={title.trim()}
          disabled={disabled}
          testID={`${id}TxtBox`}
          onChangeText={(text) => props.ChangeTexbBoxText?.(props.numberOnly ? text.replace(/[^0-9]/g, '') : text)}
          {...props.otherProps}
        />
      ) : null}
      {radioButton ? (
        <MirunImage
          source={selected ? appImages.radio_check : appImages.empty_cirle}
          style={styles.mark}
          testID={`${name}_radio_${selected ? 'selectedItem' : 'notSelectedItem'}`}
        />
      ) : (
        <View style={[styles.mark, styles.box, selected ? styles.checked : null]}>
          {selected ? (
            <MirunImage source={appImages.check} style={styles.check} testID={`${name}_selectedItem`} />
          ) : null}
        </View>
      )}
      {props.children}
    </MirunPressable>
  );
}

const styles = StyleSheet.create({
  // The border is always there, so that choosing a row moves nothing.
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    padding: 13,
    borderWidth: 2,
    borderColor: 'transparent',
  },
  selected: { borderColor: colors.teal },
  disabled: { opacity: 0.6 },
  texts: { flex: 1 },
  title: { color: colors.heading, fontSize: 14 },
  second: { color: colors.subheading, fontSize: 16, lineHeight: 24 },
  preview: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 8, minHeight: 44 },
  sound: { width: 20, height: 20 },
  previewText: { color: colors.teal, fontSize: 16, lineHeight: 24 },
  mark: { width: 24, height: 24 },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 6,
    borderColor: colors.light_ochre_3,
  },
  checked: { borderColor: colors.winter_green_5 },
  check: { width: 18, height: 18 },
});
