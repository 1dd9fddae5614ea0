/**
 * Holds short tales in three levels, with three questions on each tale that test whether a child
 * followed it. A question keeps its right answer apart from the wrong ones, which share one string
 * parted by "|", and ends with the reason why the answer holds. All four slots are plain strings,
 * so the compiler can't notice a right and a wrong answer that have changed places; their order
 * has to be kept by hand. Story puts three of these behind a picture and a tale, the three lists
 * are filled with such stories, and STORIES gathers the lists by level.
 */
type Question = [question: string, right: string, wrong: string, why: string];

/** The game voice reads at most 400 characters of a line, so no story is longer. */
type Story = [picture: string, tale: string, Question, Question, Question];

/**
 * Both the right and the wrong answers open with an emoji here, so a child who can't read much yet
 * can still choose by picture. A new answer without one would stand out from the others. For Mimi,
 * the wrong part '🛏️ On the bed|🪑 On the chair' holds two places, which with '📦 In a box' makes
 * three choices. The tale names both wrong places and rules them out, so the child has to catch
 * the word "not". Duck's last answer, "Glad", isn't in her tale at all; it follows from her having
 * a friend.
 */
const easy: Story[] = [
  [
    '🐶 ⚽',
    'Max the dog has a ball. He takes it to the park. He runs and runs. Max is happy.',
    ['Who is the story about?', '🐶 A dog', '🐱 A cat|🐰 A rabbit', 'Max is a dog.'],
    ['Where does Max go?', '🌳 The park', '🏫 School|🏖️ The beach', 'He takes his ball to the park.'],
    ['How does Max feel?', '😀 Happy', '😢 Sad|😨 Scared', 'The story says that Max is happy.'],
  ],
  [
    '👧 🌧️',
    'It is raining. Lily puts on her boots. She jumps in a big puddle. Splash! Lily laughs.',
    ['What is the weather like?', '🌧️ Rainy', '☀️ Sunny|❄️ Snowy', 'The story starts with rain.'],
    ['What does Lily put on?', '👢 Boots', '🧤 Gloves|🕶️ Sunglasses', 'She puts on her boots.'],
    ['What does Lily jump in?', '💦 A puddle', '🍂 Leaves|🛏️ Her bed', 'She jumps in a big puddle. Splash!'],
  ],
  [
    '🐻 🍯',
    'Little Bear is hungry. He finds some honey in a tree. He eats it all up. Now he is sleepy.',
    ['Who is hungry?', '🐻 Little Bear', '🦊 Little Fox|🐭 Little Mouse', 'Little Bear is the hungry one.'],
    ['What does he eat?', '🍯 Honey', '🐟 Fish|🍎 Apples', 'He finds honey and eats it all up.'],
    [
      'How does he feel at the end?',
      '😴 Sleepy',
      '😠 Angry|😨 Scared',
      'After all that honey, he is sleepy.',
    ],
  ],
  [
    '👦 🎈',
    'Ben has a red balloon. The wind blows it away. Ben is sad. Grandma gives him a big hug.',
    ['What color is the balloon?', '🔴 Red', '🔵 Blue|🟢 Green', 'Ben has a red balloon.'],
    [
      'How does Ben feel when it blows away?',
      '😢 Sad',
      '😀 Happy|😴 Sleepy',
      'He is sad, because his balloon is gone.',
    ],
    ['Who gives Ben a hug?', '👵 Grandma', '👨 Dad|👶 The baby', 'Grandma gives him a big hug.'],
  ],
  [
    '🐱 📦',
    'Where is Mimi the cat? She is not on the bed. She is not on the chair. Look! She is asleep in a box.',
    ['What is Mimi?', '🐱 A cat', '🐦 A bird|🐷 A pig', 'Mimi is a cat.'],
    ['Where is Mimi?', '📦 In a box', '🛏️ On the bed|🪑 On the chair', 'They find her in a box.'],
    ['What is she doing?', '😴 Sleeping', '🍽️ Eating|🧶 Playing', 'She is asleep.'],
  ],
  [
    '🏖️ 🐚',
    'Ana and Dad go to the beach. They make a sand castle. Ana puts a shell on top. Then they eat ice cream.',
    ['Who goes with Ana?', '👨 Dad', '👩 Mom|👴 Grandpa', 'Ana and Dad go together.'],
    ['What goes on top of the castle?', '🐚 A shell', '🚩 A flag|🦀 A crab', 'Ana puts a shell on top.'],
    ['What do they eat?', '🍦 Ice cream', '🍕 Pizza|🍌 Bananas', 'At the end they eat ice cream.'],
  ],
  [
    '🦆 🐸',
    'Duck swims in the pond. She is all alone. Frog hops in to play. Now Duck has a friend!',
    ['Where does Duck swim?', '💧 In the pond', '🛁 In the tub|🌊 In the ocean', 'Duck swims in the pond.'],
    ['Who comes to play?', '🐸 Frog', '🐢 Turtle|🐟 Fish', 'Frog hops in to play.'],
    [
      'How does Duck feel at the end?',
      '😀 Glad',
      '😢 Lonely|😠 Angry',
      'She has a friend now, so she is glad.',
    ],
  ],
];

