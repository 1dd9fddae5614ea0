import { useState } from 'react';
import { router } from 'expo-router';
import { useUnsaved } from '@/foundation/ui/edit/useUnsaved';
import { Field } from '@/foundation/ui/Field';
import { Card } from '@/foundation/ui/layout';
import { LoneBtn } from '@/foundation/ui/LoneBtn';
import { H, P } from '@/foundation/ui/text';
import { tryVoice, useVoices } from '@/kits/speech/speech';
import { useCatalogue } from '../voices/calls';
import { VoiceLine } from '../voices/VoiceLine';
import { VoicePicker } from '../voices/VoicePicker';
import type { SendRequest } from './records';

const WORDS_MAX = 300;
const EXAMPLE = 'Dinner is ready!';
const FAMILY_VOICE = 'The family’s “say this” voice';

export function SayCard({ send }: { send: SendRequest }) {
  const voices = useVoices();
  const { cat, err, download } = useCatalogue();
  const [text, setText] = useState('');
  const [said, setSaid] = useState('');
  const [voice, setVoice] = useState('');
  const [picking, setPicking] = useState(false);
  const sample = text.trim() || EXAMPLE;
  useUnsaved(!!text.trim() && text !== said);

  async function say() {
    if (await send({ kind: 'say', text, ...(voice && { voice }) }, 'Sent')) setSaid(text);
  }

  return (
    <Card>
      <H>Say something</H>
      {voices.known && !voices.ok && (
        <P muted>The voice isn’t set up on the server yet; the message is sent anyway.</P>
      )}
      <Field
        label="Words"
        placeholder={EXAMPLE}
        maxLength={WORDS_MAX}
        multiline
        value={text}
        onChangeText={setText}
      />
      <VoiceLine
        label="Voice"
        value={voice}
        none={`${FAMILY_VOICE} (Admin → Voices)`}
        cat={cat}
        err={err}
        onChange={() => setPicking(true)}
        onTry={() => tryVoice(sample, voice, null, 'say')}
      />
      <LoneBtn label="Say it" kind="primary" onPress={say} />
      <LoneBtn
        label="📣 Broadcast: phones, computers and speakers too"
        onPress={() => router.push('/broadcast')}
      />
      {picking && (
        <VoicePicker
          title="Voice for this message"
          value={voice}
          none={FAMILY_VOICE}
          sample={sample}
          cat={cat}
          download={download}
          err={err}
          onPick={setVoice}
          onClose={() => setPicking(false)}
        />
      )}
    </Card>
  );
}
