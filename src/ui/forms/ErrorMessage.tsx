import { ErrorText } from '../fields/ErrorText';

type Props = { error?: string; visible?: boolean; testID?: string };

/** The error line of a form field. */
export const ErrorMessage = ({ error, visible = false, testID }: Props) => (
  <ErrorText text={error} visible={visible} testID={testID && `error_txt_${testID}`} />
);
