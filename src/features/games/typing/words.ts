import { pickOne, type Random } from '@/foundation/random';

// prettier-ignore
export const SHORT_WORDS = [
  'ant', 'bat', 'bed', 'bee', 'box', 'bug', 'bus', 'cat', 'cow', 'cup', 'dog', 'egg',
  'fan', 'fox', 'hat', 'hen', 'hop', 'jam', 'jet', 'key', 'leg', 'map', 'mud', 'nut',
  'owl', 'pen', 'pig', 'red', 'run', 'sit', 'sun', 'toy', 'van', 'web', 'zoo',
  'ball', 'bear', 'bird', 'blue', 'boat', 'cake', 'duck', 'fish', 'frog', 'jump', 'kite',
  'lion', 'milk', 'moon', 'nest', 'pink', 'play', 'rain', 'sing', 'star', 'swim', 'tree',
];

const FAMILY_WORDS = ['mom', 'dad', 'home', 'love', 'hug', 'family', 'dinner', 'kiss', 'baby', 'friend'];

export const RACE_LINES = [
  'the cat sat in the sun',
  'my dog can run fast',
  'we like to eat pizza',
  'a frog hops on a log',
  'i can see the big moon',
  'the fox hid in a box',
  'we play tag in the park',
  'a star is in the sky',
  'the pig has a red hat',
  'i like jam on my toast',
  'my kite can fly so high',
  'the duck has a swim',
  'we bake a big plum pie',
  'six bees buzz by me',
];

const nameLines = (name: string) => [
  `${name} can type fast`,
  `${name} likes to play`,
  `go ${name} go go go`,
  `${name} is a star`,
];

const NAME_LINE_SHARE = 0.3;

/** A first name in the letters a to z, where that leaves 2 to 12 of them. */
export function typeable(name: string): string | undefined {
  const [first = ''] = name.trim().split(/\s+/);
  // NFD splits accents from their letters, so they are removed with the other signs.
  const letters = first
    .normalize('NFD')
    .toLowerCase()
    .replace(/[^a-z]/g, '');
  return letters.length >= 2 && letters.length <= 12 ? letters : undefined;
}

export function familyWords(names: readonly string[]): string[] {
  return [...new Set([...names.flatMap((name) => typeable(name) ?? []), ...FAMILY_WORDS])];
}

export function raceLine(name: string, random: Random = Math.random): string {
  const word = typeable(name);
  return pickOne(word && random() < NAME_LINE_SHARE ? nameLines(word) : RACE_LINES, random);
}

/** A letter or digit of the pool, where possible one that is not falling already. */
export function nextLetter(pool: string, falling: readonly string[], random: Random = Math.random): string {
  const all = [...new Set(pool.replace(/[^a-z\d]/g, ''))];
  const free = all.filter((letter) => !falling.includes(letter));
  return pickOne(free.length > 0 ? free : all, random);
}
