import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { same } from '@/foundation/ui/edit/cardEdit';
import { useUnsaved } from '@/foundation/ui/edit/useUnsaved';
import { Field } from '@/foundation/ui/Field';
import { SheetButtons } from '@/foundation/ui/SheetButtons';
import { Err, P } from '@/foundation/ui/text';
import { Sheet } from '@/kits/household/Sheet';
import { useSheetWrite, type SheetEnds } from '../kit/writes';
import { bedsIn } from './beds';
import { saveSettings } from './calls';
import type { GardenPage, GardenSettings } from './records';
import { TownBtn } from './TownBtn';
import { townText } from './words';

const textsOf = ({ lastFrost, firstFrost, beds }: GardenSettings) => ({
  lastFrost,
  firstFrost,
  beds: beds.join(', '),
});

export function SettingsSheet({ page: { settings }, onClose, onSaved }: SheetEnds & { page: GardenPage }) {
  const [start] = useState(() => textsOf(settings));
  const [texts, setTexts] = useState(start);
  const { error, send } = useSheetWrite(onSaved);
  const bound = (name: keyof typeof texts) => ({
    value: texts[name],
    onChangeText: (text: string) => setTexts((typed) => ({ ...typed, [name]: text })),
  });

  function save() {
    const body = {
      lastFrost: texts.lastFrost.trim(),
      firstFrost: texts.firstFrost.trim(),
      beds: bedsIn(texts.beds),
    };
    return send(() => saveSettings(body), 'Saved');
  }

  useUnsaved(!same(texts, start), save);

  return (
    <Sheet title="⚙ Garden settings" onClose={onClose}>
      <P muted>
        Weather for: <P bold>{townText(settings)}</P>
      </P>
      <TownBtn settings={settings} onLeave={onClose} />
      <View style={s.frosts}>
        <Field
          label="Last spring frost (MM-DD)"
          placeholder="05-05"
          boxStyle={s.frost}
          {...bound('lastFrost')}
        />
        <Field
          label="First fall frost (MM-DD)"
          placeholder="10-12"
          boxStyle={s.frost}
          {...bound('firstFrost')}
        />
      </View>
      <Field label="Beds (separated by commas)" {...bound('beds')} />
      <Err msg={error} />
      <SheetButtons onCancel={onClose} onSave={save} />
    </Sheet>
  );
}

const s = StyleSheet.create({
  frosts: { flexDirection: 'row', alignItems: 'flex-end', gap: 10 },
  frost: { flex: 1 },
});
