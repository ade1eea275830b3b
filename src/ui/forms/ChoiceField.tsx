import { StyleSheet } from 'react-native';

import { PressableWithoutFeedback } from '../widgets/pressables';
import { AppFormField, type AppFormFieldProps } from './AppFormField';

type Props = Pick<
  AppFormFieldProps,
  'name' | 'inputLabel' | 'required' | 'placeholder' | 'showInputFieldInfo' | 'onInfoPress' | 'errorText' | 'disabled'
> & {
  /** What was chosen, in words; the form holds it as the field's value. */
  text: string;
  /** The chosen ones under it, a line each. */
  lines?: readonly { name: string }[];
  /** "Change" or "Select"; without it a calendar stands there. */
  link?: string;
  onPress: () => void;
};

/** Shows what was chosen elsewhere. A press anywhere on it leads there. */
export const ChoiceField = ({ text, lines = [], link, onPress, ...field }: Props) => (
  <PressableWithoutFeedback
    onPress={field.disabled ? undefined : onPress}
    accessible={false}
    tabIndex={-1}
    role="presentation"
  >
    <AppFormField
      {...field}
      editable={false}
      textStyle={styles.untouchable}
      val={text}
      selectedOptions={[...lines]}
      {...(link ? { textLink: link, onLinkPress: onPress } : null)}
      {...(link || field.disabled ? null : { icon: 'calendar', iconLabel: `Change ${field.inputLabel}`, onPress })}
    />
  </PressableWithoutFeedback>
);

const styles = StyleSheet.create({ untouchable: { pointerEvents: 'none' } });
