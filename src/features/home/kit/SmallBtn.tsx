import { Text } from 'react-native';
import { Tap } from '@/foundation/ui/Tap';
import { c, themed } from '@/foundation/ui/theme';

interface Props {
  label: string;
  onPress: () => unknown;
  primary?: boolean;
}

export function SmallBtn({ label, onPress, primary }: Props) {
  return (
    <Tap onPress={onPress} hitSlop={4} style={[s.button, primary && s.primary]}>
      <Text numberOfLines={1} style={[s.label, primary && s.primaryLabel]}>
        {label}
      </Text>
    </Tap>
  );
}

const s = themed(() => ({
  button: {
    minHeight: 40,
    paddingHorizontal: 16,
    borderRadius: 999,
    borderWidth: 2,
    borderColor: c.line,
    alignItems: 'center',
    justifyContent: 'center',
  },
  primary: { backgroundColor: c.tomato, borderColor: c.tomato },
  label: { fontSize: 16, fontWeight: '700', color: c.muted },
  primaryLabel: { color: '#fff' },
}));
