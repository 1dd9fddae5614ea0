import type { BackupModel, LegacyVoice, NamedVoice, NaturalVoice } from '@/features/timers/voices/records';

/** Sample voices. `sounds` is the espeak-ng voice that plays each. */
type Played<Voice> = Voice & { sounds: string };

export const NATURAL_VOICES: Played<NaturalVoice>[] = [
  { id: 'kokoro:willow', label: 'Willow (warm, American)', language: 'English', sounds: 'en-us+f3' },
  { id: 'kokoro:poppy', label: 'Poppy (bright, British)', language: 'English', sounds: 'en-gb+f4' },
  { id: 'kokoro:jasper', label: 'Jasper (calm, American)', language: 'English', sounds: 'en-us+m3' },
  { id: 'kokoro:angus', label: 'Angus (cheerful, Scottish)', language: 'English', sounds: 'en-gb-scotland' },
  { id: 'kokoro:lucia', label: 'Lucía (clara)', language: 'Spanish', sounds: 'es+f3' },
];

export const HOSTS: Played<NamedVoice>[] = [
  { id: 'host:max', label: 'Big Max', sounds: 'en-us+m1' },
  { id: 'host:reginald', label: 'Sir Reginald', sounds: 'en-gb-x-rp+m1' },
];

function model(
  name: string,
  country: string,
  megabytes: number,
  sounds: string,
  more?: Partial<BackupModel>,
): Played<BackupModel> {
  const id = `piper:${name.toLowerCase()}`;
  const size = megabytes * 1_000_000;
  return {
    id,
    name,
    qualityLabel: 'Good',
    language: 'English',
    country,
    state: 'ready',
    size,
    speakers: 1,
    sounds,
    ...more,
  };
}

export const MODELS = [
  model('Jenny', 'Great Britain', 61, 'en-gb+f2'),
  model('Amy', 'United States', 62, 'en-us+f2'),
  model('Ryan', 'United States', 64, 'en-us+m2'),
  model('Choir', 'United States', 78, 'en-us+f1', { speakers: 4 }),
  model('Oliver', 'Great Britain', 114, 'en-gb+m4', { qualityLabel: 'Best', state: 'missing' }),
  model('Mateo', 'Mexico', 63, 'es-419', { language: 'Spanish', state: 'missing' }),
];

export const LEGACY_VOICES: LegacyVoice[] = [
  { id: 'jenny', label: 'Jenny (British)', ready: true, piper: 'piper:jenny' },
  { id: 'amy', label: 'Amy (American)', ready: true, piper: 'piper:amy' },
  { id: 'ryan', label: 'Ryan (American)', ready: true, piper: 'piper:ryan' },
  { id: 'host', label: 'Game show host', ready: true, piper: 'piper:ryan' },
];
