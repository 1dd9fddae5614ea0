/*
 * Supplies the twenty questions about adult life, such as bills, work and a home of one's own.
 * Each entry goes through question, which turns its three ways into a list of options when the
 * module loads. The questions module puts this list after the general questions for the '14+'
 * band, and also adds it to the full list of all questions. The finished objects are shared by
 * both lists, so a change to one of them at run time shows up in both.
 */
import { question, type Question } from './question';

export const GROWNUP_QUESTIONS: Question[] = [
  question('raise', '📈', 'You get a small raise. What do you do with it?', {
    happy: ['🍝', 'Go out for dinner', 'It is a lovely evening, and next month the raise is still there.'],
    help: ['🥫', 'Give some to the food bank', 'Another shelf is full, every month.'],
    home: ['🐷', 'Save all of it', 'You never had it, so you don’t miss it.'],
  }),
  question('noise', '🚗', 'Something under the hood rattles. What do you do?', {
    happy: ['📻', 'Turn up the radio', 'You sing along, and hope for the best.'],
    help: ['🚙', 'Share rides with a coworker', 'You split the gas, and the drive is more fun.'],
    home: ['🔧', 'Have it checked now', 'A small repair today saves you a big one.'],
  }),
  question('overtime', '⏰', 'Your boss asks who can work on Saturday. What do you say?', {
    happy: ['🎣', '“Not this time.”', 'You catch no fish, and it is the best day in weeks.'],
    help: ['🎂', '“I’ll take Sam’s shift.”', 'Sam is home for his son’s birthday.'],
    home: ['💵', '“I can.”', 'You are tired on Sunday, and the jar is fuller.'],
  }),
  question('phone', '📱', 'A new phone is out. Yours still works. What do you do?', {
    happy: ['✨', 'Buy the new one', 'The pictures are sharper. The bills are, too.'],
    help: ['👵', 'Set up Grandma’s phone', 'Now she sends you a photo of every meal.'],
    home: ['🔋', 'Get a new battery', 'Your old phone is good for two more years.'],
  }),
  question('loan', '🤝', 'A friend asks to borrow some money. What do you do?', {
    happy: ['🍲', 'Cook for them instead', 'They eat well all week, and nobody owes anything.'],
    help: ['💵', 'Lend what I can spare', 'It gets them through the month.'],
    home: ['📝', 'Write down what we agree on', 'You both know when it comes back, and you stay friends.'],
  }),
  question('refund', '🧾', 'You get some of your taxes back. What do you do?', {
    happy: ['🎡', 'Take a day trip', 'You still talk about it at Christmas.'],
    help: ['🏫', 'Buy paint for the school', 'The hallway is yellow now, and everybody smiles.'],
    home: ['☂️', 'Save it for a rainy day', 'It rains in June, and you are ready.'],
  }),
  question('drip', '🚿', 'The faucet drips all night. What do you do?', {
    happy: ['🥁', 'Drum along', 'It is a good beat, and a bigger water bill.'],
    help: ['🧰', 'Ask a neighbor to show me', 'Next time, you can show somebody else.'],
    home: ['🔩', 'Buy a new washer', 'It costs a dollar, and you sleep again.'],
  }),
  question('groceries', '🛒', 'Food costs more this month. What do you do?', {
    happy: ['🌮', 'Try a new, cheap recipe', 'Bean tacos! They are now on the menu every week.'],
    help: ['🥕', 'Shop together with friends', 'You share the big bags, and the savings.'],
    home: ['📋', 'Plan the week’s meals', 'You buy what you need, and throw nothing away.'],
  }),
  question('vacation', '🏖️', 'You have a week off. What do you do?', {
    happy: ['🏕️', 'Go camping', 'Rain, stars and burnt marshmallows. Perfect.'],
    help: ['🔨', 'Help a friend move', 'Your back hurts, and there is pizza on the boxes.'],
    home: ['🖌️', 'Paint the bedroom', 'It feels like a new home, for the price of two cans.'],
  }),
  question('movies', '🎬', 'You pay for three movie services, and watch one. What do you do?', {
    happy: ['🍿', 'Watch all three', 'You have never seen so many cooking shows.'],
    help: ['👥', 'Start a movie night', 'The whole street squeezes onto your sofa.'],
    home: ['✂️', 'Cancel two of them', 'You don’t miss them, and save every month.'],
  }),
  question('heating', '🌡️', 'Heating is expensive this winter. What do you do?', {
    happy: ['🧣', 'Have a sweater party', 'The ugliest one wins a pie.'],
    help: ['🧓', 'Look in on an older neighbor', 'You find the window that let in the cold.'],
    home: ['🏠', 'Seal the windows', 'It takes an afternoon, and the bill goes down.'],
  }),
  question('course', '🎓', 'An evening course could lead to a better job. What do you do?', {
    happy: ['💃', 'Take a dance class instead', 'You step on toes, and laugh a lot.'],
    help: ['📚', 'Study with a coworker', 'You both pass, because neither of you could quit.'],
    home: ['✏️', 'Sign up', 'It is a long winter, and a better paycheck in spring.'],
  }),
  question('street', '🥘', 'Your street plans a party. What do you bring?', {
    happy: ['🎸', 'My guitar', 'You know four songs, and everybody sings them twice.'],
    help: ['🪑', 'Chairs for everyone', 'Even the oldest neighbors stay until it is dark.'],
    home: ['🥗', 'Salad from the garden', 'It costs next to nothing, and the bowl is soon empty.'],
  }),
  question('shelter', '🐾', 'The animal shelter needs help on Sundays. What do you do?', {
    happy: ['🐶', 'Play with the puppies', 'You go home covered in fur, and happy.'],
    help: ['🧽', 'Clean the cages', 'It is hard work, and an old dog leans on your leg.'],
    home: ['🧺', 'Bring our old towels', 'The closet is tidy, and the kittens are warm.'],
  }),
  question('credit', '💳', 'A store offers you a credit card with a free mug. What do you do?', {
    happy: ['☕', 'Take it, and pay on time', 'The coffee tastes good, and you owe nothing.'],
    help: ['🗣️', 'Warn a friend', 'She was about to sign without reading, and thanks you.'],
    home: ['🔍', 'Read the small print', 'The mug is free. Paying late is not.'],
  }),
  question('commute', '🚌', 'The bus to work is slower than your car, but cheaper. What do you do?', {
    happy: ['🎧', 'Take the bus and read', 'You finish a whole novel in a week.'],
    help: ['🚲', 'Start a bike group', 'Five of you ride to work, and the air is cleaner.'],
    home: ['🧮', 'Work out what I’d save', 'It is more than you thought: a new coat by winter.'],
  }),
  question('coworker', '🎂', 'It is a coworker’s birthday. What do you do?', {
    happy: ['🎈', 'Fill the office with balloons', 'Nobody can find a chair, and nobody minds.'],
    help: ['🍰', 'Bake a cake', 'It leans to the left, and there isn’t a crumb left over.'],
    home: ['🖊️', 'Pass a card around', 'It costs little, and he keeps it on his desk.'],
  }),
  question('bonus', '💵', 'You get a bonus. What do you do?', {
    happy: ['🎹', 'Buy the old piano', 'It is a bit out of tune, and so are you.'],
    help: ['🎒', 'Buy backpacks for a class', 'Thirty kids start school with a new one.'],
    home: ['🏦', 'Pay off what I owe', 'No more interest. You sleep like a baby.'],
  }),
  question('sofa', '🛋️', 'Your sofa has a hole in it. What do you do?', {
    happy: ['🛍️', 'Buy a new one', 'It is so soft that guests stay too long.'],
    help: ['🔄', 'Take one that a friend gives away', 'She has space again, and you have a sofa.'],
    home: ['🧵', 'Patch it', 'The patch is a star, and now it is the best seat.'],
  }),
  question('election', '🗳️', 'Your town asks what to build. What do you vote for?', {
    happy: ['🏊', 'A swimming pool', 'The whole summer smells of sunscreen.'],
    help: ['🏥', 'A bigger clinic', 'Everybody gets to see a doctor sooner.'],
    home: ['🏘️', 'More homes', 'The rent stops climbing.'],
  }),
];
