import type { InputFields, InputKind } from '../records';

export interface InputProps<Kind extends InputKind> {
  input: InputFields[Kind];
  disabled: boolean;
  /** Gets the answer's code. */
  onDone: (value: number) => unknown;
  say: (text: string) => void;
}
