import { Chip } from '@/features/calendar/kit/Chip';

interface Props {
  label: string;
  color: string;
  on: boolean;
  onChange: (on: boolean) => void;
}

export function SwitchChip({ label, color, on, onChange }: Props) {
  return (
    <Chip small label={`${on ? '✓' : '✕'} ${label}`} color={color} on={on} onPress={() => onChange(!on)} />
  );
}
