import { useDebounce } from '@/core/time/useDebounce';
import { AppFormField, type AppFormFieldProps } from '@/ui/forms/AppFormField';
import { useFormState } from '@/ui/forms/formState';

/** A text box that says when nothing more can be typed. */
export function LimitedField(props: AppFormFieldProps & { maxLength: number }) {
  const typed = useDebounce(String(useFormState().values[props.name] ?? ''));
  const full = typed.length >= props.maxLength;
  return <AppFormField {...props} errorText={full ? `Character Limit Reached (${props.maxLength})` : undefined} />;
}
