import { useState } from 'react';
import { Btn } from '@/foundation/ui/Btn';
import { SavedNote } from '@/foundation/ui/edit/SavedNote';
import { Card, Row } from '@/foundation/ui/layout';
import { PageNotLoaded } from '@/foundation/ui/NotLoaded';
import { Outcome } from '@/foundation/ui/Outcome';
import { Screen } from '@/foundation/ui/Screen';
import { H, P } from '@/foundation/ui/text';
import type { VoiceId } from '@/kits/speech/records';
import { tryVoice } from '@/kits/speech/speech';
import { useCatalogue } from './calls';
import { useVoiceSettings } from './useVoiceSettings';
import { VoiceLine } from './VoiceLine';
import { VoicePicker } from './VoicePicker';
import { VOICE_ROWS, VOICE_SPEEDS, type VoiceRow } from './voiceRows';

/** The page on which a grown-up chooses who speaks, and how fast. */
export function FamilyVoices() {
  const { settings, error, note, pickVoice, pickSpeed } = useVoiceSettings();
  const { cat, err, download } = useCatalogue();
  const [picking, setPicking] = useState<VoiceRow | null>(null);

  if (!settings) {
    return (
      <Screen title="Voices">
        <PageNotLoaded error={error} />
      </Screen>
    );
  }

  const speed = settings.speed || 1;
  const familyVoice = settings.default ?? '';
  return (
    <Screen title="🔊 Voices">
      {!picking && <Outcome error={error || err || ''} />}
      {!!note && (
        <Card>
          <SavedNote note={`✅ ${note}`} />
        </Card>
      )}
      <Card>
        <H>Who speaks</H>
        <P muted>
          For every kitchen screen and phone in the family. Natural voices come from Hobri’s voice server; if
          it doesn’t answer, the backup voice speaks. Backup voices download to the server the first time you
          pick one.
        </P>
        {VOICE_ROWS.map((row) => (
          <VoiceLine
            key={row.key}
            label={row.label}
            value={settings[row.key] ?? ''}
            none={row.none}
            cat={cat}
            onChange={() => setPicking(row)}
            onTry={() => tryVoice(row.sample, settings[row.key] || familyVoice, speed)}
          />
        ))}
      </Card>
      <Speed saved={speed} voice={familyVoice} onPick={pickSpeed} />
      {picking && (
        <VoicePicker
          title={picking.label}
          value={settings[picking.key] ?? ''}
          sample={picking.sample}
          none={picking.none}
          backupOnly={picking.key === 'fallback'}
          speed={speed}
          cat={cat}
          download={download}
          err={error || err}
          onPick={(voice) => pickVoice(picking.key, voice)}
          onClose={() => setPicking(null)}
        />
      )}
    </Screen>
  );
}

interface SpeedProps {
  saved: number;
  voice: VoiceId;
  onPick: (speed: number) => unknown;
}

function Speed({ saved, voice, onPick }: SpeedProps) {
  return (
    <Card aria-label="Speed">
      <H>🐢 Speed</H>
      <P muted>How fast every voice talks. Slower is easier for little ones.</P>
      <Row>
        {VOICE_SPEEDS.map((speed) => {
          const on = Math.abs(speed - saved) < 0.01;
          const label = speed === 1 ? 'Normal' : `${speed}×`;
          return <Btn key={speed} label={label} on={on} onPress={() => onPick(speed)} />;
        })}
        <Btn label="▶ Try it" onPress={() => tryVoice('This is how fast I talk.', voice, saved)} />
      </Row>
    </Card>
  );
}
