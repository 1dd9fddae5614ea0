import { Text } from 'react-native';
import { personColor } from '@/foundation/ui/personColor';
import { legible, scaledSize } from '@/foundation/ui/theme';

interface Props {
  person: { id: string; name: string; color?: string | null };
  size?: number;
}

export function PersonName({ person, size = 18 }: Props) {
  const color = legible(personColor(person));
  return <Text style={{ color, fontSize: scaledSize(size), fontWeight: '800' }}>{person.name}</Text>;
}