/**
 * Answers have no emoji at this level, so they must be read. A wrong answer may be something that
 * did happen: Rosa's tooth did pop out, but the question asks what came last, and the pillow comes
 * later, at night. Moving sentences around in a tale can therefore make its right answer wrong.
 * Other answers have to be worked out, such as "Winter" from Jack's snowman or "Proud" from Kim's
 * ride to the corner. There the last string names the clue, so it has to change together with the
 * tale.
 */
const medium: Story[] = [
  [
    '🌻 🪴',
    'Omar planted a seed in a pot by the window. He watered it every day, but nothing happened. He almost gave up. Then one morning he saw a tiny green sprout. Omar ran to show his sister.',
    [
      'Where was the pot?',
      'By the window',
      'In the garden|Under the bed',
      'He planted the seed in a pot by the window.',
    ],
    [
      'What did Omar do every day?',
      'He watered the seed',
      'He dug up the seed|He sang a song',
      'He watered it every day.',
    ],
    [
      'How did Omar feel when he saw the sprout?',
      'Excited',
      'Bored|Angry',
      'He ran to show his sister, so he was excited.',
    ],
  ],
  [
    '🦷 🍎',
    'Rosa had a wiggly tooth. At lunch she bit into an apple, and the tooth popped out! Her teacher gave her a little box to keep it safe. That night Rosa put it under her pillow.',
    ['What was Rosa eating?', 'An apple', 'A carrot|A sandwich', 'She bit into an apple.'],
    ['Who gave her a box?', 'Her teacher', 'Her dentist|Her brother', 'Her teacher gave her a little box.'],
    [
      'What happened last?',
      'She put the tooth under her pillow',
      'The tooth popped out|She ate her lunch',
      'That was at night, at the end of the story.',
    ],
  ],
  [
    '🧤 ⛄',
    'Jack could not find his mitten. He looked in the closet and under the couch. Then he looked out the window. The snowman was wearing it! Jack laughed. He had put it there himself.',
    ['What did Jack lose?', 'His mitten', 'His hat|His boot', 'He could not find his mitten.'],
    ['Where was it?', 'On the snowman', 'In the closet|Under the couch', 'The snowman was wearing it.'],
    ['What season is it?', 'Winter', 'Summer|Spring', 'There is a snowman, so it is winter.'],
  ],
  [
    '🚲 ⭐',
    'Kim wanted to ride her bike with no training wheels. She fell two times and scraped her knee. “One more try,” said Grandpa. Kim took a big breath and rode all the way to the corner.',
    ['How many times did Kim fall?', 'Two', 'One|Five', 'She fell two times.'],
    ['Who cheered Kim on?', 'Grandpa', 'Her mom|Her friend', 'Grandpa said, “One more try.”'],
    [
      'How did Kim feel at the corner?',
      'Proud',
      'Jealous|Sleepy',
      'She did something hard, so she felt proud.',
    ],
  ],
  [
    '🥞 🫐',
    'On Sunday, Eli and Mom made pancakes. Eli stirred, and Mom flipped. They had no syrup left, so they put berries on top. Dad said they were the best pancakes ever.',
    ['What was Eli’s job?', 'Stirring', 'Flipping|Washing dishes', 'Eli stirred, and Mom flipped.'],
    [
      'Why did they use berries?',
      'The syrup was all gone',
      'Dad asked for them|The pancakes burned',
      'They had no syrup left.',
    ],
    ['What day was it?', 'Sunday', 'Monday|Friday', 'The story starts on Sunday.'],
  ],
  [
    '🏫 🤝',
    'It was Noor’s first day at a new school. At recess she sat alone on a bench. A boy named Luis came over with a jump rope. “Want a turn?” he asked. Noor smiled and jumped up.',
    [
      'Why did Noor sit alone?',
      'She did not know anyone yet',
      'She was in trouble|She hurt her foot',
      'It was her first day at a new school.',
    ],
    ['What did Luis bring?', 'A jump rope', 'A ball|A book', 'He came over with a jump rope.'],
    ['Which word fits Luis?', 'Kind', 'Rude|Lazy', 'He asked someone new to play.'],
  ],
  [
    '⛺ 🦉',
    'Tess and her aunt slept in a tent. In the dark, Tess heard “Hoo, hoo!” She hid in her sleeping bag. Her aunt shined a flashlight at a tree. It was only a little owl.',
    ['Where did they sleep?', 'In a tent', 'In a hotel|On a boat', 'They slept in a tent.'],
    ['How did Tess feel when she heard the sound?', 'Scared', 'Hungry|Proud', 'She hid in her sleeping bag.'],
    ['What made the sound?', 'An owl', 'A wolf|The wind', 'It was only a little owl.'],
  ],
];

