import type { VoiceId, VoiceSettings, VoiceUse } from './records';

const FNV_BASIS = 2_166_136_261;
const FNV_PRIME = 16_777_619;
const DJB2_START = 5381;

/** The voice asked for, else the family's voice for this use, else the family voice. */
export function voiceFor(
  settings: VoiceSettings,
  use: VoiceUse = 'default',
  voice?: VoiceId | null,
): VoiceId {
  return voice || settings[use] || settings.default || '';
}

export function engineOf(voice: VoiceId): 'kokoro' | 'piper' {
  return /^(kokoro|host):/.test(voice) ? 'kokoro' : 'piper';
}

const hex = (hash: number) => (hash >>> 0).toString(16).padStart(8, '0');

/** "v", then the FNV-1a and djb2 hashes of all that makes the clip, taken over UTF-16 units. */
export function clipName(household: string, voice: VoiceId, speed: number, text: string): string {
  const key = [household, engineOf(voice), voice, speed.toFixed(2), text].join('\0');
  let fnv = FNV_BASIS;
  let djb2 = DJB2_START;
  for (let i = 0; i < key.length; i++) {
    const unit = key.charCodeAt(i);
    fnv = Math.imul(fnv ^ unit, FNV_PRIME);
    djb2 = (Math.imul(djb2, 33) + unit) | 0;
  }
  return `v${hex(fnv)}${hex(djb2)}`;
}

export function prefetchDue(lastDay: string | null, day: string): boolean {
  return lastDay !== day;
}
