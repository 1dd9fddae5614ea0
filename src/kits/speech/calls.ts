import { isOffline } from '@/foundation/offline/offline';
import { baseGet, baseHeaders, fileUrl } from '@/foundation/server/api';
import { query } from '@/foundation/server/path';
import { current } from '@/foundation/session/session';
import type { ClipRequest, SpeechServer, VoicesInfo, WordTimings } from './records';

const clipQuery = ({ text, voice, speed }: ClipRequest) => query({ t: text, v: voice, r: speed });

/** Speech goes by the device's own token, so that a turn which ends mid-sentence cuts nothing off. */
export const speechServer: SpeechServer = {
  household: () => current.me?.household.id,
  isOffline,
  headers: baseHeaders,
  clipAddress: (request) => fileUrl(`/v1/tts${clipQuery(request)}`),
  voices: () => baseGet<VoicesInfo>('/v1/tts/voices'),
  async wordTimings(request) {
    try {
      const answer = await fetch(fileUrl(`/v1/tts/words${clipQuery(request)}`), { headers: baseHeaders() });
      const body: { words?: WordTimings } = answer.ok ? await answer.json() : {};
      return body.words ?? null;
    } catch {
      // The clip plays without word timings too.
      return null;
    }
  },
};
