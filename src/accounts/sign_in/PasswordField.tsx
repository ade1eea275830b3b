/*
 * Binds a masked box to the form value `password`; callers may change its label or placeholder,
 * but masking and icon come after their props and can't be overridden.
 */
import { useState } from 'react';

import { AppFormField, type AppFormFieldProps } from '@/ui/forms/AppFormField';

/** Hides what is typed until the eye is pressed. */
export function PasswordField(props: Omit<AppFormFieldProps, 'name'>) {
  // Kept per mount, so the password is hidden again whenever the screen is opened anew.
  const [masked, setMasked] = useState(true);
  return (
    <AppFormField
      name="password"
      placeholder="Password"
      autoCorrect={false}
      autoCapitalize="none"
      autoComplete="current-password"
      clearButtonMode="while-editing"
      {...props}
      secureTextEntry={masked}
      icon={masked ? 'eye' : 'eye-off'}
      iconSize={44}
      iconLabel={masked ? 'Show password' : 'Hide password'}
      onPress={() => setMasked(!masked)}
    />
  );
}
