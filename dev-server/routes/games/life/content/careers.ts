/*
 * Holds the game's industries and jobs as plain data, built once when the module loads. Each job
 * is written as a compact tuple, and jobsOf turns a group of tuples into objects, stamping the
 * group's industry id on each one. INDUSTRIES and JOBS are tied together only by that id string,
 * so the two have to change together. Pay is stored as a number under a key that names its kind,
 * not as finished text, so whoever reads a job has to handle each form. Both arrays are shared,
 * mutable exports: sorting or editing one in place changes it for its other importers too.
 */
import type { LifeCareer, LifeIndustry } from '@/features/games/life/records';

/**
 * The ids here must match the first arguments of the jobsOf calls in JOBS. jobsOf accepts any
 * string, so renaming 'food' in one place only would still compile, and the four food jobs would
 * then point at an industry that is not in this list. The groups in JOBS follow the same order as
 * these entries, but nothing depends on that within this module.
 */
export const INDUSTRIES: LifeIndustry[] = [
  { id: 'health', emoji: '🩺', title: 'Health' },
  { id: 'building', emoji: '🏗️', title: 'Building' },
  { id: 'food', emoji: '🍎', title: 'Food and farms' },
  { id: 'helping', emoji: '🚒', title: 'Helping the town' },
  { id: 'science', emoji: '🔬', title: 'Science' },
  { id: 'arts', emoji: '🎨', title: 'Arts' },
];

/** Made-up dollars, before taxes. Each form is a different kind of pay on the screens. */
type Wages =
  | { yearly: number }
  | { hourly: number }
  | { hourlyOnly: number }
  | { basic: number; later: number }
  | { guess: number }
  | null;

/**
 * A career as it is written down here, before its pay is worked out: three fields of LifeCareer
 * are left out and wages is added. Omit does not check that the names it is given exist. If 'pay'
 * were renamed in LifeCareer, the new field would slip through into Job, and jobsOf would stop
 * compiling if that field is required.
 */
export interface Job extends Omit<LifeCareer, 'related' | 'ooh' | 'pay'> {
  /**
   * Test for null before looking for a key, because 'yearly' in null throws. The beekeeper has
   * null, which is different from a wage of zero. For the others the key tells the forms apart:
   * the nurse has hourly 38, the musician hourlyOnly 32, the dancer guess 2800, and the sailor
   * carries two figures, basic 2800 and later 3600. A new form needs a branch wherever wages are
   * read.
   */
  wages: Wages;
}

/**
 * The order of the entries carries the meaning. After the head come what and helps, and every
 * further string counts as a part of the day. If the helps sentence is left out of a row that has
 * day lines, the row still compiles, but the first day line moves up into helps and the day is one
 * step short. The day may be empty: the painter, the beekeeper and the photographer have none,
 * while the other jobs have four lines each. A trainingYears of 0 is a real value, so don't test
 * it for truthiness.
 */
type Row = [
  head: [id: string, emoji: string, title: string, wages: Wages, trainingYears: number, education: string],
  what: string,
  helps: string,
  ...day: string[],
];

/**
 * Takes each tuple apart by position and gathers whatever follows helps into day. For example,
 * jobsOf('building', rows) turns the painter's row into a job with industry 'building', wages {
 * hourly: 21 }, trainingYears 0 and day []. The result keeps the order of the rows, and an empty
 * list of rows gives an empty list of jobs.
 */
const jobsOf = (industry: string, rows: Row[]): Job[] =>
  rows.map(([[id, emoji, title, wages, trainingYears, education], what, helps, ...day]) => {
    // The property names come straight from the names in the destructuring above, so swapping two
    // strings there, such as what and helps, compiles and quietly swaps the texts of all jobs. The
    // industry comes from the argument and not from the row, so a job moves to another industry by
    // moving its row to another call. Without day lines, day is an empty array and not undefined,
    // so readers can check its length.
    return { id, emoji, title, industry, wages, trainingYears, education, what, helps, day };
  });

/**
 * Six groups of four rows are spread into one flat list of 24 jobs. The ids are unique across all
 * groups, not just within one, and nothing checks this: a lookup by id over this list would find
 * only the first of two equal ones. Underscores in figures such as 180_000 are only for reading;
 * the value is 180000.
 */
