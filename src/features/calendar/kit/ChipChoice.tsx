import { Chip } from '@/foundation/ui/Chip';
import { ChipRow } from '@/foundation/ui/ChipRow';
import { OneOf, type OneOfProps } from '@/foundation/ui/OneOf';

interface ChoiceProps<Value> extends OneOfProps<Value> {
  heading?: string;
  color?: string;
}

/** Small chips of which the one for `value` is lit. */
export function ChipChoice<Value>({ heading, color, ...choice }: ChoiceProps<Value>) {
  return (
    <ChipRow label={heading}>
      <OneOf as={Chip} look={{ small: true, color }} {...choice} />
    </ChipRow>
  );
}
