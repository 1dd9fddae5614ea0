import { MINUTE_MS } from '@/foundation/clock/units';
import { isOffline } from '@/foundation/offline/offline';
import { baseGet, baseHeaders, fileUrl } from '@/foundation/server/api';
import { query } from '@/foundation/server/path';
import { current } from '@/foundation/session/session';
import type { ClipRequest, SpeechServer, VoicesInfo, WordTimings } from './records';

/** The server may have to speak the text first. */
const WORDS_MS = MINUTE_MS;

const clipQuery = ({ text, voice, speed }: ClipRequest) => query({ t: text, v: voice, r: speed });

/** Speech goes by the device's own token, so that a turn which ends mid-sentence cuts nothing off. */
export const speechServer: SpeechServer = {
  household: () => current.me?.household.id,
  isOffline,
  headers: baseHeaders,
  clipAddress: (request) => fileUrl(`/v1/tts${clipQuery(request)}`),
  voices: () => baseGet<VoicesInfo>('/v1/tts/voices'),
  async wordTimings(request) {
    const address = `/v1/tts/words${clipQuery(request)}`;
    return (await baseGet<{ words?: WordTimings }>(address, WORDS_MS))?.words ?? null;
  },
};
