/*
 * Ties a text box to the surrounding form by `name`: the error and the touched mark come from the
 * form state, and text goes back into it. Each change can reach the form in two ways, through the
 * box's `onChangeText` as typed and through its `onChange`, which also tells the owner and stores
 * the formatted phone number. Leaving the box marks the field as touched after a delay, and only
 * then does the form's message show. The outer view is handed to `place`, so the form knows where
 * the field stands.
 */
import { StyleSheet, View, type StyleProp, type TextInputProps, type TextStyle } from 'react-native';

import { envConfig } from '@/core/config/envConfig';

import { MirunTextbox, type MirunTextboxProps } from '../fields/MirunTextbox';
import { colors } from '../theme/colors';
import { InfoButton } from '../widgets/InfoButton';
import { MirunText } from '../widgets/MirunText';
import { testId } from '../widgets/testId';
import { ErrorMessage } from './ErrorMessage';
import { useFormState } from './formState';

/**
 * The box's own `onChange` gets the text alone; it is left out here so that the one below can pass
 * the field's name too, and one handler can serve several fields.
 */
export type AppFormFieldProps = Omit<MirunTextboxProps, 'onChange'> & {
  name: string;
  inputLabel?: string;
  required?: boolean;
  inputLabelStyle?: StyleProp<TextStyle>;
  showInputFieldInfo?: boolean;
  onInfoPress?: () => void;
  onChange?: (name: string, text: string) => void;
  /** The form holds what this returns, the box keeps the text as typed. */
  formatPhoneNumber?: (text: string) => string;
  /** The owner's own error, shown at once. */
  errorText?: string;
};

/** An error line moves what stands below it: the press that took the cursor away must have landed before. */
const PRESS = 200;

/** A labelled text box that writes into the form around it. */
export function AppFormField(props: AppFormFieldProps) {
  // What remains in `box` is spread over the defaults below, so a caller may replace
  // `accessibilityLabel` or `placeholderTextColor`. Props set after the spread, such as `unsaved`
  // and `containerStyle`, are decided here.
  const {
    name,
    inputLabel,
    required,
    inputLabelStyle,
    showInputFieldInfo,
    onInfoPress,
    onChangeText,
    onChange,
    formatPhoneNumber,
    errorText,
    submitOnEnter,
    onKeyPress,
    testID,
    containerStyle,
    ...box
  } = props;
  // Throws when no AppForm stands around the field.
  const { errors, touched, handleChange, showFieldValue, setFieldTouched, submitForm, place } = useFormState();
  // The red border and `aria-invalid` follow this at once; the message alone waits for `touched`.
  const error = errors[name];
  const errorId = testId(testID, 'error_txt_', name);
  const submitOnKey: TextInputProps['onKeyPress'] = ({ nativeEvent }) => {
    // In a browser the event also has a `code`, which wins over `key`. The keypad's Enter has the
    // code `NumpadEnter` but the key `Enter`, so there the configured codes must include the
    // former.
    const { code, key } = nativeEvent as { code?: string; key: string };
    if (envConfig.enterKeyCode.includes(code ?? key)) void submitForm();
  };

  // A box with `editable` false shows a choice made elsewhere, so its text goes through
  // `showFieldValue` and leaves the form clean; left undefined, it counts as typed. In the
  // container's styles the error border comes last and wins over the caller's.
  return (
    <View ref={(view) => place(name, view)} style={styles.field}>
      {inputLabel ? (
        <FieldLabel
          {...{
            label: inputLabel,
            required,
            disabled: box.disabled,
            style: inputLabelStyle,
            showInfo: showInputFieldInfo,
            onInfoPress,
          }}
        />
      ) : null}
      <MirunTextbox
        accessibilityLabel={inputLabel}
        aria-invalid={Boolean(error)}
        placeholderTextColor={colors.light_ochre_2}
        onFocusUnderPadding
        {...box}
        unsaved={false}
        testID={testId(testID, 'txtInput_', inputLabel)}
        containerStyle={[styles.box, containerStyle, styles.spacing, error ? styles.wrong : null]}
        submitOnEnter={submitOnEnter}
        submitForm={() => void submitForm()}
        onKeyPress={submitOnEnter ? (onKeyPress ?? submitOnKey) : undefined}
        onBlur={() => setTimeout(() => setFieldTouched(name), PRESS)}
        onChangeText={box.editable === false ? (text) => showFieldValue(name, text) : handleChange(name)}
        onChange={(text) => {
          onChangeText?.(text);
          onChange?.(name, text);
          // `handleChange` above stores the text as typed, so the formatted one stays only if the
          // box calls `onChange` after `onChangeText`. With a formatter that drops spaces, `12 34`
          // ends up in the form as `1234`.
          if (formatPhoneNumber) handleChange(name)(formatPhoneNumber(text));
        }}
      />
      <ErrorMessage error={error} visible={touched[name]} testID={errorId} />
      <ErrorMessage error={errorText} visible testID={errorId} />
    </View>
  );
}

type LabelProps = {
  label: string;
  required?: boolean;
  /**
   * Dims the row to half; the info button stays and keeps its handler.
   */
  disabled?: boolean;
  /**
   * This alone decides whether the button appears: `onInfoPress` without it shows nothing.
   */
  showInfo?: boolean;
  onInfoPress?: () => void;
  style?: StyleProp<TextStyle>;
};

/** The line above a field: a star when it must be filled, the label, and an info button. */
export const FieldLabel = ({ label, required, disabled, showInfo, onInfoPress, style }: LabelProps) => (
  <View style={[styles.labelRow, disabled ? styles.disabled : null]}>
    {required ? (
      <MirunText type="semibold" style={styles.star} testID={`labelTxtMdtry_${label}`}>
        {'* '}
      </MirunText>
    ) : null}
    <MirunText type="medium" style={[styles.label, style]} testID={`labelTxt_${label}`}>
      {label}
    </MirunText>
    {showInfo ? (
      <InfoButton label={label} onPress={onInfoPress} testID={`press_info_${label}`} imageTestID={`imgInfo_${label}`} />
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  field: { width: '100%', maxWidth: 500 },
  // Over the field: the info button's press area reaches into it.
  labelRow: { flexDirection: 'row', alignItems: 'center', marginBottom: 4, zIndex: 1 },
  disabled: { opacity: 0.5 },
  star: { color: colors.magenta_5, fontSize: 16, lineHeight: 20 },
  label: { color: colors.gray_2, fontSize: 14, lineHeight: 20, marginRight: 8 },
  box: { marginHorizontal: 0 },
  spacing: { marginTop: 0, marginBottom: 10 },
  wrong: { borderWidth: 2, borderColor: colors.magenta_5 },
});
