import type { OptionWithResult } from '@/features/games/life/family/records';
import type { LifeQuestion } from '@/features/games/life/records';

/** An option's key also names the score that it raises in the family game. */
export type Leaning = 'happy' | 'help' | 'home';

export type Question = LifeQuestion<OptionWithResult & { key: Leaning }>;

type Way = [emoji: string, label: string, result: string];

function question(id: string, emoji: string, text: string, ways: Record<Leaning, Way>): Question {
  const options = Object.entries(ways).map(([key, way]) => {
    return { key: key as Leaning, emoji: way[0], label: way[1], result: way[2] };
  });
  return { id, emoji, text, options };
}

export const QUESTIONS: Question[] = [
  question('gift', '🎁', 'Grandma gives you some money. What do you do with it?', {
    happy: ['🍦', 'Buy a treat', 'It is yummy, and then it is gone.'],
    home: ['🐷', 'Put it away', 'It waits for you until you really need it.'],
    help: ['💐', 'Buy Grandma flowers', 'She smiles every time she walks past them.'],
  }),
  question('lunch', '🥪', 'Your friend forgot their lunch. What do you do?', {
    help: ['🤝', 'Share mine', 'You are a little hungry later, and your friend remembers it.'],
    home: ['🙋', 'Tell a grown-up', 'They find a spare lunch, and everybody eats.'],
    happy: ['🧺', 'Start a table picnic', 'Everyone gives one thing, and it turns into a party.'],
  }),
  question('broken', '🧸', 'Your favorite toy breaks. What do you do?', {
    home: ['🪡', 'Try to mend it', 'It takes a while, and you learn something new.'],
    happy: ['🛍️', 'Buy a new one', 'It is shiny, but your goal has to wait longer.'],
    help: ['🔁', 'Swap with a friend', 'You both have something new, and it cost nothing.'],
  }),
  question('wallet', '👛', 'You find a wallet on the sidewalk. What do you do?', {
    help: ['🔎', 'Look for the owner', 'A worried neighbor is very glad to see you.'],
    home: ['🏠', 'Ask at home', 'Your family helps you work out whose it is.'],
    happy: ['👮', 'Hand it in', 'It is kept safe, and you feel proud all day.'],
  }),
  question('sale', '🏷️', 'A sign says: Big sale, today only! What do you do?', {
    happy: ['🛒', 'Buy something', 'It is fun, but a sale still costs money.'],
    home: ['😴', 'Sleep on it', 'In the morning you may not even want it.'],
    help: ['🧦', 'Ask who needs what', 'Your brother needed socks, and they were half price.'],
  }),
  question('saturday', '☀️', 'You have a whole free Saturday. What do you do?', {
    happy: ['⚽', 'Play outside', 'You come home muddy and happy.'],
    help: ['🍂', 'Rake for a neighbor', 'Your arms are tired, and there is lemonade.'],
    home: ['🧹', 'Tidy my room', 'You find the puzzle piece that was lost.'],
  }),
  question('shoes', '👟', 'Everyone has the same fancy shoes. Yours still fit. What do you do?', {
    home: ['👍', 'Keep wearing mine', 'They run just as fast, and your money stays yours.'],
    happy: ['🎯', 'Save up for them', 'It takes weeks, and you enjoy them all the more.'],
    help: ['🎨', 'Decorate old ones together', 'Now you and your friends have shoes that nobody else has.'],
  }),
  question('party', '🎈', 'You are asked to a party, and have no money for a present. What do you do?', {
    help: ['🖍️', 'Make something', 'It is the only one like it in the world.'],
    home: ['🧽', 'Do a job to earn some', 'The car is clean, and you can buy something small.'],
    happy: ['🎤', 'Sing a song', 'Everybody joins in, even the dog.'],
  }),
  question('puppy', '🐶', 'You would love a puppy, but puppies cost money every month. What do you do?', {
    home: ['🧮', 'Add up the costs first', 'Food and the vet add up. Now you can make a plan.'],
    help: ['🦮', 'Walk a neighbor’s dog', 'The dog is thrilled, and you find out how much work it is.'],
    happy: ['🐟', 'Start with a fish', 'It won’t fetch, but it is lovely to watch.'],
  }),
  question('lemonade', '🍋', 'Your lemonade stand made some money. What do you do?', {
    home: ['🍋', 'Buy more lemons', 'Next time you can sell twice as much.'],
    help: ['🐾', 'Give some to the shelter', 'A kitten gets a warm blanket.'],
    happy: ['🎬', 'Go to the movies', 'You earned it, and that makes the popcorn taste better.'],
  }),
];
