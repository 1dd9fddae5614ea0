import { Chip } from '@/foundation/ui/Chip';
import { c } from '@/foundation/ui/theme';

interface Props {
  label: string;
  on: boolean;
  ticked?: boolean;
  onPress: () => void;
}

/** One of several to pick from: ticked while picked. */
export function PickChip({ label, on, onPress, ticked = on }: Props) {
  return <Chip small color={c.basil} label={ticked ? `✓ ${label}` : label} on={on} onPress={onPress} />;
}
