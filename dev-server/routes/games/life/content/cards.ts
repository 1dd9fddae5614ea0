/*
 * Holds the event cards of the life game, each with a price and a sentence for two economies:
 * small numbers of coins, and dollars. The cards are written as compact rows, and one pass at load
 * time turns the rows into the objects that other code imports. Cards that cost money carry a
 * topic, while cards that bring money or cost nothing have none. To add a card, add a row; the
 * list of topics changes only when a new kind of trouble comes in.
 */
import type { LifeCard, LifeEconomy } from '@/features/games/life/records';

/**
 * The `key` is what a row names as its topic, and the label is only for showing. Rows hold the key
 * as a plain string, which the compiler does not compare with this list, so renaming a key means
 * changing its rows as well. Good news has no entry here, because there is nothing to switch off.
 */
export const TOPICS = [
  { key: 'repairs', label: 'Things break' },
  { key: 'health', label: 'Getting sick' },
  { key: 'pets', label: 'Pets' },
  { key: 'weather', label: 'Storms' },
  { key: 'work', label: 'Less work' },
];

/**
 * Adds to a LifeCard what the game needs to choose and charge it. The sign of the cost carries the
 * meaning: 2 takes two coins from the player, −3 gives three, and 0 leaves the purse as it was. In
 * these rows both economies agree on the sign, so a card that is good news in coins is good news
 * in dollars too.
 */
interface Card extends LifeCard {
  /** Missing for good news, which can't be switched off. */
  topic?: string;
  /** Negative when the player gets money. */
  cost: Record<LifeEconomy, number>;
}

/**
 * One card, told by position. The coins and the dollars have the same shape, so swapping them
 * still compiles but would charge 120 coins for a flat tire. Good news has to spell out
 * `undefined` in the topic's place, or the prices would move up one. The two prices are set by
 * hand and follow no fixed rate: “A slow week” is 2 coins or 250 dollars, yet “The dog ate a sock”
 * is 3 coins or 240 dollars.
 */
type Row = [
  emoji: string,
  title: string,
  topic: string | undefined,
  coins: [cost: number, say: string],
  dollars: [cost: number, say: string],
];

