import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Tap } from '@/foundation/ui/Tap';
import { Boxed, Muted } from '../kit/blocks';
import { DBtn } from '../kit/buttons';
import { asGrown, useGrown } from '../kit/grown';
import { Field } from '../kit/inputs';
import { Bold, Plain } from '../kit/text';
import { orToast, toast } from '../kit/toast';
import { saveStaples } from './calls';

const TITLE = 'Things we always have';

export function Staples({ staples, reload }: { staples: string[]; reload: () => Promise<void> }) {
  const grown = useGrown();
  const [open, setOpen] = useState(false);
  // What was typed outlasts every reload until it is saved.
  const [edited, setEdited] = useState<string>();
  const text = edited ?? staples.join('\n');

  async function save() {
    await saveStaples(text);
    toast('Saved');
    await reload();
    setEdited((latest) => (latest === text ? undefined : latest));
  }

  return (
    <Boxed>
      <Tap aria-expanded={open} onPress={() => setOpen(!open)} hitSlop={14}>
        <Plain>
          {open ? '▼' : '▶\uFE0E'} <Bold>{TITLE}</Bold> <Muted>— never added to the shopping list</Muted>
        </Plain>
      </Tap>
      {open && !grown && <Plain>{staples.join(', ') || 'None yet.'}</Plain>}
      {open && grown && (
        <>
          <Muted small>One per line. Salt, pepper and water are usually here.</Muted>
          <Field
            aria-label={TITLE}
            multiline
            rows={5}
            autoCapitalize="none"
            value={text}
            onChangeText={setEdited}
          />
          <View style={s.button}>
            <DBtn label="Save" size="small" onPress={asGrown(() => orToast(save))} />
          </View>
        </>
      )}
    </Boxed>
  );
}

const s = StyleSheet.create({ button: { flexDirection: 'row' } });
