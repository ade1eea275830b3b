/*
 * Draws a text box between its label and its error line, for screens that keep the text
 * themselves. The caller owns the text: it passes `value` in and hears of edits through
 * `onChangeText`, which the clearing icon also uses, calling it with ''. That icon is there only
 * while `value` is not empty.
 */
import { StyleSheet, View } from 'react-native';

import { ErrorText } from '@/ui/fields/ErrorText';
import { MirunTextbox, type MirunTextboxProps } from '@/ui/fields/MirunTextbox';
import { FieldLabel } from '@/ui/forms/AppFormField';
import { colors } from '@/ui/theme/colors';

/**
 * Props of the inner box are spread after the defaults, so a caller can override `autoCorrect` or
 * the icon. `containerStyle` is merged instead, with the error border last.
 */
type Props = MirunTextboxProps & {
  label: string;
  required?: boolean;
  error?: string;
  /** Shows an icon that empties the box. */
  clearable?: boolean;
};

/** A text box with its label and error line, for screens that are no form. */
export const LabelledBox = ({ label, required, error, clearable, containerStyle, ...box }: Props) => (
  <View>
    <FieldLabel label={label} required={required} />
    <MirunTextbox
      accessibilityLabel={label}
      testID={`txtInput_${label}`}
      aria-invalid={Boolean(error)}
      autoCorrect={false}
      autoCapitalize="none"
      onFocusUnderPadding
      {...(clearable && box.value
        ? { icon: 'close', iconSize: 44, iconLabel: 'Clear', onPress: () => box.onChangeText?.('') }
        : null)}
      {...box}
      containerStyle={[styles.box, containerStyle, error ? styles.wrong : null]}
    />
    <ErrorText text={error} />
  </View>
);

const styles = StyleSheet.create({
  box: { marginHorizontal: 0, marginTop: 0, marginBottom: 8 },
  wrong: { borderWidth: 2, borderColor: colors.magenta_5 },
});
