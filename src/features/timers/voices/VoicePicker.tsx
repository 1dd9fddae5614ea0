import { useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { ENGLISH_ONLY } from '@/foundation/language/t';
import { Btn } from '@/foundation/ui/Btn';
import { Choice } from '@/foundation/ui/Choice';
import { Group } from '@/foundation/ui/layout';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { Sheet } from '@/foundation/ui/overlay/Sheet';
import { Err, H, P } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';
import type { VoiceId } from '@/kits/speech/records';
import { tryVoice } from '@/kits/speech/speech';
import { ENGLISH, firstTab, languagesOf, pickerRows, type PickerRow, type PickerTab } from './pickerRows';
import type { VoiceCatalogue } from './records';
import { modelId, modelOf } from './voiceNames';
import { SpeakerStepper, VoiceOption } from './VoiceOption';
import { FAMILY_SAMPLE } from './voiceRows';

interface Props {
  title: string;
  value: VoiceId;
  onPick: (voice: VoiceId) => unknown;
  onClose: () => unknown;
  sample?: string;
  speed?: number;
  /** If given, adds a row with this label for choosing no voice. */
  none?: string;
  backupOnly?: boolean;
  cat: VoiceCatalogue | null;
  download: (voice: VoiceId) => unknown;
  /** Why a pick or a download failed. The page's own error line lies behind the picker. */
  err?: string | null;
}

const TABS = [
  ['natural', 'Natural voices'],
  ['hosts', 'Game show hosts'],
  ['backup', 'Backup voices'],
] as const;

/** The list keeps one height on every tab, so that the tabs stay under the finger. */
const LIST_SHARE_OF_WINDOW = 0.6;

export function VoicePicker(props: Props) {
  const { title, value, onPick, onClose, none, backupOnly, cat, err } = props;
  const naturalOffered = !backupOnly && !!cat?.kokoro.up;
  const [tab, setTab] = useState<PickerTab>(() => firstTab(value, naturalOffered));
  const [wanted, setWanted] = useState(ENGLISH);
  const languages = cat ? languagesOf(cat, tab, ENGLISH_ONLY) : [];
  const language = languages.includes(wanted) ? wanted : (languages[0] ?? wanted);
  const height = useWindowDimensions().height * LIST_SHARE_OF_WINDOW;

  return (
    <Sheet label={title} anchor="center" onClose={onClose} panelStyle={s.panel}>
      <View style={s.head}>
        <H style={s.title}>{title}</H>
        <Btn label="Done" kind="primary" onPress={onClose} />
      </View>
      <Err msg={err} />
      {!backupOnly && (
        <Choice options={naturalOffered ? TABS : TABS.slice(1)} value={tab} onChange={setTab} />
      )}
      {cat && !backupOnly && !naturalOffered && (
        <P muted>
          {cat.kokoro.on
            ? 'The natural voices aren’t answering right now; the backup voices work.'
            : 'Natural voices aren’t set up on this server; the backup voices work.'}
        </P>
      )}
      {tab !== 'hosts' && languages.length > 1 && (
        <ScrollView horizontal>
          <Choice options={languages.map((name) => [name, name])} value={language} onChange={setWanted} />
        </ScrollView>
      )}
      <Group role="radiogroup" aria-label={title}>
        {/* The key starts each list at its top. */}
        <ScrollView
          key={tab + language}
          nestedScrollEnabled
          style={{ height }}
          contentContainerStyle={s.list}
        >
          {none !== undefined && <VoiceOption title={none} selected={!value} onPress={() => onPick('')} />}
          {!cat && <NotLoaded quiet error={err} />}
          {cat && tab === 'backup' && !cat.piperReady && (
            <P muted>The backup voice program isn’t set up on this server.</P>
          )}
          {cat &&
            pickerRows(cat, tab, language).map((row) => <ListedVoice key={row.id} row={row} {...props} />)}
        </ScrollView>
      </Group>
    </Sheet>
  );
}

function ListedVoice({
  row,
  value,
  onPick,
  sample = FAMILY_SAMPLE,
  speed = 1,
  cat,
  download,
}: Props & { row: PickerRow }) {
  const selected = modelId(value) === row.id;
  const model = modelOf(cat, row.id);

  function choose() {
    if (model?.state === 'missing' || model?.state === 'failed') download(row.id);
    onPick(row.id);
  }

  return (
    <VoiceOption
      title={row.title}
      line={row.line}
      selected={selected}
      onPress={choose}
      end={
        <Btn
          label="▶ Try"
          disabled={!row.tryable}
          onPress={() => tryVoice(sample, selected ? value : row.id, speed)}
        />
      }
    >
      {selected && model && model.speakers > 1 && (
        <SpeakerStepper voice={value} speakers={model.speakers} onPick={onPick} />
      )}
    </VoiceOption>
  );
}

const s = themed(() => ({
  panel: { backgroundColor: c.card },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { flex: 1 },
  list: { gap: 8 },
}));
