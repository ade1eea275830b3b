import { useEffect, useRef } from 'react';

import { saveTyped } from '@/core/forms/saveTyped';

import { useFormState } from './formState';

interface Props<Values> {
  /** Gets all values of the form. */
  save: (values: Values) => Promise<unknown>;
  /** Changes with what is chosen rather than typed, which is saved at once. */
  chosen?: string;
}

/** Saves the form around it while somebody types, and when it closes. A form that was only opened saves nothing. */
export function SaveTyped<Values extends object>({ save, chosen = '' }: Props<Values>) {
  const values = useFormState().values as Values;
  const newest = useRef(save);
  useEffect(() => {
    newest.current = save;
  });
  const form = useRef<ReturnType<typeof saveTyped<Values>>>(undefined);
  const last = useRef({ text: JSON.stringify(values), chosen });
  useEffect(() => {
    const now = { text: JSON.stringify(values), chosen };
    const before = last.current;
    if (now.text === before.text && now.chosen === before.chosen) return;
    last.current = now;
    form.current ??= saveTyped((typed) => newest.current(typed));
    form.current.change(values);
    if (now.chosen !== before.chosen) form.current.flush();
  }, [values, chosen]);
  useEffect(() => () => form.current?.flush(), []);
  return null;
}
