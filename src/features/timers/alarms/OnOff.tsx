import { Btn } from '@/foundation/ui/Btn';

export function OnOff({ on, onPress }: { on: boolean; onPress: () => unknown }) {
  return <Btn label={on ? 'On' : 'Off'} on={on} style={{ minWidth: 72 }} onPress={onPress} />;
}
