import { Text } from 'react-native';
import { Tap } from '@/foundation/ui/Tap';
import { H } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';

export function MenuTitle({ children }: { children: string }) {
  return <H style={s.title}>{children}</H>;
}

interface ItemProps {
  label: string;
  onPress: () => unknown;
  centered?: boolean;
}

export function Item({ label, onPress, centered }: ItemProps) {
  return (
    <Tap onPress={onPress} style={s.item}>
      <Text style={[s.label, centered && s.centered]}>{label}</Text>
    </Tap>
  );
}

export function BackItem({ onPress }: Pick<ItemProps, 'onPress'>) {
  return <Item label="←  Back" onPress={onPress} />;
}

const s = themed(() => ({
  title: { paddingVertical: 6, textAlign: 'center' },
  item: {
    minHeight: 46,
    paddingHorizontal: 14,
    paddingVertical: 8,
    justifyContent: 'center',
    borderRadius: 14,
    borderWidth: 1,
    borderColor: c.line,
    backgroundColor: c.cream,
  },
  label: { fontSize: 16, fontWeight: '700', color: c.ink },
  centered: { textAlign: 'center' },
}));
