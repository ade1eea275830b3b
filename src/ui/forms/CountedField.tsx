import { StyleSheet, View } from 'react-native';

import { textStyles } from '../theme/textStyles';
import { MirunText } from '../widgets/MirunText';
import { AppFormField, type AppFormFieldProps } from './AppFormField';
import { useFormState } from './formState';

/** A text box that says how much may still be typed. */
export function CountedField({
  counter = 'characters remaining',
  ...props
}: AppFormFieldProps & { maxLength: number; counter?: string }) {
  const { values } = useFormState();
  const typed = values[props.name];
  // What was saved before there was a limit may be longer.
  const left = Math.max(0, props.maxLength - (typeof typed === 'string' ? typed.length : 0));
  return (
    <View style={styles.field}>
      <AppFormField {...props} />
      <MirunText style={[textStyles.small, styles.counter]}>{`${left} ${counter}`}</MirunText>
    </View>
  );
}

const styles = StyleSheet.create({ field: { marginBottom: 16 }, counter: { textAlign: 'right' } });