export const JOBS: Job[] = [
  ...jobsOf('health', [
    [
      ['nurse', '🩹', 'Nurse', { hourly: 38 }, 4, 'A nursing degree'],
      'Nurses look after people who are sick or hurt.',
      'They help people feel safe and get well.',
      'Wash your hands. Scrub, scrub!',
      'Listen to a heartbeat. Thump, thump.',
      'Put a bandage on a scraped knee.',
      'Wave to a patient who is going home.',
    ],
    [
      ['doctor', '🩺', 'Doctor', { yearly: 180_000 }, 11, 'Medical school'],
      'Doctors find out why someone feels sick.',
      'They help everyone, from babies to grandparents.',
      'Put on your white coat.',
      'Look in a throat. Say aah!',
      'Hold an X-ray up to the light.',
      'Explain how to get better.',
    ],
    [
      ['vet', '🐶', 'Vet', { yearly: 108_000 }, 8, 'Veterinary school'],
      'Vets are doctors for animals.',
      'They help pets and the people who love them.',
      'Weigh a wiggly puppy.',
      'Check a rabbit’s teeth.',
      'Wrap a cat’s sore paw.',
      'Hand out treats to the brave.',
    ],
    [
      ['dentist', '🦷', 'Dentist', { yearly: 150_000 }, 8, 'Dental school'],
      'Dentists clean teeth and mend them.',
      'They help people chew and smile.',
      'Tip the big chair back.',
      'Count the teeth with a tiny mirror.',
      'Polish them until they shine.',
      'Give away a new toothbrush.',
    ],
  ]),
  ...jobsOf('building', [
    [
      ['carpenter', '🔨', 'Carpenter', { hourly: 26 }, 3, 'An apprenticeship'],
      'Carpenters build walls, stairs and shelves from wood.',
      'They help families have a strong home.',
      'Put on your safety glasses.',
      'Measure the board twice.',
      'Saw it once. Zzz, zzz!',
      'Hammer in the nails.',
    ],
    [
      ['plumber', '🚰', 'Plumber', { hourly: 29.5 }, 4, 'An apprenticeship'],
      'Plumbers put in pipes and stop leaks.',
      'They help everyone have clean water.',
      'Load the van with tools.',
      'Follow the drip, drip, drip.',
      'Tighten the pipe with your wrench.',
      'Turn on the tap. All dry!',
    ],
    [
      ['crane', '🏗️', 'Crane driver', { hourly: 30 }, 1, 'A training course'],
      'Crane drivers lift heavy things way up high.',
      'They help build schools and bridges.',
      'Climb the long ladder.',
      'Check how windy it is.',
      'Lift a steel beam, slowly.',
      'Set it down as softly as an egg.',
    ],
    [
      ['painter', '🖌️', 'House painter', { hourly: 21 }, 0, 'High school'],
      'House painters give walls fresh colors.',
      'They help keep homes bright and dry.',
    ],
  ]),
  ...jobsOf('food', [
    [
      ['baker', '🥖', 'Baker', { hourly: 17 }, 0, 'High school'],
      'Bakers make bread, rolls and cakes.',
      'They help the town start its day.',
      'Get up before the sun. Yawn!',
      'Knead the dough. Push and fold.',
      'Slide the loaves into the oven.',
      'Open the shop. It smells so good!',
    ],
    [
      ['chef', '🍳', 'Chef', { yearly: 54_000 }, 2, 'Cooking school'],
      'Chefs plan meals and lead a kitchen.',
      'They help people enjoy a meal together.',
      'Pick fresh vegetables at the market.',
      'Chop, chop, chop.',
      'Taste the soup. A little more salt?',
      'Ring the bell. Order up!',
    ],
    [
      ['farmer', '🚜', 'Farmer', { yearly: 60_000 }, 0, 'High school'],
      'Farmers grow crops and care for animals.',
      'They help fill every plate.',
      'Feed the hens and collect the eggs.',
      'Drive the tractor to the field.',
      'Plant a long row of seeds.',
      'Look at the sky. Will it rain?',
    ],
    [
      ['beekeeper', '🐝', 'Beekeeper', null, 0, 'High school'],
      'Beekeepers look after hives and collect honey.',
      'Their bees help fruit trees grow apples.',
    ],
  ]),
  ...jobsOf('helping', [
    [
      ['firefighter', '🚒', 'Firefighter', { hourly: 27 }, 1, 'Fire academy'],
      'Firefighters put out fires and rescue people.',
      'They help whoever is in danger.',
      'Check the hoses and the ladder.',
      'The bell rings! Jump into your boots.',
      'Spray the fire until it is out.',
      'Wash the truck for next time.',
    ],
    [
      ['teacher', '📚', 'Teacher', { yearly: 62_400 }, 4, 'A college degree'],
      'Teachers show children how to read, count and wonder.',
      'They help every child learn.',
      'Say good morning at the door.',
      'Read a story with funny voices.',
      'Help someone with a tricky sum.',
      'Plan something fun for tomorrow.',
    ],
    [
      ['bus', '🚌', 'Bus driver', { hourly: 23 }, 0, 'High school and a bus license'],
      'Bus drivers take people all over town.',
      'They help people get to school and to work.',
      'Check the tires and the mirrors.',
      'Open the doors. All aboard!',
      'Lower the ramp for a wheelchair.',
      'Last stop! Look for lost mittens.',
    ],
    [
      [
        'sailor',
        '⚓',
        'Coast guard sailor',
        { basic: 2800, later: 3600 },
        0,
        'High school and basic training',
      ],
      'Coast guard sailors watch over the water.',
      'They help boats in trouble get home.',
      'Raise the flag.',
      'Look out to sea with binoculars.',
      'Throw a rope to a drifting boat.',
      'Tow it safely to the harbor.',
    ],
  ]),
  ...jobsOf('science', [
    [
      ['programmer', '💻', 'Programmer', { yearly: 96_000 }, 4, 'A college degree'],
      'Programmers tell computers what to do, step by step.',
      'They help people get hard jobs done faster.',
      'Ask what people need.',
      'Type the steps. Tap, tap, tap.',
      'Uh-oh, a bug! Hunt it down.',
      'It works! Show your team.',
    ],
    [
      ['weather', '🌦️', 'Weather scientist', { yearly: 84_000 }, 4, 'A college degree'],
      'Weather scientists study clouds, wind and storms.',
      'They help people get ready for tomorrow.',
      'Send up a weather balloon.',
      'Watch the rain on the radar.',
      'Draw tomorrow’s map.',
      'Tell everyone to bring an umbrella.',
    ],
    [
      ['marine', '🐙', 'Marine biologist', { yearly: 66_000 }, 6, 'A master’s degree'],
      'Marine biologists study what lives in the sea.',
      'They help keep the ocean healthy.',
      'Pull on your flippers.',
      'Dive down to the reef.',
      'Count the fish. One, two, ten!',
      'Write down what you found.',
    ],
    [
      ['pilot', '✈️', 'Pilot', { yearly: 132_000 }, 4, 'Flight school'],
      'Pilots fly planes full of people and parcels.',
      'They help faraway families visit each other.',
      'Walk around the plane and check it.',
      'Ask the tower if you may go.',
      'Take off. Whoosh!',
      'Land gently, and say goodbye.',
    ],
  ]),
  ...jobsOf('arts', [
    [
      ['musician', '🎸', 'Musician', { hourlyOnly: 32 }, 0, 'Years of practice'],
      'Musicians play and write songs.',
      'They help people dance, rest and remember.',
      'Tune your guitar.',
      'Practice the hard part again.',
      'Walk out on the stage.',
      'Take a bow!',
    ],
    [
      ['dancer', '🩰', 'Dancer', { guess: 2800 }, 0, 'Years of practice'],
      'Dancers tell stories by moving.',
      'They help people feel the music.',
      'Stretch up high, then touch your toes.',
      'Learn a new step.',
      'Spin around once.',
      'Dance for a full house!',
    ],
    [
      ['illustrator', '🖍️', 'Book illustrator', { yearly: 48_000 }, 4, 'Art school'],
      'Book illustrators draw the pictures in stories.',
      'They help children fall in love with books.',
      'Read the story and close your eyes.',
      'Sketch a dragon in pencil.',
      'Color in every scale.',
      'Send your pictures to the printer.',
    ],
    [
      ['photographer', '📷', 'Photographer', { hourly: 20 }, 0, 'High school'],
      'Photographers take pictures of people and places.',
      'They help families keep their best days.',
    ],
  ]),
];
