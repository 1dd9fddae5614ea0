import type { LessonScreen } from './records';

/** The last screen of every lesson. The right answer stands first. */
function yourTurn(ask: string, options: string[]): LessonScreen {
  return { pic: '🤔', text: 'Now you try!', tap: { ask, options, right: 0 } };
}

/** The lesson of each science topic, and of geography's map skills. */
export const LESSONS: Readonly<Record<string, LessonScreen[]>> = {
  living: [
    {
      pic: '🌱 🐶 🧒',
      text: 'Living things grow. They need food and water, and they make more of their own kind.',
    },
    {
      pic: '🪨 🚗 🧸',
      text: 'Rocks, cars and toys are not living. A car can move, but it never grows or eats.',
    },
    { pic: '🌻 ☀️ 💧', text: 'Plants need sunlight, air and water. Their roots drink water from the soil.' },
    { pic: '🐰 🥕 💧 🏡', text: 'Animals need food, water, air and a safe place to live.' },
    yourTurn('Which one is living?', ['🌳 Tree', '🪨 Rock', '🚲 Bike']),
  ],
  animals: [
    { pic: '🐥 🐔', text: 'Baby animals grow up to look like their parents. A chick grows into a chicken.' },
    { pic: '🥚 🐣 🐢', text: 'Some babies hatch from eggs. Birds, turtles and most fish do!' },
    {
      pic: '🏜️ 🐪 🦎',
      text: 'A habitat is an animal’s home. Camels and lizards live in the hot, dry desert.',
    },
    {
      pic: '🌊 🐳 🐙 🦀',
      text: 'The ocean is a habitat too. Whales, octopuses and crabs live in its salty water.',
    },
    yourTurn('Which animal lives in the ocean?', ['🐙 Octopus', '🐪 Camel', '🐔 Chicken']),
  ],
  body: [
    { pic: '👀 👂 👃 ✋', text: 'You have five senses. You can see, hear, smell, taste and touch.' },
    {
      pic: '👅 ✋',
      text: 'Your tongue tastes sweet, sour and salty. Your skin feels hot, cold, soft and rough.',
    },
    { pic: '🦴 💪', text: 'Your bones hold you up. Your muscles pull on them to make you move.' },
    { pic: '❤️ 🧠', text: 'Your heart pumps blood all around your body. Your brain thinks and remembers.' },
    yourTurn('What do you hear with?', ['👂 Ears', '👃 Nose', '👀 Eyes']),
  ],
  weather: [
    { pic: '☀️ 🌧️ 💨 ❄️', text: 'The weather can be sunny, cloudy, rainy, windy or snowy.' },
    {
      pic: '🌷 🏖️ 🍂 ⛄',
      text: 'We have four seasons: rainy spring, hot summer, cool fall and cold winter.',
    },
    { pic: '☀️ 🌳', text: 'The sun warms the land, the air and the water. In the shade it is cooler.' },
    {
      pic: '🌞 🌍 🌙',
      text: 'The Earth spins. When our side faces the sun, it is day. When it faces away, it is night.',
    },
    yourTurn('What do you wear on a snowy day?', ['🧥 Warm coat', '🩳 Shorts', '👡 Sandals']),
  ],
  forces: [
    { pic: '🛒 👉', text: 'A push moves something away from you. You push a shopping cart.' },
    { pic: '🧲 👈', text: 'A pull moves something toward you. A harder push or pull makes a bigger change.' },
    {
      pic: '🧊 💧 💨',
      text: 'Ice is a solid and keeps its shape. Water is a liquid and flows. Air is a gas.',
    },
    {
      pic: '🦆 ⚓',
      text: 'Some things float on water, like a rubber duck. Some things sink, like an anchor.',
    },
    yourTurn('Which one is a pull?', ['🎣 Reeling in a fish', '⚽ Kicking a ball', '🔔 Pressing a doorbell']),
  ],
  earth: [
    { pic: '🌍 🌊', text: 'Our Earth has land and water. Most of it is covered by oceans.' },
    {
      pic: '⛰️ 🏝️ 🏜️',
      text: 'Mountains are very high. An island has water all around it. A desert is very dry.',
    },
    { pic: '🏞️ 🛶', text: 'A river is water that flows along. A lake is water with land all around it.' },
    { pic: '♻️ 💡 🚰', text: 'You can help the Earth! Recycle, turn off the lights, and save water.' },
    yourTurn('What helps the Earth?', ['♻️ Recycling', '🚰 Leaving the water on', '🥤 Dropping litter']),
  ],
  'geo:mapskills': [
    { pic: '🗺️ 🐦', text: 'A map is a flat drawing of a place, seen from above, the way a bird sees it.' },
    { pic: '🌍', text: 'A globe is a model of the Earth. It is round, like a ball.' },
    {
      pic: '🧭',
      text: 'A compass rose shows directions. North is up, south is down, east is right and west is left.',
    },
    { pic: '🟦 🟩 🟫', text: 'On most maps, blue is water. Green and brown are land.' },
    yourTurn('Which one is round like the Earth?', ['🌍 Globe', '🗺️ Map', '📕 Book']),
  ],
};
