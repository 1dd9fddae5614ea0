import type { Written } from '../problem';

/** Kinds of things, of which no member fits another kind. */
export const ODD_ONE_OUT = {
  fruits: '🍎 Apple|🍌 Banana|🍓 Strawberry|🍐 Pear|🍑 Peach|🍍 Pineapple',
  animals: '🐶 Dog|🐮 Cow|🦁 Lion|🐰 Rabbit|🐷 Pig|🐘 Elephant',
  vehicles: '🚗 Car|🚌 Bus|🚲 Bike|🚂 Train|⛵ Boat|✈️ Plane',
  'things to wear': '👕 Shirt|🧢 Cap|👗 Dress|🧥 Coat|🧣 Scarf|👟 Shoe',
  instruments: '🎸 Guitar|🥁 Drum|🎺 Trumpet|🎻 Violin|🎹 Piano|🎷 Saxophone',
};

export const RIDDLES: Written[] = [
  [
    '🧩',
    'I have hands, but I cannot clap. What am I?',
    '⏰ A clock',
    '🐒 A monkey|🧦 A sock',
    'The pointers of a clock are called hands.',
  ],
  [
    '🧩',
    'I have four legs, but I cannot walk. What am I?',
    '🪑 A chair',
    '🐴 A horse|🐍 A snake',
    'A chair stands on its legs all day.',
  ],
  [
    '🧩',
    'I have keys, but I open no doors. What am I?',
    '🎹 A piano',
    '🥁 A drum|🔔 A bell',
    'You press a piano’s keys to make music.',
  ],
  [
    '🧩',
    'The warmer it gets, the smaller I get. What am I?',
    '⛄ A snowman',
    '🌳 A tree|🏠 A house',
    'Snow melts when it is warm.',
  ],
  [
    '🧩',
    'I go up when the rain comes down. What am I?',
    '☂️ An umbrella',
    '👢 A boot|🧤 A glove',
    'You put an umbrella up to stay dry.',
  ],
  [
    '🧩',
    'I carry my house on my back. What am I?',
    '🐌 A snail',
    '🐝 A bee|🐭 A mouse',
    'A snail can hide inside its shell.',
  ],
  [
    '🧩',
    'Bird is to sky as fish is to what?',
    '🌊 Water',
    '🌳 Tree|🏜️ Sand',
    'A bird moves through the sky, and a fish moves through water.',
  ],
  [
    '🧩',
    'Glove is to hand as sock is to what?',
    '🦶 Foot',
    '👂 Ear|👃 Nose',
    'A glove covers a hand, and a sock covers a foot.',
  ],
  [
    '🧩',
    'Cow is to milk as hen is to what?',
    '🥚 Egg',
    '🧀 Cheese|🍯 Honey',
    'Cows give us milk, and hens give us eggs.',
  ],
  [
    '🧩',
    'Today is Monday. What day was yesterday?',
    'Sunday',
    'Tuesday|Friday',
    'Sunday comes just before Monday.',
  ],
  ['🧩', 'How many ears do three cats have?', '6', '3|4|9', 'Each cat has two ears: 2, 4, 6.'],
  [
    '🧩',
    'You cut a rope two times. How many pieces do you have?',
    '3',
    '2|4|1',
    'One cut makes two pieces, and the next cut makes one more.',
  ],
];
