import type { ComponentProps } from 'react';
import { Field } from '@/foundation/ui/Field';
import { digitsOf } from '../words';
import { LONGEST_PIN } from './pinLength';

interface Props extends ComponentProps<typeof Field> {
  onChangeText: (pin: string) => void;
}

/** Takes digits only, and shows none of them. */
export function NewPinField({ onChangeText, ...field }: Props) {
  return (
    <Field
      inputMode="numeric"
      secureTextEntry
      // So that a browser doesn't fill in the grown-up's password.
      autoComplete="new-password"
      onChangeText={(text) => onChangeText(digitsOf(text).slice(0, LONGEST_PIN))}
      {...field}
    />
  );
}
