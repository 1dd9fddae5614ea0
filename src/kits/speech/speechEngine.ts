import type { AudioPlayer } from '@/native/audio.types';
import type { ClipFolder } from '@/native/clipFolder.types';
import { createClipCache } from './clipCache';
import { createClipSource } from './clipSource';
import type { SpeechServer } from './records';
import { createSpeaker } from './speaker';
import { createVoicesRecord } from './voicesRecord';

export function createSpeechEngine(
  server: SpeechServer,
  folder: ClipFolder,
  makePlayer: (address: string) => AudioPlayer,
) {
  const cache = createClipCache(folder);
  const voices = createVoicesRecord(server, cache);
  const clips = createClipSource(server, cache, voices);
  const speaker = createSpeaker(clips, makePlayer);

  /** Forgets the household's voices and everything that was said in them. */
  async function forgetSpeech() {
    speaker.stopSpeaking();
    voices.forget();
    clips.forget();
    await cache.clearClips();
  }

  return {
    ...speaker,
    keepReady: clips.keepReady,
    prefetchPhrases: clips.prefetchPhrases,
    voices,
    forgetSpeech,
  };
}