// prettier-ignore
const ROWS: Row[] = [
  ['🛞', 'Flat tire', 'repairs', [2, 'Pop! Your bike needs a new tire.'], [120, 'You ran over a nail, and need a new tire.']],
  ['🧊', 'The fridge stops', 'repairs', [3, 'The milk is warm! The fridge needs fixing.'], [280, 'The fridge stopped humming, and someone has to come and fix it.']],
  ['📱', 'Cracked screen', 'repairs', [2, 'Oops! The phone fell on the floor.'], [150, 'Your phone slipped, and needs new glass.']],
  ['🤒', 'A bad cold', 'health', [1, 'Achoo! You need medicine and a nap.'], [60, 'You need to see the doctor and buy medicine.']],
  ['🦷', 'Toothache', 'health', [2, 'Ouch! The dentist makes your tooth better.'], [190, 'The dentist finds a hole, and fills it.']],
  ['🐕', 'The dog ate a sock', 'pets', [3, 'Silly dog! Off to the vet you go.'], [240, 'The vet takes an X-ray. The dog will be fine. The sock won’t.']],
  ['⛈️', 'Stormy night', 'weather', [3, 'Boom! The wind broke a window.'], [320, 'A branch came through the window in the night.']],
  ['🕰️', 'A slow week', 'work', [2, 'There was less work to do this week.'], [250, 'Work was slow, so you were paid for fewer hours.']],
  ['🎂', 'Birthday money', undefined, [-3, 'A card came in the mail, with coins inside!'], [-50, 'A birthday card came, with money inside.']],
  ['🏷️', 'Yard sale', undefined, [-2, 'You sold toys that you had grown out of.'], [-90, 'You sold things that you no longer use.']],
  ['🌟', 'A job well done', undefined, [-4, 'You worked so hard that you got extra coins!'], [-200, 'Your hard work was noticed, and you got a bonus.']],
  ['🌈', 'Picnic in the park', undefined, [0, 'The sun is out, and your friends are too!'], [0, 'Friends ask you along for a sunny afternoon.']],
  ['🚿', 'A leaky pipe', 'repairs', [2, 'Drip, drip! The plumber has to come.'], [160, 'There is water under the sink, and a plumber has to come.']],
  ['🧺', 'The washer stops', 'repairs', [3, 'Oh no, the clothes are still wet! The washer is broken.'], [260, 'The washer is full of water, and will not turn.']],
  ['🔑', 'Lost keys', 'repairs', [1, 'Where are the keys? You need new ones.'], [70, 'Your keys are gone, and you need a new lock.']],
  ['👓', 'Broken glasses', 'repairs', [2, 'Crack! You sat on your glasses.'], [140, 'You sat on your glasses, and need new ones.']],
  ['👟', 'A hole in your shoe', 'repairs', [1, 'Your toe is peeking out! Time for new shoes.'], [60, 'Rain came in through your shoe. Time for a new pair.']],
  ['💻', 'The computer won’t start', 'repairs', [3, 'The screen stays black. Someone has to fix it.'], [220, 'The screen stays black, and the repair takes a week.']],
  ['🦵', 'A twisted ankle', 'health', [2, 'Ouch! The doctor wraps up your foot.'], [170, 'You slipped on the stairs, and the doctor takes an X-ray.']],
  ['🤧', 'Pollen season', 'health', [1, 'Achoo! The flowers make you sneeze.'], [50, 'The trees are in bloom, and you need medicine to stop sneezing.']],
  ['👀', 'An eye test', 'health', [1, 'Read the letters, from the biggest to the smallest!'], [80, 'It is time to have your eyes tested.']],
  ['🐈', 'A cat moves in', 'pets', [2, 'Meow! She sits at your door, and she is hungry.'], [110, 'A cat has picked you. She needs food, a bowl and a name.']],
  ['💉', 'Shots for the dog', 'pets', [1, 'The dog is very brave, and gets a treat.'], [90, 'It is that time of year: the dog gets its shots.']],
  ['🐠', 'The fish tank leaks', 'pets', [2, 'Splash! The fish need a new home, quickly.'], [90, 'The carpet is wet, and the fish need a new tank.']],
  ['🌨️', 'Snowed in', 'weather', [1, 'So much snow! You need a shovel.'], [60, 'You can’t open the door, so you buy a shovel and some salt.']],
  ['🥵', 'A heat wave', 'weather', [1, 'Phew, it is hot! You need a fan.'], [50, 'It is too hot to sleep, so you buy a fan.']],
  ['🌧️', 'Water in the basement', 'weather', [3, 'The rain came in, and the boxes are wet!'], [240, 'It rained for three days, and the basement has to be dried.']],
  ['🚧', 'Closed for repairs', 'work', [2, 'Your work is closed today, so there is no pay.'], [180, 'Your workplace is being fixed, and you lose two days’ pay.']],
  ['🚦', 'Stuck in traffic', 'work', [1, 'Beep, beep! You came late to work.'], [40, 'A truck blocked the road, and you lost two hours’ pay.']],
  ['🧥', 'A surprise in your pocket', undefined, [-1, 'You found a coin in your old coat!'], [-20, 'There was money in last winter’s coat.']],
  ['🎟️', 'You won the raffle', undefined, [-2, 'They called your number! Hooray!'], [-60, 'They called your number at the school fair.']],
  ['🧾', 'Money back', undefined, [-2, 'You paid too much, so you get some back.'], [-150, 'You paid too much in taxes, and get some of it back.']],
  ['🍅', 'A good harvest', undefined, [-1, 'So many tomatoes! You can sell some.'], [-40, 'The garden is full, and you buy fewer groceries.']],
  ['⏰', 'Extra hours', undefined, [-3, 'There was a lot to do, so you earned more coins.'], [-160, 'It was busy at work, and you were paid for extra hours.']],
  ['👛', 'A thank-you', undefined, [-2, 'You found a lady’s purse, and she gave you a reward.'], [-50, 'You returned a lost purse, and its owner insisted on a reward.']],
  ['♻️', 'Bottles and cans', undefined, [-1, 'Clink, clank! You took the bottles back.'], [-20, 'You took a month of bottles and cans back to the store.']],
  ['🥧', 'A pie at the door', undefined, [0, 'Your neighbor baked too many pies. Lucky you!'], [0, 'Your neighbor baked one pie too many.']],
  ['🎶', 'Music in the park', undefined, [0, 'A band is playing, and everybody dances!'], [0, 'A band plays in the park, and it costs nothing.']],
  ['📚', 'A library afternoon', undefined, [0, 'You bring home five books, and pay nothing!'], [0, 'You come home with five books, and your wallet stayed shut.']],
  ['⛄', 'A snow day', undefined, [0, 'No work today! You build a snowman.'], [0, 'Everything is closed, and you build a snowman.']],
];

/**
 * Keeps the order of the rows, and files the coins under `small` and the dollars under `real`.
 * “Flat tire” thus gets a cost of 2 in `small` and 120 in `real`, each beside its own sentence. A
 * card of good news still has a `topic` property, whose value is undefined, so test the value and
 * not whether the property is there. The objects are made once and shared by whoever imports them,
 * so a change to one card would show everywhere.
 */
export const CARDS: Card[] = ROWS.map(([emoji, title, topic, coins, dollars]) => ({
  emoji,
  title,
  topic,
  cost: { small: coins[0], real: dollars[0] },
  say: { small: coins[1], real: dollars[1] },
}));
