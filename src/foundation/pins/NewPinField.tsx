import type { ComponentProps } from 'react';
import { SecretField } from '@/foundation/ui/SecretField';
import { digitsOf } from '../words';
import { LONGEST_PIN } from './pinLength';

interface Props extends ComponentProps<typeof SecretField> {
  onChangeText: (pin: string) => void;
}

/** Takes digits only, and shows none of them. */
export function NewPinField({ onChangeText, ...field }: Props) {
  return (
    <SecretField
      inputMode="numeric"
      onChangeText={(text) => onChangeText(digitsOf(text).slice(0, LONGEST_PIN))}
      {...field}
    />
  );
}
