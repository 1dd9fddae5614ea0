/*
 * Joins three pools of questions into the lists that the game can draw on. QUESTIONS holds
 * everything regardless of age, while questionsFor gives the general questions plus one of the two
 * age pools. The band '14+' gets the grown-up pool and any other value falls through to the
 * children's pool, so a newly added older band would get children's questions until the test is
 * changed. Either way the list has 12 + 20 = 32 questions. questionsFor builds a new array on each
 * call, so a caller may shuffle it, but the question objects inside are the shared ones.
 */
import type { AgeBand } from '@/features/games/life/records';
import { GROWNUP_QUESTIONS } from './grownupQuestions';
import { KID_QUESTIONS } from './kidQuestions';
import { question, type Question } from './question';

/**
 * These twelve are asked at every age, so a text must make sense for a child and for a grown-up
 * alike: “Tidy my room” works for both, while rent or homework would not. They come first in both
 * combined lists. An id used here must not turn up in either of the other pools, because each of
 * those is joined to this one.
 */
const FOR_EVERYONE: Question[] = [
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
  question('puppy', '🐶', 'You would love a puppy, but puppies cost money every month. What do you do?', {
    home: ['🧮', 'Add up the costs first', 'Food and the vet add up. Now you can make a plan.'],
    help: ['🦮', 'Walk a neighbor’s dog', 'The dog is thrilled, and you find out how much work it is.'],
    happy: ['🐟', 'Start with a fish', 'It won’t fetch, but it is lovely to watch.'],
  }),
  question('rain', '☔', 'Rain spoils your picnic. What do you do?', {
    happy: ['🧺', 'Picnic on the floor', 'A blanket, some sandwiches, and no ants at all.'],
    help: ['📞', 'Invite the neighbors in', 'They were bored too, and they bring a game.'],
    home: ['🍲', 'Cook a pot of soup', 'The kitchen smells wonderful, and there is some left for tomorrow.'],
  }),
  question('bread', '🍞', 'You baked far too much bread. What do you do?', {
    happy: ['🧀', 'Have a sandwich party', 'Everybody invents one, and the worst has pickles and jam.'],
    help: ['🚪', 'Take a loaf next door', 'It is still warm, and you come home with a jar of honey.'],
    home: ['🧊', 'Freeze half of it', 'There is toast all month.'],
  }),
  question('bike', '🚲', 'Your old bike squeaks. What do you do?', {
    happy: ['🔔', 'Put a loud bell on it', 'Nobody hears the squeak now, and you ring all day.'],
    help: ['🎁', 'Give it to my cousin', 'It fits her just right, and you walk for a while.'],
    home: ['🔧', 'Oil the chain', 'It takes five minutes, and the squeak is gone.'],
  }),
  question('patch', '🌱', 'There is an empty patch behind your home. What do you plant?', {
    happy: ['🌻', 'Sunflowers', 'They grow taller than you are, and the bees love them.'],
    help: ['🍓', 'Berries for the whole street', 'Everyone who walks by may pick one.'],
    home: ['🥕', 'Vegetables', 'All summer, dinner grows by the back door.'],
  }),
  question('books', '📚', 'Your shelf is full of books that you have read. What do you do?', {
    happy: ['🔄', 'Swap them with friends', 'You come home with five new stories.'],
    help: ['🎒', 'Give them to the school', 'A whole class fights over the one about sharks.'],
    home: ['🏷️', 'Sell them', 'It isn’t much, but it all goes into the jar.'],
  }),
  question('litter', '🌊', 'There is litter all along the path to the lake. What do you do?', {
    happy: ['🏆', 'Make it a race', 'Who fills a bag first? Everybody laughs, and the path is clean.'],
    help: ['🧤', 'Pick it up', 'After an hour the path is clean, and two strangers have joined in.'],
    home: ['✉️', 'Ask the town for trash cans', 'It takes three letters, and then the path stays clean.'],
  }),
  question('band', '🎵', 'A band is playing in town, and tickets cost a lot. What do you do?', {
    happy: ['🎫', 'Buy a ticket', 'What a night! For two weeks there is no money for anything else.'],
    help: ['🙋', 'Help at the door', 'You show people to their seats, and hear every song.'],
    home: ['🌳', 'Listen from the park', 'The music carries all the way, and it is free.'],
  }),
  question('snow', '❄️', 'It snowed all night. What do you do first?', {
    happy: ['⛄', 'Build a snowman', 'He wears your scarf until Friday.'],
    help: ['👵', 'Clear the steps next door', 'Mrs. Lopez waves you in for hot cocoa.'],
    home: ['🧹', 'Clear our own steps', 'Nobody slips, and you are warm in a minute.'],
  }),
];

/**
 * Runs through the general questions first (positions 0 to 11), then the children's (12 to 31) and
 * the grown-ups' (32 to 51). The 52 ids are all different, which a search by id in this list
 * relies on. Use it where the age doesn't matter, such as finding a question that is already
 * known; to pick one for a player, questionsFor keeps to the right pool. Unlike the result of that
 * function, this is one shared array, so don't sort or shuffle it in place.
 */
export const QUESTIONS = [...FOR_EVERYONE, ...KID_QUESTIONS, ...GROWNUP_QUESTIONS];

/** Nobody is asked about the life of somebody much older or younger. */
export const questionsFor = (band: AgeBand): Question[] => [
  ...FOR_EVERYONE,
  ...(band === '14+' ? GROWNUP_QUESTIONS : KID_QUESTIONS),
];
