import type { ComponentProps } from 'react';
import { Platform } from 'react-native';
import { Field } from './Field';

/** For a key, a PIN or any other secret but the family's password, which a browser would otherwise fill in. */
export function SecretField(props: ComponentProps<typeof Field>) {
  return (
    <Field
      secureTextEntry
      autoCapitalize="none"
      // Only phones heed "off" here, and for a new password they would offer to make one up.
      autoComplete={Platform.OS === 'web' ? 'new-password' : 'off'}
      {...props}
    />
  );
}
