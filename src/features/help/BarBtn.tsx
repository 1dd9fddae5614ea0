import { Pill } from '@/foundation/ui/Pill';

export function BarBtn({ label, onPress }: { label: string; onPress: () => unknown }) {
  return <Pill label={label} onPress={onPress} style={{ paddingHorizontal: 12 }} />;
}
