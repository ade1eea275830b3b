import { StyleSheet } from 'react-native';

import { ErrorText } from '../fields/ErrorText';

type Props = { error?: string; visible?: boolean; testID?: string };

/** The error line of a form field. */
export const ErrorMessage = ({ error, visible = false, testID }: Props) => (
  <ErrorText text={error} visible={visible} testID={testID && `error_txt_${testID}`} style={styles.text} />
);

// The next field's label must not look like part of the error.
const styles = StyleSheet.create({ text: { marginBottom: 10 } });
