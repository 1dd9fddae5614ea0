export const SAMPLE_RATE = 22_050;

function chunk(id: string, ...contents: Buffer[]): Buffer {
  const body = Buffer.concat(contents);
  const head = Buffer.alloc(8);
  head.write(id);
  head.writeUInt32LE(body.length, 4);
  return Buffer.concat([head, body, Buffer.alloc(body.length % 2)]);
}

/** 16-bit samples from samples between −1 and 1. */
export function pcmOf(samples: Float32Array): Buffer {
  const pcm = Buffer.alloc(samples.length * 2);
  samples.forEach((sample, i) => pcm.writeInt16LE(Math.round(sample * 32_767), i * 2));
  return pcm;
}

/** A mono WAV file of 16-bit samples. `tags` go by their four-letter names, such as INAM for the title. */
export function wavFile(pcm: Buffer, tags: Record<string, string> = {}): Buffer {
  const format = Buffer.alloc(16);
  format.writeUInt16LE(1, 0); // Uncompressed.
  format.writeUInt16LE(1, 2); // One channel.
  format.writeUInt32LE(SAMPLE_RATE, 4);
  format.writeUInt32LE(SAMPLE_RATE * 2, 8);
  format.writeUInt16LE(2, 12);
  format.writeUInt16LE(16, 14);
  const info = Object.entries(tags).map(([id, text]) => chunk(id, Buffer.from(`${text}\0`)));
  const list = info.length ? [chunk('LIST', Buffer.from('INFO'), ...info)] : [];
  return chunk('RIFF', Buffer.from('WAVE'), chunk('fmt ', format), ...list, chunk('data', pcm));
}
