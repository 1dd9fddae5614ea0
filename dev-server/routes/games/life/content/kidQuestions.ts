/*
 * Supplies the twenty questions about a child's life, such as school, toys and pocket money. They
 * are built by question as soon as the module loads, and the list stays in the order written here.
 * The questions module adds it to the general questions for every age band except '14+', so the
 * texts have to suit all the younger bands at once. There is no finer split by age: a question
 * that fits only the oldest children would still be among those for the youngest.
 */
import { question, type Question } from './question';

/**
 * The ways are not always written in the same order, and question keeps the order it finds,
 * because Object.entries lists such keys as they were written. 'gift' therefore gets its options
 * as happy, home, help, 'lunch' as help, home, happy, and from 'tooth' on they run happy, help,
 * home. So the second option is home in 'gift' but help in 'tooth': tell options apart by their
 * key and not by their position. Reordering the ways of a question changes the order of its
 * options, but not which leaning each one stands for.
 */
export const KID_QUESTIONS: Question[] = [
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
  question('party', '🎈', 'You are asked to a party, and have no money for a present. What do you do?', {
    help: ['🖍️', 'Make something', 'It is the only one like it in the world.'],
    home: ['🧽', 'Do a job to earn some', 'The car is clean, and you can buy something small.'],
    happy: ['🎤', 'Sing a song', 'Everybody joins in, even the dog.'],
  }),
  question('lemonade', '🍋', 'Your lemonade stand made some money. What do you do?', {
    home: ['🍋', 'Buy more lemons', 'Next time you can sell twice as much.'],
    help: ['🐾', 'Give some to the shelter', 'A kitten gets a warm blanket.'],
    happy: ['🎬', 'Go to the movies', 'You earned it, and that makes the popcorn taste better.'],
  }),
  question('tooth', '🦷', 'You lost a tooth, and found a coin under your pillow. What do you do?', {
    happy: ['🎈', 'Buy a balloon', 'It is the reddest one, and it lasts for two days.'],
    help: ['🤝', 'Lend it to my sister', 'She pays it back on Friday, with a drawing.'],
    home: ['🐷', 'Put it in my jar', 'Clink! It lands on top of all the others.'],
  }),
  question('hamster', '🐹', 'The class hamster needs a home for the holidays. What do you do?', {
    happy: ['🎡', 'Build it a playground', 'Cardboard tunnels! It never had such a week.'],
    help: ['🙋', 'Offer to take it', 'Your teacher is so glad, and the hamster sleeps in your room.'],
    home: ['📋', 'Make a plan at home first', 'Who feeds it, and who cleans? Now everybody knows.'],
  }),
  question('tv', '📺', 'The TV is broken for a week. What do you do?', {
    happy: ['🏰', 'Build a blanket castle', 'It fills the living room, and you eat lunch in it.'],
    help: ['🥞', 'Help with dinner', 'You learn to flip pancakes. One lands on the lamp.'],
    home: ['📖', 'Read a long book', 'By Friday you know how it ends.'],
  }),
  question('newkid', '🏫', 'A new kid at school eats lunch alone. What do you do?', {
    happy: ['⚽', 'Ask them to play', 'They turn out to be a great goalie.'],
    help: ['🥪', 'Sit down beside them', 'They tell you a joke that you still know years later.'],
    home: ['🗺️', 'Show them around', 'Now they know where everything is.'],
  }),
  question('sunny', '✏️', 'You have homework, and the sun is shining. What do you do?', {
    happy: ['🪁', 'Play first', 'It is great fun, and later you yawn over your math.'],
    help: ['👫', 'Do it with a friend', 'Two heads are quicker, and then you both run outside.'],
    home: ['✅', 'Do it right away', 'It is done in half an hour, and the rest of the day is yours.'],
  }),
  question('cards', '🃏', 'You have two of the same trading card. What do you do?', {
    happy: ['🔄', 'Swap one', 'You get the dragon that you always wanted.'],
    help: ['🎁', 'Give one to a friend', 'It was the last one that he needed.'],
    home: ['📦', 'Keep both safe', 'One day, somebody may want it very much.'],
  }),
  question('kitten', '🐱', 'A kitten sits in a tree and meows. What do you do?', {
    happy: ['🎶', 'Sing to it', 'It listens, yawns, and takes its time.'],
    help: ['🙋', 'Get a grown-up with a ladder', 'Ten minutes later it purrs in your lap.'],
    home: ['🐟', 'Put out some tuna', 'It sniffs, and climbs down all by itself.'],
  }),
  question('allowance', '💰', 'You get your allowance. What do you do?', {
    happy: ['🏀', 'Spend a little', 'A bouncy ball! Boing, boing, boing.'],
    help: ['🎁', 'Save for Mom’s birthday', 'She wears the bracelet every day.'],
    home: ['🐷', 'Save half of it', 'Your jar gets heavier every week.'],
  }),
  question('gloves', '🧤', 'You can’t find your gloves. What do you do?', {
    happy: ['🧦', 'Wear socks on my hands', 'They are warm and silly, and your friends try it too.'],
    help: ['📦', 'Tidy the lost-and-found box', 'You find yours, and seven other kids get theirs back.'],
    home: ['🔎', 'Look everywhere', 'They were in your hat all along.'],
  }),
  question('play', '🎭', 'The school play needs people. What do you do?', {
    happy: ['🦁', 'Be the lion', 'You roar so well that the first row jumps.'],
    help: ['🎨', 'Paint the forest', 'Everybody claps when the curtain opens.'],
    home: ['🧵', 'Sew on the buttons', 'It is tricky at first, and now you can do it for life.'],
  }),
  question('sick', '🤒', 'Your best friend is sick in bed. What do you do?', {
    happy: ['🎤', 'Sing outside the window', 'It makes them laugh, and cough, and laugh again.'],
    help: ['💌', 'Bring a card', 'It stands beside the bed all week.'],
    home: ['📓', 'Collect their homework', 'They don’t cheer, but later they thank you.'],
  }),
  question('schoolbus', '🚌', 'You missed the school bus. What do you do?', {
    happy: ['🛴', 'Scooter there with Dad', 'You race the clouds, and get there on time.'],
    help: ['🚗', 'Ride with the kids next door', 'There is just room for you, and you share your crackers.'],
    home: ['⏰', 'Set my alarm earlier', 'The next day there is even time for breakfast.'],
  }),
  question('trip', '🦕', 'You may pick the family’s Sunday trip. What do you pick?', {
    happy: ['🎢', 'The fun fair', 'You scream on every ride. Your wallet is quiet.'],
    help: ['👴', 'Grandpa’s house', 'He has been waiting all week to show you his tomatoes.'],
    home: ['🏞️', 'A hike with sandwiches', 'It costs nothing, and you see a deer.'],
  }),
  question('cupcakes', '🧁', 'You made twelve cupcakes. What do you do with them?', {
    happy: ['😋', 'Eat two at once', 'Yum! Dinner has to wait a little.'],
    help: ['🚒', 'Take some to the firefighters', 'They let you try on a helmet.'],
    home: ['🏷️', 'Sell some on the sidewalk', 'They are gone in an hour, and you can buy more flour.'],
  }),
];
