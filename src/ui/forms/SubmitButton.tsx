import { MirunButton, type MirunButtonProps } from '../widgets/MirunButton';
import { useFormState } from './formState';

/** Submits the form around it. */
export const SubmitButton = (props: Omit<MirunButtonProps, 'onPress'>) => (
  <MirunButton {...props} onPress={useFormState().handleSubmit} />
);
