import type { LifeCard, LifeEconomy } from '@/features/games/life/records';

export const TOPICS = [
  { key: 'repairs', label: 'Things break' },
  { key: 'health', label: 'Getting sick' },
  { key: 'pets', label: 'Pets' },
  { key: 'weather', label: 'Storms' },
  { key: 'work', label: 'Less work' },
];

interface Card extends LifeCard {
  /** Missing for good news, which can't be switched off. */
  topic?: string;
  /** Negative when the player gets money. */
  cost: Record<LifeEconomy, number>;
}

type Row = [
  emoji: string,
  title: string,
  topic: string | undefined,
  coins: [cost: number, say: string],
  dollars: [cost: number, say: string],
];

const ROWS: Row[] = [
  [
    '🛞',
    'Flat tire',
    'repairs',
    [2, 'Pop! Your bike needs a new tire.'],
    [120, 'You ran over a nail, and need a new tire.'],
  ],
  [
    '🧊',
    'The fridge stops',
    'repairs',
    [3, 'The milk is warm! The fridge needs fixing.'],
    [280, 'The fridge stopped humming, and someone has to come and fix it.'],
  ],
  [
    '📱',
    'Cracked screen',
    'repairs',
    [2, 'Oops! The phone fell on the floor.'],
    [150, 'Your phone slipped, and needs new glass.'],
  ],
  [
    '🤒',
    'A bad cold',
    'health',
    [1, 'Achoo! You need medicine and a nap.'],
    [60, 'You need to see the doctor and buy medicine.'],
  ],
  [
    '🦷',
    'Toothache',
    'health',
    [2, 'Ouch! The dentist makes your tooth better.'],
    [190, 'The dentist finds a hole, and fills it.'],
  ],
  [
    '🐕',
    'The dog ate a sock',
    'pets',
    [3, 'Silly dog! Off to the vet you go.'],
    [240, 'The vet takes an X-ray. The dog will be fine. The sock won’t.'],
  ],
  [
    '⛈️',
    'Stormy night',
    'weather',
    [3, 'Boom! The wind broke a window.'],
    [320, 'A branch came through the window in the night.'],
  ],
  [
    '🕰️',
    'A slow week',
    'work',
    [2, 'There was less work to do this week.'],
    [250, 'Work was slow, so you were paid for fewer hours.'],
  ],
  [
    '🎂',
    'Birthday money',
    undefined,
    [-3, 'A card came in the mail, with coins inside!'],
    [-50, 'A birthday card came, with money inside.'],
  ],
  [
    '🏷️',
    'Yard sale',
    undefined,
    [-2, 'You sold toys that you had grown out of.'],
    [-90, 'You sold things that you no longer use.'],
  ],
  [
    '🌟',
    'A job well done',
    undefined,
    [-4, 'You worked so hard that you got extra coins!'],
    [-200, 'Your hard work was noticed, and you got a bonus.'],
  ],
  [
    '🌈',
    'Picnic in the park',
    undefined,
    [0, 'The sun is out, and your friends are too!'],
    [0, 'Friends ask you along for a sunny afternoon.'],
  ],
];

export const CARDS: Card[] = ROWS.map(([emoji, title, topic, coins, dollars]) => ({
  emoji,
  title,
  topic,
  cost: { small: coins[0], real: dollars[0] },
  say: { small: coins[1], real: dollars[1] },
}));
