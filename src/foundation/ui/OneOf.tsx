import type { ComponentType } from 'react';

export type Options<Value> = readonly (readonly [value: Value, label: string])[];

export interface OneOfProps<Value> {
  options: Options<Value>;
  /** With no value, only an option that is null is lit: a server may leave out what is null. */
  value: Value | undefined;
  onChange: (value: Value) => unknown;
}

interface OptionProps {
  label: string;
  on: boolean;
  onPress: () => unknown;
}

interface Props<Value, Look> extends OneOfProps<Value> {
  /** The button, pill or chip that draws an option. */
  as: ComponentType<Look & OptionProps>;
  /** The further props that each of them gets. */
  look: NoInfer<Omit<Look, keyof OptionProps>>;
}

/** A button for each option, lit where it is the value. They go in a `Row` or a `ChipRow`. */
export function OneOf<Value, Look>({ as: Option, look, options, value, onChange }: Props<Value, Look>) {
  return options.map(([option, label], i) => (
    <Option
      key={i}
      {...(look as Look)}
      label={label}
      on={option === value || (option === null && value === undefined)}
      onPress={() => onChange(option)}
    />
  ));
}
