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
  return (
    <View>
      <AppFormField {...props} />
      <MirunText
        style={[textStyles.small, styles.counter]}
      >{`${props.maxLength - (typeof typed === 'string' ? typed.length : 0)} ${counter}`}</MirunText>
    </View>
  );
}

const styles = StyleSheet.create({ counter: { textAlign: 'right' } });
