import { ChipRow } from '@/foundation/ui/ChipRow';
import { P } from '@/foundation/ui/text';
import { PickChip } from './PickChip';

interface Props {
  title: string;
  /** The label of the "none" choice. */
  none: string;
  options: { id: string; name: string }[];
  value: string | null | undefined;
  onChange: (value: string | null) => void;
}

export function OneOrNone({ title, none, options, value, onChange }: Props) {
  return (
    <>
      <P bold>{title}</P>
      <ChipRow spoken={title}>
        <PickChip label={none} on={value == null} onPress={() => onChange(null)} />
        {options.map(({ id, name }) => (
          <PickChip key={id} label={name} on={value === id} onPress={() => onChange(id)} />
        ))}
      </ChipRow>
    </>
  );
}
