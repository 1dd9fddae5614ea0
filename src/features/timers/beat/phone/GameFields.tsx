import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Field } from '@/foundation/ui/Field';
import { Row } from '@/foundation/ui/layout';
import { P } from '@/foundation/ui/text';
import { digitsOf } from '@/foundation/words';
import { tryVoice } from '@/kits/speech/speech';
import { useCatalogue } from '../../voices/calls';
import { VoiceLine } from '../../voices/VoiceLine';
import { VoicePicker } from '../../voices/VoicePicker';
import { READY_SET_GO } from '../phrases';
import { useMoney } from '../useMoney';
import type { GameDraft } from './draft';

interface Props {
  draft: GameDraft;
  onChange: (change: Partial<GameDraft>) => void;
}

export function GameFields({ draft, onChange }: Props) {
  const { many } = useMoney();
  const text = (key: keyof GameDraft, maxLength?: number) => ({
    value: draft[key],
    maxLength,
    onChangeText: (typed: string) => onChange({ [key]: typed }),
  });
  const digits = (key: keyof GameDraft, maxLength?: number) => ({
    ...text(key, maxLength),
    inputMode: 'numeric' as const,
    onChangeText: (typed: string) => onChange({ [key]: digitsOf(typed) }),
  });

  return (
    <>
      <Row style={s.fields}>
        <Field label="Name" placeholder="Clean Sweep" boxStyle={s.long} {...text('title', 40)} />
        <Field label="Emoji" boxStyle={s.short} {...text('emoji', 4)} />
        <Field label="Minutes (1–60)" boxStyle={s.short} {...digits('minutes')} />
      </Row>
      <Field label={`What earns ${many}`} placeholder="Every toy back in its box" {...text('rules', 300)} />
      <P muted>
        {`Countdown ${many} (optional): start with a number and lose 1 as time goes by. The faster they finish, the more they keep.`}
      </P>
      <Row style={s.fields}>
        <Field
          label="Start with (empty or 0 = off, max 100)"
          placeholder="20"
          boxStyle={s.long}
          {...digits('start', 3)}
        />
        <Field
          label="Lose 1 every … minute(s) (1–10)"
          placeholder="1"
          boxStyle={s.long}
          {...digits('every', 2)}
        />
      </Row>
      <Field
        label="Announcement (optional, read out first; {players} = the names)"
        multiline
        {...text('intro', 600)}
      />
      <Field label="Go line (optional)" placeholder={READY_SET_GO} {...text('go', 200)} />
      <GameVoice draft={draft} onChange={onChange} />
    </>
  );
}

function GameVoice({ draft, onChange }: Props) {
  const { cat, err, download } = useCatalogue();
  const [picking, setPicking] = useState(false);
  const sample = draft.go || READY_SET_GO;
  return (
    <>
      <VoiceLine
        label="Voice"
        value={draft.voice}
        none="The family’s Beat the Clock voice (Admin → Voices)"
        cat={cat}
        onChange={() => setPicking(true)}
        onTry={() => tryVoice(sample, draft.voice, null, 'beat')}
      />
      {picking && (
        <VoicePicker
          title="Voice for this game"
          none="The family’s Beat the Clock voice"
          value={draft.voice}
          sample={sample}
          cat={cat}
          download={download}
          err={err}
          onPick={(voice) => onChange({ voice })}
          onClose={() => setPicking(false)}
        />
      )}
    </>
  );
}

const s = StyleSheet.create({
  fields: { alignItems: 'flex-end' },
  long: { flexGrow: 4, flexBasis: 260 },
  short: { flexGrow: 1, flexBasis: 120 },
});
