import { AppForm } from './AppForm';
import { AppFormField } from './AppFormField';
import { ErrorMessage } from './ErrorMessage';
import { FormImagePicker } from './FormImagePicker';
import { LabelTexField } from './LabelTexField';
import { SubmitButton } from './SubmitButton';

/** What a form is made of; `AppFormDropSelector` stands beside it. */
export const forms = { AppForm, FormField: AppFormField, LabelTexField, SubmitButton, FormImagePicker, ErrorMessage };
