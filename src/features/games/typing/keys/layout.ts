import { clamp } from '@/foundation/clamp';
import { capitalised } from '@/foundation/words';

/** Left or right, then pinky, ring, middle or index finger; and the thumb. */
export type FingerId = 'lp' | 'lr' | 'lm' | 'li' | 'ri' | 'rm' | 'rr' | 'rp' | 'th';

interface KeyRow {
  name: string;
  keys: string;
  /** How far to the right it starts, in keys. */
  indent: number;
}

export const ROWS: readonly KeyRow[] = [
  { name: 'numbers', keys: '1234567890', indent: 0 },
  { name: 'top row', keys: 'qwertyuiop', indent: 0.5 },
  { name: 'home row', keys: 'asdfghjkl;', indent: 0.75 },
  { name: 'bottom row', keys: 'zxcvbnm,.', indent: 1.25 },
];

export const FINGERS: Record<FingerId, { say: string; color: string }> = {
  lp: { say: 'left pinky', color: '#F48FB1' },
  lr: { say: 'left ring finger', color: '#FFD54F' },
  lm: { say: 'left middle finger', color: '#81C784' },
  li: { say: 'left pointer finger', color: '#64B5F6' },
  ri: { say: 'right pointer finger', color: '#64B5F6' },
  rm: { say: 'right middle finger', color: '#81C784' },
  rr: { say: 'right ring finger', color: '#FFD54F' },
  rp: { say: 'right pinky', color: '#F48FB1' },
  th: { say: 'thumb', color: '#CFC6B8' },
};

export const HAND_ORDER: readonly FingerId[] = ['lp', 'lr', 'lm', 'li', 'th', 'ri', 'rm', 'rr', 'rp'];

const FINGER_OF_COLUMN: readonly FingerId[] = ['lp', 'lr', 'lm', 'li', 'li', 'ri', 'ri', 'rm', 'rr', 'rp'];

const FINGER_OF_KEY = new Map<string, FingerId | undefined>([
  [' ', 'th'],
  ...ROWS.flatMap(({ keys }) => [...keys].map((key, column) => [key, FINGER_OF_COLUMN[column]] as const)),
]);

const SIGN_NAMES = new Map([
  [' ', 'space'],
  [';', 'semicolon'],
  [',', 'comma'],
  ['.', 'dot'],
]);

export const fingerOf = (key = '') => FINGER_OF_KEY.get(key.toLowerCase());

export const colorOf = (key: string) => FINGERS[fingerOf(key) ?? 'th'].color;

/** The key that a typed character stands for. A capital counts as its small letter, so Shift is never needed. */
export const normKey = (typed: string) => (fingerOf(typed) ? typed.toLowerCase() : undefined);

export const keyName = (key: string) => SIGN_NAMES.get(key) ?? key.toUpperCase();

/** "F. Left pointer finger." */
export function sayKey(key: string, withFinger = true): string {
  const finger = withFinger && fingerOf(key);
  return finger ? `${keyName(key)}. ${capitalised(FINGERS[finger].say)}.` : `${keyName(key)}.`;
}

/** A narrower keyboard has smaller gaps. */
const CRAMPED_BELOW = 500;

/** The side of a picture key and the gap between keys, for so many rows above the space bar. */
export function keySizes(width: number, rows: number, maxHeight = Infinity) {
  const gap = width < CRAMPED_BELOW ? 3 : 6;
  const fitting = Math.min((width - 11 * gap) / 11.25, (maxHeight - rows * gap) / (rows + 1));
  return { gap, size: clamp(Math.floor(fitting), 26, 68) };
}