/**
 * These tales are the longest, yet each stays under 300 characters, well below the 400 that the
 * voice reads. The type can't enforce that limit, because a tale is a plain string: one of 450
 * characters would still compile, so count by hand when adding to one. The questions ask for
 * causes, word meanings, lessons and what comes next, and details must agree across a story. Pip
 * forgets three acorns, three oaks stand there years later, and the last reason joins the two. Why
 * he digs acorns up isn't told, so that reason brings in a fact about squirrels.
 */
const hard: Story[] = [
  [
    '🍋 🐕',
    'Priya wanted to help the animal shelter, so she opened a lemonade stand. All morning, nobody came. Then she painted a big sign that said “Help the puppies!” and moved her table next to the soccer field. By dinner she had sold every cup, and she carried twelve dollars to the shelter.',
    [
      'Why did Priya sell lemonade?',
      'To help the animal shelter',
      'To buy a soccer ball|To win a prize',
      'She wanted to help the shelter.',
    ],
    [
      'What was her problem in the morning?',
      'Nobody came',
      'She ran out of cups|It was raining',
      'All morning, nobody came.',
    ],
    [
      'What can we learn from Priya?',
      'If a plan fails, try a new one',
      'Always keep your money|Mornings are for sleeping',
      'She made a sign and moved her table, and it worked.',
    ],
  ],
  [
    '🏺 ⚾',
    'Marcus knew he should not throw his ball indoors, but he did. Crash! Mom’s blue vase lay in pieces. He thought about blaming the cat, and his stomach felt tight. At last he told the truth. Mom was sad about the vase, but she thanked him for being honest, and they glued it together.',
    ['What broke the vase?', 'Marcus’s ball', 'The cat|The wind', 'He threw his ball indoors.'],
    [
      'Why did his stomach feel tight?',
      'He felt guilty',
      'He was hungry|He had been running',
      'He knew that blaming the cat would be a lie.',
    ],
    [
      'Why did Mom thank him?',
      'He told the truth',
      'He bought a new vase|He fed the cat',
      'She thanked him for being honest.',
    ],
  ],
  [
    '🐢 🌊',
    'While walking on the beach at sunrise, Hana spotted a baby turtle crawling toward the road. She did not touch it. She ran to get the ranger, who explained that street lights can confuse hatchlings. The ranger carried it close to the water, and they watched it paddle away.',
    [
      'When does the story happen?',
      'Early in the morning',
      'At noon|At midnight',
      'Sunrise is early in the morning.',
    ],
    [
      'What is a hatchling?',
      'A baby just out of its egg',
      'A kind of street light|A ranger’s helper',
      'The baby turtle had just hatched.',
    ],
    [
      'Why was the turtle going the wrong way?',
      'The lights confused it',
      'It was chasing Hana|The water was too cold',
      'Street lights can confuse hatchlings.',
    ],
  ],
  [
    '🔦 🎲',
    'A storm knocked the power out right in the middle of Diego’s favorite show. “This is the worst night ever,” he groaned. His sister built a blanket fort, and Dad made shadow animals with a flashlight. When the lights came back on, Diego quietly switched them off again.',
    [
      'Why did the power go out?',
      'There was a storm',
      'Diego pulled a plug|A bulb broke',
      'A storm knocked the power out.',
    ],
    ['Who built the fort?', 'His sister', 'His dad|Diego', 'His sister built a blanket fort.'],
    [
      'Why did Diego switch the lights off?',
      'He was having fun in the dark',
      'He was angry|He wanted to see his show',
      'His worst night had turned into a good one.',
    ],
  ],
  [
    '🎤 🎭',
    'June had practiced her lines for weeks. But when the curtain opened and she saw all the faces, her mind went blank. Her friend Wes, dressed as a tree, whispered the first word. That was all she needed. Afterward, June gave Wes half of her flowers.',
    [
      'Where is June?',
      'On a stage',
      'In a forest|At a flower shop',
      'A curtain opens, and she has lines to say.',
    ],
    [
      'What does “her mind went blank” mean?',
      'She forgot what to say',
      'She fell asleep|She closed her eyes',
      'She was so nervous that she could not remember.',
    ],
    [
      'Why did she share her flowers?',
      'To thank Wes',
      'She did not like them|It was his birthday',
      'Wes had helped her with the first word.',
    ],
  ],
  [
    '🐿️ 🌰',
    'All through the fall, Pip the squirrel buried acorns under the hill. In winter he dug up most of them, but he forgot three. Years passed. One day, Pip’s grandchildren were playing in three young oak trees, and they wondered who had planted them.',
    [
      'When did Pip bury the acorns?',
      'In the fall',
      'In the spring|In the summer',
      'He buried them all through the fall.',
    ],
    [
      'Why did he dig them up in winter?',
      'To eat them',
      'To count them|To give them water',
      'Squirrels store acorns for winter food.',
    ],
    [
      'Where did the three trees come from?',
      'The acorns that Pip forgot',
      'A farmer planted them|They were always there',
      'He forgot three acorns, and three oaks grew.',
    ],
  ],
  [
    '📚 🗺️',
    'Inside an old library book, Sofia found a note: “Look where the dinosaurs live.” She thought hard, then hurried to the science shelf. There was another note, and then another. The last one led to the librarian, who grinned and handed her a pencil. “Now you write the next hunt,” he said.',
    [
      'Where was the first note?',
      'Inside a book',
      'Under a chair|In her backpack',
      'She found it inside an old library book.',
    ],
    [
      'Why did she go to the science shelf?',
      'The dinosaur books were there',
      'The librarian sent her|She had homework',
      'In a library, dinosaurs “live” in the science books.',
    ],
    [
      'What will Sofia probably do next?',
      'Write clues for someone else',
      'Throw the notes away|Buy a dinosaur',
      'The librarian asked her to write the next hunt.',
    ],
  ],
];

/**
 * The shorthand turns the names of the constants into the keys, so renaming one of them also
 * renames the level that importers look up. The keys are the same three that Topic uses for its
 * grades. Each list has seven stories of three questions, which makes 21 questions a level and 63
 * in all. The types fix the three questions but not the seven stories, so a list can grow by
 * itself. Importers share these very arrays, and const doesn't freeze them: sorting or shuffling
 * one in place would reorder it for everyone until the server restarts, so copy it first.
 */
export const STORIES = { easy, medium, hard };
