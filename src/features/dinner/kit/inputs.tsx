import type { ComponentProps } from 'react';
import { Text, View } from 'react-native';
import { Input } from '@/foundation/ui/Field';
import { c, themed } from '@/foundation/ui/theme';

type InputProps = ComponentProps<typeof Input>;

const LEAST_HEIGHT = 46;
const ROW_HEIGHT = 22;

export function SearchBox({ style, ...input }: InputProps) {
  return <Input {...input} style={[s.box, style]} />;
}

/** A field's name in bold, and a lighter hint after it. */
export function FieldLabel({ label, hint }: { label: string; hint?: string }) {
  return (
    <Text style={s.label}>
      {label}
      {!!hint && <Text style={s.hint}> {hint}</Text>}
    </Text>
  );
}

interface FieldProps extends InputProps {
  label?: string;
  hint?: string;
  rows?: number;
}

/** Fields that share a row share its width equally. */
export function Field({ label, hint, rows = 1, style, ...input }: FieldProps) {
  const minHeight = Math.max(LEAST_HEIGHT, input.multiline ? rows * ROW_HEIGHT : 0);
  return (
    <View style={s.field}>
      {!!label && <FieldLabel label={label} hint={hint} />}
      <SearchBox aria-label={label ?? input.placeholder} {...input} style={[{ minHeight }, style]} />
    </View>
  );
}

const s = themed(() => ({
  box: { width: '100%', minHeight: LEAST_HEIGHT, paddingHorizontal: 14, borderWidth: 1.5, fontSize: 16 },
  // Full width plus shrinking fills a row. `flex` would also change the height inside a column.
  field: { width: '100%', minWidth: 0, flexShrink: 1, gap: 6 },
  label: { fontSize: 14.5, fontWeight: '700', color: c.ink },
  hint: { fontSize: 13.5, fontWeight: '400', color: c.muted },
}));
