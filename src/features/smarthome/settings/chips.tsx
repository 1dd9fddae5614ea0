import { Chip } from '@/features/calendar/kit/Chip';
import { c } from '@/foundation/ui/theme';

interface Props {
  label: string;
  on: boolean;
  onPress: () => void;
}

/** One of several to pick from: ticked while picked. */
export function PickChip({ label, on, onPress, ticked = on }: Props & { ticked?: boolean }) {
  return <Chip small color={c.basil} label={ticked ? `✓ ${label}` : label} on={on} onPress={onPress} />;
}

/** A yes or a no: ticked or crossed. */
export function FlagChip({ label, on, onPress }: Props) {
  return <Chip small color={c.basil} label={`${on ? '✓' : '✕'} ${label}`} on={on} onPress={onPress} />;
}
