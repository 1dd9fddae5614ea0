import { glass, harp, marimba, pitch, type Instrument } from '../../../scripts/instruments';
import { pcmOf, SAMPLE_RATE, wavFile } from '../../../scripts/wav';

/** Notes a beat apart, with "-" for a rest. */
type Part = [instrument: Instrument, level: number, notes: string];

interface Tune {
  beatSecs: number;
  parts: Part[];
}

const RING_SECS = 1.5;
/** A stream has no length, so its header claims the most that a player takes. */
const ENDLESS = 0x7fff_ff00;

// prettier-ignore
export const TUNES = {
  hopscotch: {
    beatSecs: 0.22,
    parts: [
      [marimba, 0.3, 'C5 E5 G5 E5 A5 - G5 - F5 A5 G5 E5 D5 - G4 - C5 E5 G5 E5 A5 - C6 - B5 G5 F5 D5 C5 - - - E5 E5 F5 G5 A5 G5 F5 E5 D5 D5 E5 F5 G5 - G4 - A4 C5 F5 A5 G5 E5 C5 E5 D5 G4 B4 D5 C5 - - -'],
      [harp, 0.14, 'C3 - G3 - F3 - C4 - F3 - C4 - G3 - B3 - C3 - G3 - F3 - A3 - G3 - B3 - C4 - C3 - C3 - G3 - F3 - A3 - D3 - A3 - G3 - B3 - F3 - A3 - C3 - G3 - G3 - B3 - C4 - C3 -'],
    ],
  },
  moonbeam: {
    beatSecs: 0.55,
    parts: [
      [glass, 0.2, 'E5 - G5 A5 - G5 E5 - D5 C5 - - D5 - E5 G5 - E5 D5 - - - - - E5 - G5 C6 - A5 G5 - E5 D5 - - A4 - C5 E5 - D5 C5 - - - - -'],
      [harp, 0.14, 'C3 G3 E4 F3 A3 C4 C3 G3 E4 A3 C4 E4 G3 B3 D4 C3 G3 E4 G3 B3 D4 G3 D4 B3 C3 G3 E4 F3 A3 C4 C3 G3 E4 G3 B3 D4 F3 A3 C4 G3 B3 F4 C3 G3 E4 C4 G3 E3'],
    ],
  },
} satisfies Record<string, Tune>;

/** One verse. Its last notes ring on into its start, so it repeats without a seam. */
function verseOf({ beatSecs, parts }: Tune): Buffer {
  const beat = Math.round(beatSecs * SAMPLE_RATE);
  const beats = Math.max(...parts.map(([, , notes]) => notes.split(' ').length));
  const samples = new Float32Array(beats * beat);
  for (const [instrument, level, notes] of parts) {
    for (const [n, note] of notes.split(' ').entries()) {
      if (note === '-') continue;
      const wave = instrument(pitch(note));
      for (let i = 0; i < RING_SECS * SAMPLE_RATE; i++) {
        const place = (n * beat + i) % samples.length;
        samples[place] = (samples[place] ?? 0) + level * wave(i / SAMPLE_RATE);
      }
    }
  }
  return pcmOf(samples);
}

const verses = new Map<Tune, Buffer>();

/** The tune as a WAV stream that goes on for as long as somebody listens. */
export function streamOf(tune: Tune): Response {
  const verse = verses.get(tune) ?? verseOf(tune);
  verses.set(tune, verse);
  const header = wavFile(Buffer.alloc(0));
  header.writeUInt32LE(ENDLESS + header.length - 8, 4);
  header.writeUInt32LE(ENDLESS, header.length - 4);
  const body = new ReadableStream<Uint8Array>({
    start: (stream) => stream.enqueue(header),
    pull: (stream) => stream.enqueue(verse),
  });
  return new Response(body, { headers: { 'content-type': 'audio/wav' } });
}
