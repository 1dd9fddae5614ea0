import { View } from 'react-native';
import { useUnsaved } from '@/foundation/ui/edit/useUnsaved';
import { Field } from '@/foundation/ui/Field';
import { useFields } from '@/foundation/ui/hooks/useFields';
import { SheetButtons } from '@/foundation/ui/SheetButtons';
import { Err, P } from '@/foundation/ui/text';
import { scaledSize, themed } from '@/foundation/ui/theme';
import { Sheet } from '../kit/Sheet';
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

const bodyOf = ({ lastFrost, firstFrost, beds }: ReturnType<typeof textsOf>) => ({
  lastFrost: lastFrost.trim(),
  firstFrost: firstFrost.trim(),
  beds: bedsIn(beds),
});

export function SettingsSheet({ page: { settings }, onClose, onSaved }: SheetEnds & { page: GardenPage }) {
  const { draft: texts, start, changed, field } = useFields(() => textsOf(settings));
  const { error, send } = useSheetWrite(onSaved);
  const save = () => send(() => saveSettings(bodyOf(start), bodyOf(texts)), 'Saved');

  useUnsaved(changed, save);

  return (
    <Sheet title="⚙ Garden settings" onClose={onClose}>
      <P muted>
        Weather for: <P bold>{townText(settings)}</P>
      </P>
      <TownBtn settings={settings} />
      <View style={s.frosts}>
        <Field
          label="Last spring frost (MM-DD)"
          placeholder="05-05"
          boxStyle={s.frost}
          {...field('lastFrost')}
        />
        <Field
          label="First fall frost (MM-DD)"
          placeholder="10-12"
          boxStyle={s.frost}
          {...field('firstFrost')}
        />
      </View>
      <Field label="Beds (separated by commas)" {...field('beds')} />
      <Err msg={error} />
      <SheetButtons onCancel={onClose} onSave={save} />
    </Sheet>
  );
}

const s = themed(() => ({
  frosts: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  // Side by side only where neither label needs a second line.
  frost: { flexGrow: 1, flexBasis: scaledSize(180) },
}));
