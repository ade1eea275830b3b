import { createContext, useContext } from 'react';
import type { View } from 'react-native';

import { bridgeIntoOverlays } from '../overlays/Overlay';

/** What the fields of a form share; `AppForm` provides it. */
export interface FormState<Values extends object = Record<string, unknown>> {
  values: Values;
  /** One message for each field that fails the schema. */
  errors: Partial<Record<string, string>>;
  /** Fields that were left, or all after a submit. */
  touched: Partial<Record<string, boolean>>;
  /** Something was typed or chosen. */
  dirty: boolean;
  setFieldValue(name: string, value: unknown): void;
  /** Sets a value that the user hasn't typed, such as a choice made elsewhere: the form doesn't become dirty. */
  showFieldValue(name: string, value: unknown): void;
  setFieldTouched(name: string): void;
  setFieldError(name: string, message?: string): void;
  /** Gives the function that stores a typed text. */
  handleChange(name: string): (text: string) => void;
  handleSubmit(): void;
  submitForm(): Promise<void>;
  validateForm(): Promise<Partial<Record<string, string>>>;
  /** A field tells where it stands: a failed submit scrolls to the first one with an error. */
  place(name: string, view: View | null): void;
}

export const FormContext = createContext<FormState | null>(null);
bridgeIntoOverlays(FormContext);

export function useFormState() {
  const form = useContext(FormContext);
  if (!form) throw new Error('A form field stands outside an AppForm.');
  return form;
}
