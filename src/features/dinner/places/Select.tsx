import { useState } from 'react';
import { Text, View } from 'react-native';
import { Group } from '@/foundation/ui/layout';
import { Tap } from '@/foundation/ui/Tap';
import { themed } from '@/foundation/ui/theme';
import { dinnerPalette } from '../kit/look';
import { Sheet, SheetHead } from '../kit/Sheet';

interface Props<Value> {
  label: string;
  /** If `value` matches none of them, the first is shown. */
  options: readonly (readonly [Value, string])[];
  value: Value;
  onChange: (value: Value) => void;
}

/** A box that shows one choice, and opens a sheet with all of them. */
export function Select<Value>({ label, options, value, onChange }: Props<Value>) {
  const [open, setOpen] = useState(false);
  const [, shown] = options.find(([option]) => option === value) ?? options[0] ?? [];
  const close = () => setOpen(false);

  function choose(option: Value) {
    onChange(option);
    close();
  }

  return (
    <View style={s.select}>
      <Text style={s.label}>{label}</Text>
      <Tap label={`${label}: ${shown}`} onPress={() => setOpen(true)} style={s.box}>
        <Text numberOfLines={1} style={s.words}>
          {shown}
        </Text>
        <Text style={s.arrow}>▾</Text>
      </Tap>
      <Sheet open={open} onClose={close} wideMax={520}>
        <SheetHead title={label} onClose={close} />
        <Group role="radiogroup" aria-label={label} style={s.options}>
          {options.map(([option, words]) => (
            <Tap
              key={words}
              role="radio"
              on={words === shown}
              onPress={() => choose(option)}
              style={[s.box, words === shown && s.lit]}
            >
              <Text style={[s.words, words === shown && s.bold]}>{words}</Text>
            </Tap>
          ))}
        </Group>
      </Sheet>
    </View>
  );
}

const s = themed(() => {
  const p = dinnerPalette();
  return {
    select: { flex: 1, gap: 4 },
    label: { fontSize: 13, fontWeight: '700', color: p.muted },
    box: {
      minHeight: 46,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      paddingHorizontal: 14,
      borderWidth: 1.5,
      borderRadius: 12,
      borderColor: p.line,
      backgroundColor: p.card,
    },
    words: { flex: 1, fontSize: 16, color: p.ink },
    arrow: { fontSize: 16, color: p.muted },
    options: { gap: 8 },
    lit: { borderColor: p.tomato, backgroundColor: p.tomatoSoft },
    bold: { fontWeight: '700' },
  };
});
