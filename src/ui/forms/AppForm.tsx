import { useContext, useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import { type FieldValues, type Resolver, useForm, useWatch } from 'react-hook-form';
import type { View } from 'react-native';

import { useUnsaved } from '@/core/routes/unsaved';

import { RevealContext } from '../frames/reveal';
import { FormContext, type FormState } from './formState';
import { type FormSchema, schemaErrors } from './schemaErrors';

type Props<Values extends object> = {
  /** The fields don't show these by themselves: give each text field its own as `val`. */
  initialValues: Values;
  /** Called with the values when all of them pass the schema. */
  onSubmit: (values: Values) => unknown;
  validationSchema?: FormSchema | null;
  /** A changed `initialValues` starts the form again. */
  enableReinitialize?: boolean;
  /** Whether leaving would lose something, where the fields alone don't tell; false for a form that saves itself. */
  unsaved?: boolean;
  /** The form's state for code outside its fields; always the newest. */
  innerRef?: Ref<FormState<Values>>;
  children?: ReactNode | ((form: FormState<Values>) => ReactNode);
};

/** The Enter key reaches a field both as a key and as the end of typing, and people press a button twice. */
function oneAtATime() {
  let running = false;
  return async (submit: () => Promise<void>) => {
    if (running) return;
    running = true;
    await submit().finally(() => (running = false));
  };
}

/** Holds and checks what the fields inside it hold. */
export function AppForm<Values extends object>(props: Props<Values>) {
  const { initialValues, onSubmit, validationSchema: schema, enableReinitialize, innerRef, unsaved, children } = props;
  const resolver: Resolver = (values) => {
    const errors = Object.entries(schemaErrors(schema, values)).map(([name, message]) => [
      name,
      { type: 'schema', message },
    ]);
    return errors.length ? { values: {}, errors: Object.fromEntries(errors) } : { values, errors: {} };
  };
  const start = initialValues as FieldValues;
  const form = useForm({
    defaultValues: start,
    values: enableReinitialize ? start : undefined,
    resolver,
    shouldFocusError: false,
  });
  const { errors, touchedFields, dirtyFields, isSubmitted } = form.formState;
  const dirty = Object.keys(dirtyFields).length > 0;
  useUnsaved(unsaved ?? dirty);
  const values = useWatch({ control: form.control }) as Values;

  const [places] = useState(() => new Map<string, View>());
  const reveal = useContext(RevealContext);
  const [singly] = useState(oneAtATime);
  const submitForm = () =>
    singly(
      form.handleSubmit(
        (valid) => onSubmit(valid as Values) as Promise<void>,
        (failed) => reveal(Object.keys(failed).flatMap((name) => places.get(name) ?? [])),
      ),
    );

  const fields = Object.keys({ ...initialValues, ...values });
  const state: FormState<Values> = {
    values,
    errors: Object.fromEntries(Object.entries(errors).map(([name, error]) => [name, String(error?.message ?? '')])),
    touched: isSubmitted
      ? Object.fromEntries(fields.map((name) => [name, true]))
      : (touchedFields as FormState['touched']),
    dirty,
    setFieldValue(name, value) {
      form.setValue(name, value, { shouldDirty: true });
      void form.trigger();
    },
    showFieldValue(name, value) {
      form.setValue(name, value);
      void form.trigger();
    },
    setFieldTouched(name) {
      form.setValue(name, form.getValues(name), { shouldTouch: true });
      void form.trigger();
    },
    setFieldError: (name, message) => (message ? form.setError(name, { message }) : form.clearErrors(name)),
    handleChange: (name) => (text) => state.setFieldValue(name, text),
    handleSubmit: () => void submitForm(),
    submitForm,
    async validateForm() {
      await form.trigger();
      return schemaErrors(schema, form.getValues());
    },
    place(name, view) {
      if (view) places.set(name, view);
      else places.delete(name);
    },
  };
  // Values that were set a moment ago count at once, before the next draw.
  useImperativeHandle(innerRef, () => Object.defineProperty({ ...state }, 'values', { get: () => form.getValues() }));

  return (
    <FormContext value={state as unknown as FormState}>
      {typeof children === 'function' ? children(state) : children}
    </FormContext>
  );
}
