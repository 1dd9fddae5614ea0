import { secureStore } from '@/native/secureStore';

export const FACES = [
  { key: 'big', label: 'Big' },
  { key: 'analog', label: 'Analog' },
  { key: 'words', label: 'Words' },
  { key: 'flip', label: 'Flip' },
] as const;

export type ClockFaceKey = (typeof FACES)[number]['key'];

const STORED_AS = 'orvo.clockface';

/** This device's face. Anything unreadable is the big one. */
export async function readFace(): Promise<ClockFaceKey> {
  const stored = await secureStore.get(STORED_AS).catch(() => null);
  return FACES.find(({ key }) => key === stored)?.key ?? 'big';
}

export function saveFace(face: ClockFaceKey): void {
  secureStore.set(STORED_AS, face).catch(() => {
    // The face still changes on the open clock.
  });
}
