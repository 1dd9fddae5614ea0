import { pickOne, rnd, type Random } from '@/foundation/random';
import { RUDE } from '../kit/rudeWords';

export interface TypingLesson {
  key: string;
  row: string;
  title: string;
  /** The keys that it adds. */
  keys: string;
  say: string;
}

export const LESSONS: readonly TypingLesson[] = [
  {
    key: 'l1',
    row: 'Home row',
    title: 'F and J',
    keys: 'fj',
    say: 'Find the little bumps on F and J. Put your pointer fingers on them. The space bar is for your thumb.',
  },
  {
    key: 'l2',
    row: 'Home row',
    title: 'D and K',
    keys: 'dk',
    say: 'Your middle fingers go on D and K, next to your pointers.',
  },
  { key: 'l3', row: 'Home row', title: 'S and L', keys: 'sl', say: 'Your ring fingers go on S and L.' },
  {
    key: 'l4',
    row: 'Home row',
    title: 'A and ;',
    keys: 'a;',
    say: 'Your pinkies go on A and semicolon. Now all your fingers are on the home row!',
  },
  {
    key: 'l5',
    row: 'Home row',
    title: 'G and H',
    keys: 'gh',
    say: 'Your pointer fingers reach to the middle for G and H, then come back home.',
  },
  {
    key: 'l6',
    row: 'Top row',
    title: 'R and U',
    keys: 'ru',
    say: 'The top row! Your pointer fingers reach up for R and U.',
  },
  {
    key: 'l7',
    row: 'Top row',
    title: 'E and I',
    keys: 'ei',
    say: 'Your middle fingers reach up for E and I.',
  },
  { key: 'l8', row: 'Top row', title: 'W and O', keys: 'wo', say: 'Your ring fingers reach up for W and O.' },
  {
    key: 'l9',
    row: 'Top row',
    title: 'T and Y',
    keys: 'ty',
    say: 'Your pointer fingers reach up and in for T and Y.',
  },
  { key: 'l10', row: 'Top row', title: 'Q and P', keys: 'qp', say: 'Your pinkies reach up for Q and P.' },
  {
    key: 'l11',
    row: 'Bottom row',
    title: 'V B N M',
    keys: 'vbnm',
    say: 'The bottom row! Your pointer fingers reach down for V, B, N and M.',
  },
  {
    key: 'l12',
    row: 'Bottom row',
    title: 'C X Z',
    keys: 'cxz',
    say: 'Your left hand reaches down: middle finger for C, ring finger for X, pinky for Z.',
  },
  {
    key: 'l13',
    row: 'Numbers',
    title: '1 to 5',
    keys: '12345',
    say: 'The numbers! Your left hand reaches way up for 1, 2, 3, 4 and 5.',
  },
  {
    key: 'l14',
    row: 'Numbers',
    title: '6 to 0',
    keys: '67890',
    say: 'Your right hand reaches way up for 6, 7, 8, 9 and 0.',
  },
];

export const TYPING_HELP = [
  'Use a real keyboard if there is one. No keyboard? Tap the keys on the picture keyboard.',
  'Each finger has its own colour. The key to press has a black outline, and the hands show which finger presses it.',
  'Start with the home row: put your pointer fingers on the bumps on F and J. Hobri says each key for you.',
  'Pass a lesson to open the next one. Then try Falling letters, Falling words, Our names and the Rocket race.',
  'Stars are for pressing the right keys. Get 8 out of 10 right to earn {money}. Banging on the keys never earns anything!',
  'In the race, beat your own best for the third star. 📊 My week shows how fast you type, week by week.',
];

/** The share of a drill that practises the keys of earlier lessons. */
const EARLIER_SHARE = 0.35;
const MOST_PICKS = 10;
/** The falling letters always include the lessons up to this index: the home row's eight keys. */
const SMALLEST_POOL = 3;

/** The keys of the lessons up to that index, in the order taught. */
export function keysUpTo(index: number): string {
  return LESSONS.slice(0, index + 1)
    .map(({ keys }) => keys)
    .join('');
}

/** A lesson's practice line: groups of two to four keys, with each new key in it at least twice. */
export function drill(index: number, length = 24, random: Random = Math.random): string {
  const fresh = [...(LESSONS[index]?.keys ?? '')];
  const earlier = [...keysUpTo(index - 1)];
  const anyKey = () => pickOne(earlier.length > 0 && random() < EARLIER_SHARE ? earlier : fresh, random);

  function keyAfter(group: string): string {
    let key = anyKey();
    for (let picks = 1; picks < MOST_PICKS && group.endsWith(key + key); picks++) key = anyKey();
    return key;
  }

  function nextGroup(): string {
    const size = 2 + rnd(3, random);
    let group = '';
    while (group.length < size) group += keyAfter(group);
    return RUDE.some((word) => group.toUpperCase().includes(word)) ? nextGroup() : group;
  }

  const groups: string[] = [];
  while (groups.join(' ').length < length) groups.push(nextGroup());

  const typed = [...groups.join('')];
  const rare = fresh.filter((key) => typed.filter((one) => one === key).length < 2);
  return [...groups, ...rare.map((key) => key + key)].join(' ');
}

/** The index of the first lesson that is not passed, or −1. */
export const nextLesson = (passed: readonly string[]) =>
  LESSONS.findIndex(({ key }) => !passed.includes(key));

/** The keys that may fall for somebody whose next lesson is `next`. */
export const letterPool = (next: number) =>
  keysUpTo(next < 0 ? LESSONS.length - 1 : Math.max(SMALLEST_POOL, next - 1));

/** A voice would skip the semicolon. */
export const spokenTitle = (index: number) => LESSONS[index]?.title.replace(';', 'semicolon') ?? '';

export function greeting(name: string, next: number): string {
  if (next < 0) return `Wow, ${name}, you passed every lesson! Try the falling letters or the rocket race.`;
  if (next === 0) return `Hi ${name}! Let’s learn to type. Start with F and J: tap the lesson that glows.`;
  return `Hi ${name}! Next is ${spokenTitle(next)}. Tap the lesson that glows, or play a typing game.`;
}
