import { Pill } from '@/foundation/ui/Pill';
import { c, themed } from '@/foundation/ui/theme';

interface Props {
  label: string;
  onPress: () => unknown;
  primary?: boolean;
  fontSize?: number;
}

export function SmallBtn({ label, onPress, primary, fontSize = 16 }: Props) {
  return (
    <Pill
      label={label}
      onPress={onPress}
      hitSlop={4}
      minHeight={40}
      fontSize={fontSize}
      numberOfLines={1}
      style={[s.button, primary && s.primary]}
      textStyle={[s.label, primary && s.primaryLabel]}
    />
  );
}

const s = themed(() => ({
  button: { paddingHorizontal: 16, backgroundColor: 'transparent' },
  primary: { backgroundColor: c.tomato, borderColor: c.tomato },
  label: { fontWeight: '700', color: c.muted },
  primaryLabel: { color: '#fff' },
}));
