import type { ComponentProps } from 'react';
import { Field } from '@/foundation/ui/Field';
import { keyboard } from '@/foundation/ui/keyboard/keyboard';

type Props = Partial<ComponentProps<typeof Field>>;

export function EmailField(props: Props) {
  return (
    <Field
      label="Email"
      autoCapitalize="none"
      inputMode="email"
      autoComplete="email"
      textContentType="username"
      {...props}
    />
  );
}

export function PasswordField(props: Props) {
  return (
    <Field
      label="Password"
      secureTextEntry
      autoCapitalize="none"
      autoComplete="current-password"
      {...props}
      // In a browser Enter presses the form's own button, which then has the focus if the server refuses.
      {...keyboard.enterMovesOn}
    />
  );
}

export function NewPasswordField(props: Props) {
  return <PasswordField label="Password (12 or more characters)" autoComplete="new-password" {...props} />;
}
