import { Chip } from './Chip';
import { c } from './theme';

interface Props {
  label: string;
  on: boolean;
  color?: string;
  onPress: () => void;
}

/** A yes or a no: ticked or crossed. */
export function FlagChip({ label, on, color = c.basil, onPress }: Props) {
  return <Chip small color={color} label={`${on ? '✓' : '✕'} ${label}`} on={on} onPress={onPress} />;
}
