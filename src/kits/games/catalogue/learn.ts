import { HUE } from '@/foundation/ui/colors';
import { withEmoji } from '@/foundation/words';
import { MATH1_GAMES } from './math1';
import { optionsFor, threeLevels } from './options';
import { READING_GAMES } from './reading';
import type { LearnGameDef } from './records';
import { SCIENCE_TOPICS } from './science';

const TIMES_TABLES = [2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12];

/** The games that the quiz plays, as rounds of the server's questions. */
export const LEARN_GAMES: readonly LearnGameDef[] = [
  {
    key: 'math',
    emoji: '➕',
    title: 'Math facts',
    color: HUE.tomato,
    opts: [
      optionsFor('op', [
        ['+', '+'],
        ['−', '−'],
        ['×', '×'],
        ['÷', '÷'],
        ['Mix', 'mix'],
      ]),
      optionsFor('level', [
        ['Up to 10', 10],
        ['Up to 20', 20],
        ['Up to 100', 100],
      ]),
      optionsFor('table', [['Any table', 0], ...TIMES_TABLES.map((n): [string, number] => [`${n}s`, n])]),
    ],
    help: [
      'Pick plus, minus, times or divide, and how big the numbers get.',
      'Work out the answer in your head or on your fingers, then tap it.',
      'Learning a times table? Pick it, and every question comes from that table.',
    ],
  },
  {
    key: 'counting',
    emoji: '🔢',
    title: 'Counting',
    color: HUE.gold,
    help: [
      'Count the pictures. Point at each one as you go.',
      'Tap the number that tells how many there are.',
    ],
  },
  {
    key: 'clock',
    emoji: '⏰',
    title: 'Telling time',
    color: HUE.sky,
    opts: [
      optionsFor('level', [
        ['o’clock and half past', 'easy'],
        ['Quarters', 'quarter'],
        ['5 minutes', 'five'],
      ]),
    ],
    help: [
      'The short, dark hand shows the hour.',
      'The long, red hand shows the minutes. Count by fives from the top.',
      'Tap the time that the clock shows.',
    ],
  },
  {
    key: 'money',
    emoji: '💰',
    title: 'Money',
    color: HUE.basil,
    help: [
      'A penny is 1 cent, a nickel is 5, a dime is 10 and a quarter is 25.',
      'Add up the coins, starting with the one that is worth the most. Then tap the answer.',
    ],
  },
  {
    key: 'compare',
    emoji: '⚖️',
    title: 'Bigger or smaller',
    color: HUE.plum,
    help: [
      'Listen closely: does the question ask for bigger, or for smaller?',
      'Look at all the answers, then tap the right one.',
    ],
  },
  {
    key: 'letters',
    emoji: '🔤',
    title: 'Starts with…',
    color: HUE.mustard,
    help: [
      'Say the name of the picture, and listen to its very first sound.',
      'Tap the letter that makes that sound.',
    ],
  },
  {
    key: 'fractions',
    emoji: '🍕',
    title: 'Fractions',
    color: HUE.rust,
    help: [
      'The pizza is cut into slices that are all the same size.',
      'The bottom number counts all the slices. The top number counts the yellow ones.',
      'Tap the fraction that matches the pizza.',
    ],
  },
  {
    key: 'patterns',
    emoji: '🔁',
    title: 'What comes next?',
    color: HUE.slate,
    help: ['Say the pattern out loud, and listen for the part that repeats.', 'Tap what comes next.'],
  },
  {
    key: 'shapes',
    emoji: '🔷',
    title: 'Shapes',
    color: HUE.basil,
    help: [
      'Look at each shape. Is it round? How many sides and corners does it have?',
      'Tap the one that the question asks for.',
    ],
  },
  {
    key: 'brain',
    emoji: '🧠',
    title: 'Brain puzzles',
    color: HUE.sky,
    help: [
      'Every puzzle is a little different, so listen to the whole question.',
      'Look closely, and take your time to think.',
      'Tap the answer that fits best.',
    ],
  },
  {
    key: 'feelings',
    emoji: '💛',
    title: 'Feelings',
    color: HUE.fuchsia,
    help: [
      'Listen to what happened.',
      'Think: how would you feel? What could help?',
      'Tap the answer that fits best. All feelings are okay to have.',
    ],
  },
  {
    key: 'manners',
    emoji: '🙏',
    title: 'Manners',
    color: HUE.basil,
    help: [
      'Listen to the little story.',
      'Think about what would be polite and kind.',
      'Tap the best thing to say or do.',
    ],
  },
  {
    key: 'choices',
    emoji: '🌟',
    title: 'Good choices',
    color: HUE.sky,
    help: [
      'Listen to the little story.',
      'Think about what is safe, fair and honest.',
      'Tap the best choice. If there is a better one, you will hear why.',
    ],
  },
  ...MATH1_GAMES,
  ...READING_GAMES,
  {
    key: 'geo',
    emoji: '🌎',
    title: 'Geography',
    color: HUE.navy,
    opts: [
      optionsFor('level', [
        ['🌍 Continents', 'continents'],
        ['🗺️ Countries', 'countries'],
        ['🗽 US states', 'states'],
        ['🚩 Flags', 'flags'],
        ['🌊 Oceans', 'oceans'],
        ['🧭 Map skills', 'mapskills'],
        ['🏠 Where we live', 'home'],
        ['🦅 USA: lakes and rivers', 'usa'],
      ]),
    ],
    help: [
      'Pick what to explore: continents, countries, states, flags, oceans and more.',
      'When you see a map, tap the colored place that the question asks for.',
      'When you see flags or words, tap the right one.',
      'On a map, north is up, south is down, east is right and west is left.',
      'Not sure? Have a try. You will see the right answer afterward.',
    ],
  },
  {
    key: 'science',
    emoji: '🔬',
    title: 'Science',
    color: HUE.basil,
    opts: [
      threeLevels('Pre-K and K', '1st grade', '2nd grade'),
      optionsFor('topic', [
        ['🌈 All topics', 'all'],
        ...SCIENCE_TOPICS.map((topic): [string, string] => [withEmoji(topic), topic.key]),
      ]),
    ],
    help: [
      'Pick your grade and a topic.',
      'New to the topic? Tap 📖 Lesson first.',
      'Listen to the question, then tap the answer.',
      'Sometimes you sort pictures into groups, or put them in order.',
    ],
  },
];

export const learnGame = (key: string | undefined) => LEARN_GAMES.find((game) => game.key === key);
