import { api, post } from '@/foundation/server/api';
import { useSwr } from '@/foundation/ui/hooks/useLoad';
import { usePoll } from '@/foundation/ui/hooks/usePoll';
import type { VoiceId, VoiceSettings } from '@/kits/speech/records';
import type { VoiceCatalogue } from './records';
import { modelId } from './voiceNames';

const SETTINGS = '/v1/voice/settings';
const DOWNLOAD_POLL_MS = 3000;

export const loadVoices = () => api<VoiceSettings>(SETTINGS);
export const useSavedVoices = () => useSwr<VoiceSettings>(SETTINGS);

/** Returns the whole settings after the change. */
export const saveVoices = (change: Partial<VoiceSettings>) => post<VoiceSettings>(SETTINGS, change);

/** The server's voices, loaded again and again while one of them downloads. */
export function useCatalogue() {
  const { data, error, reload, write } = useSwr<VoiceCatalogue>('/v1/tts/catalogue');
  usePoll(reload, DOWNLOAD_POLL_MS, { on: !!data?.piper.some((model) => model.state === 'downloading') });
  const download = (voice: VoiceId) => write(() => post('/v1/tts/download', { voice: modelId(voice) }));
  return { cat: data ?? null, err: error || null, reload, download };
}
