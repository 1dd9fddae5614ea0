import { OneOf, type OneOfProps } from '@/foundation/ui/OneOf';
import { Chip } from './Chip';

interface ChoicesProps<Value> extends OneOfProps<Value> {
  color?: string;
  /** Shown on one more chip when the value is none of the options. */
  otherLabel?: string;
}

export function ChipChoices<Value>({ color, otherLabel, ...choice }: ChoicesProps<Value>) {
  const isOther = !choice.options.some(([option]) => option === choice.value);
  return (
    <>
      <OneOf as={Chip} look={{ color }} {...choice} />
      {!!otherLabel && isOther && <Chip label={otherLabel} on />}
    </>
  );
}
