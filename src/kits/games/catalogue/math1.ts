import { HUE } from '@/foundation/ui/colors';
import { defaultsOf, optionsFor, threeLevels } from './options';
import type { LearnGameDef } from './records';

export const MATH1_TILE = { emoji: '🧮', title: 'First-grade math', color: HUE.navy };

const GAMES: LearnGameDef[] = [
  {
    key: 'bonds',
    emoji: '🔟',
    title: 'Number bonds',
    color: HUE.tomato,
    opts: [threeLevels('Make 5', 'Make 10', 'Make 20')],
    help: [
      'Some boxes hold a red dot. The empty boxes are the missing number.',
      'Count the empty boxes, then tap that number.',
      'Start with Make 5. Then try Make 10, and then Make 20!',
    ],
  },
  {
    key: 'addtake',
    emoji: '🍎',
    title: 'Add and take away',
    color: HUE.rust,
    opts: [threeLevels('Up to 5', 'Up to 10', 'Up to 20')],
    help: [
      'Listen to the little story and look at the pictures.',
      'When more come, count them all. Pictures that are crossed out are taken away.',
      'Tap how many there are now.',
    ],
  },
  {
    key: 'numline',
    emoji: '🐸',
    title: 'Number line hop',
    color: HUE.basil,
    opts: [threeLevels('Hop forward', 'Forward or back', 'Two hops')],
    help: [
      'The frog sits on a number.',
      'Hopping forward makes the number bigger, and hopping back makes it smaller. Count the hops.',
      'Tap the number where the frog lands.',
    ],
  },
  {
    key: 'tensones',
    emoji: '🧱',
    title: 'Tens and ones',
    color: HUE.wood,
    opts: [threeLevels('Read it', 'Build it', 'Up to 99')],
    help: [
      'A long stick is 10. A little cube is 1.',
      'Read it: count the tens, then the ones, and tap the number.',
      'Build it: add with ➕ Ten and ➕ One, and tap a stick or a cube to take it away. Then tap ✅ Done.',
    ],
  },
  {
    key: 'skipcount',
    emoji: '🦘',
    title: 'Skip counting',
    color: HUE.slate,
    opts: [
      optionsFor('by', [
        ['By 10s', '10'],
        ['By 5s', '5'],
        ['By 2s', '2'],
        ['Mix', 'mix'],
      ]),
    ],
    help: [
      'The stones go up by the same number each time.',
      'Say the numbers out loud as you hop along.',
      'Tap the number that belongs on the empty stone.',
    ],
  },
  {
    key: 'gator',
    emoji: '🐊',
    title: 'Greater, less, equal',
    color: HUE.basil,
    opts: [threeLevels('Up to 10, with dots', 'Up to 50', 'Up to 100')],
    help: [
      'The alligator is hungry! Its mouth opens toward the bigger number.',
      'The sign > means greater than, < means less than, and = means the same.',
      'Tap the sign that goes in the middle.',
    ],
  },
  {
    key: 'missing',
    emoji: '❓',
    title: 'Missing number',
    color: HUE.plum,
    opts: [threeLevels('Plus, with pictures', 'Plus and minus', 'Up to 20')],
    help: [
      'One number is hiding behind the question mark.',
      'Count up or count back to find it.',
      'Tap the missing number.',
    ],
  },
  {
    key: 'doubles',
    emoji: '👯',
    title: 'Doubles',
    color: HUE.fuchsia,
    opts: [threeLevels('Doubles', 'Use the double', 'Near doubles')],
    help: [
      'A double is a number plus itself: 4 plus 4 is 8.',
      'A near double is one more or one less: 4 plus 5 is 9.',
      'Work it out, then tap the answer.',
    ],
  },
  {
    key: 'measure',
    emoji: '📏',
    title: 'Measuring',
    color: HUE.mustard,
    opts: [threeLevels('Longer or shorter', 'Paper clips long', 'Longest and how much')],
    help: [
      'The ribbons all start at the same place.',
      'A longer ribbon reaches farther. To measure one, count the paper clips under it.',
      'Tap the answer.',
    ],
  },
  {
    key: 'picgraph',
    emoji: '📊',
    title: 'Picture graphs',
    color: HUE.sky,
    opts: [threeLevels('Count and most', 'How many more', 'Altogether')],
    help: [
      'Each picture counts as one, and each row is a different thing.',
      'The longest row has the most. The shortest row has the fewest.',
      'For 🤔 How many more, count the extra pictures in the longer row.',
    ],
  },
  {
    key: 'factrace',
    emoji: '⏱️',
    title: 'Math facts race',
    color: HUE.tomato,
    race: true,
    opts: [
      optionsFor('op', [
        ['+', '+'],
        ['−', '−'],
        ['+ and −', 'mix'],
      ]),
      optionsFor('level', [
        ['Up to 10', 10],
        ['Up to 20', 20],
      ]),
    ],
    help: [
      'Answer ten quick sums as fast as you can.',
      'Careful! Each wrong answer adds 5 seconds.',
      'Try to beat your own best time. Play alone to set a new best.',
    ],
  },
  {
    key: 'store',
    emoji: '🛒',
    title: 'Math store',
    color: HUE.basil,
    opts: [threeLevels('Pennies and nickels', 'All coins', 'Give change')],
    help: [
      'A penny is 1 cent, a nickel is 5, a dime is 10 and a quarter is 25.',
      'Tap coins to put them on the counter. Tap a coin on the counter to take it back.',
      'Tap ✅ Pay when it is just right. To give change, count up from the price.',
    ],
  },
];

export const MATH1_GAMES: readonly LearnGameDef[] = GAMES.map((game) => ({
  ...game,
  group: 'math1',
  speakAll: true,
}));

export const MATH1_DEFAULTS = defaultsOf(MATH1_GAMES);
