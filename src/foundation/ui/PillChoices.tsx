import { OneOf, type OneOfProps } from './OneOf';
import { Pill, type PillProps } from './Pill';

/** One of several pills. They go in a `ChipRow`. */
export function PillChoices<Value>({ color, ...choice }: OneOfProps<Value> & Pick<PillProps, 'color'>) {
  return <OneOf as={Pill} look={{ color }} {...choice} />;
}
