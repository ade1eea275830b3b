/*
 * Sets a label and a text box side by side and chooses the box by two props. With both `isForm`
 * and a `name` it is an AppFormField, which reads and writes the surrounding form; otherwise it is
 * a plain MirunTextbox that lives on what the owner passes. Both receive the same `input`, from
 * which the row's own props have been taken out.
 */
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { MirunTextbox, type MirunTextboxProps } from '../fields/MirunTextbox';
import { colors } from '../theme/colors';
import { commonStyles } from '../theme/commonStyles';
import { InfoButton } from '../widgets/InfoButton';
import { ListItemSeparator } from '../widgets/ListItemSeparator';
import { MirunText } from '../widgets/MirunText';
import { testId } from '../widgets/testId';
import { useSizeClass } from '../widgets/useSizeClass';
import { AppFormField } from './AppFormField';

/**
 * The two boxes call `onChange` differently, one with name and text, the other with the text
 * alone, so the row doesn't offer it.
 */
type Props = Omit<MirunTextboxProps, 'onChange'> & {
  labelText: string;
  /** The field in the form; without `isForm` the owner keeps the text. */
  name?: string;
  /**
   * Has an effect only together with `name`. With both set the row must stand inside an AppForm,
   * or `useFormState` throws.
   */
  isForm?: boolean;
  iconTestId?: string;
  onInfoPress?: () => void;
  hideSep?: boolean;
  style?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<ViewStyle>;
  labelTextStyle?: StyleProp<TextStyle>;
  textCntrStyle?: StyleProp<ViewStyle>;
};

/** A row with the label left and the text box right. */
export function LabelTexField(props: Props) {
  const {
    labelText,
    name,
    isForm,
    iconTestId,
    onInfoPress,
    hideSep,
    style,
    labelStyle,
    labelTextStyle,
    textCntrStyle,
    testID,
    ...box
  } = props;
  const width = useSizeClass() === 'xs' ? '40%' : '50%';
  // A caller's `accessibilityLabel` replaces the label's text, as the spread comes second.
  // `testID` is no longer in `box`: it marks the label, not the text box. No `inputLabel` is
  // passed either, so the form field draws no second label above itself.
  const input = { accessibilityLabel: labelText, ...box };
  return (
    <>
      {hideSep ? null : <ListItemSeparator margin={20} />}
      <View style={[commonStyles.labelTextCtr, style]}>
        <View style={[styles.label, { width }, labelStyle]}>
          <MirunText
            style={[commonStyles.labelText, styles.labelText, labelTextStyle]}
            testID={testId(testID, 'txt_', labelText)}
          >
            {labelText}
          </MirunText>
          {onInfoPress ? (
            <InfoButton
              size={14}
              label={labelText}
              onPress={onInfoPress}
              testID={`info_${labelText}`}
              imageTestID={`info_icon${iconTestId ?? ''}`}
            />
          ) : null}
        </View>
        <View style={[commonStyles.textCntr, textCntrStyle]}>
          {isForm && name ? (
            <AppFormField {...input} name={name} placeholderTextColor={colors.placeholder} />
          ) : (
            <MirunTextbox {...input} />
          )}
        </View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  // As far down as the field beside it, which keeps 10 free below.
  label: { flexDirection: 'row', alignItems: 'center', gap: 5, paddingBottom: 10 },
  labelText: { width: 'auto', flexShrink: 1 },
});
