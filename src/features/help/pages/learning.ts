import type { HelpTopic } from '../records';

export const learn: HelpTopic = {
  id: 'learn',
  area: 'games',
  title: 'Learning games',
  routes: ['/games/learn/[game]'],
  what: 'Short rounds of questions about numbers, words, time, money, maps, science and getting along. Right answers earn something for the kids’ bank. Kids who can’t read yet hear every question before they answer.',
  how: [
    {
      q: 'How do I start a round?',
      steps: [
        'Open **Games**, tap **📚 Learn**, and then a game.',
        'Pick a level or a topic, if the game has them.',
        'Tap your name under **Who’s playing?**',
        'Tap **Start!**',
      ],
    },
    {
      q: 'How do I answer?',
      unordered: true,
      steps: [
        'Tap the right answer, or the right place on the map.',
        'Where you sort, order or build something, tap **✅ Done** when it is ready.',
        'If a card explains the best answer, tap **Got it 👍** to go on.',
      ],
    },
    {
      q: 'How do I hear the question again?',
      steps: [
        'Tap **🔊 Read it to me**. In the first-grade math and most reading games it says **🔁 Say it again**.',
      ],
    },
    {
      q: 'How do I play with others?',
      steps: [
        'Tap up to 6 names before you start.',
        'Take turns: the 🎯 shows who is next.',
        'To swap players, tap **👤 Change**. That begins a new round.',
      ],
    },
    {
      q: 'How do I get a lesson first?',
      steps: [
        'In **Science**, pick a topic. In **Geography**, pick **🧭 Map skills**.',
        'Pick who plays. Then tap **📖 Lesson first**, and **Next ▶** after each page.',
        'Answer the little question at the end, and tap **▶️ Start the questions**.',
      ],
    },
    {
      q: 'How do I make it easier or harder?',
      steps: ['Tap **⚙️ Settings** under the question.', 'Pick another level, and tap **Start!**'],
    },
  ],
  who: [
    'Everybody can play. On their own phone or in their own turn, a kid is always one of the players.',
    'Grown-ups say who can read, under **Who can read?** on the **📚 Learn** tab.',
    'Grown-ups set the pay, the most in a day and the rushing rules in the bank’s settings.',
  ],
  tips: [
    'Faded answers and “👂 Listen to the question…” mean that the question is still being read.',
    'The numbers beside 🧠 are what you have earned today, and the most that you can.',
    'Answering without reading brings a 🐢 warning. Too many in a day, and 🔒 shows: nothing more is earned until tomorrow.',
    'The questions come from the internet, so these games don’t work offline.',
  ],
  see: ['games', 'life', 'learn-chess', 'learn-typing', 'learn-math1', 'learn-reading', 'bank'],
  words:
    'quiz questions school practice math multiplication times tables counting clock coins fractions shapes patterns letters feelings manners geography map states countries flags science rushing brain points read aloud',
};

export const learnReading: HelpTopic = {
  id: 'learn-reading',
  area: 'games',
  title: 'Reading games',
  routes: ['/games/learn/reading'],
  what: 'Games for new readers, from hearing rhymes and clapping syllables to building words and understanding little stories. Each learning game begins with a short picture lesson that is read aloud.',
  how: [
    {
      q: 'How do I start a reading game?',
      steps: [
        'Open **Games**, tap **📚 Learn**, and then **📖 Reading**.',
        'Tap a game. Its name is said out loud.',
        'Pick a level, tap your name, and tap **Start!**',
        'Go through the lesson with **Next ▶** and **Let’s play! ▶**, or tap **Skip**.',
      ],
    },
    {
      q: 'How do I build a word?',
      steps: [
        'Open **Build a word**.',
        'Tap the letters in order. Tap one in the word to take it back.',
        'Tap **✅ Done**.',
      ],
    },
    {
      q: 'How do I sort the words?',
      steps: [
        'Open **Sort the words**.',
        'Tap a word, and then its basket. Tap a word in a basket to take it out.',
        'When all are in, tap **✅ Done**.',
      ],
    },
    {
      q: 'How do I see a lesson again?',
      steps: ['Open the game, or tap **⚙️ Settings** while you play.', 'Tap **📖 Lesson**.'],
    },
  ],
  who: [
    'Anybody can play. The questions are read aloud to everyone, except in **Story time**, where readers read for themselves.',
  ],
  tips: [
    'In **Read the word**, the voice never says the word: that part is up to you.',
    '**Rhyme match** is a card game: turn over two pictures that rhyme.',
  ],
  see: ['learn', 'games'],
  words:
    'phonics rhymes syllables sight words dolch word families spelling letter tiles baskets stories comprehension kindergarten pre-k lesson',
};

export const learnMath: HelpTopic = {
  id: 'learn-math1',
  area: 'games',
  title: 'First-grade math',
  routes: ['/games/learn/math1'],
  what: 'Twelve math games with things to look at and count: ten frames, a hopping frog, tens and ones, ribbons, graphs and coins. Every question is read aloud.',
  how: [
    {
      q: 'How do I start a math game?',
      steps: [
        'Open **Games**, tap **📚 Learn**, and then **🧮 First-grade math**.',
        'Tap a game. Its name is said out loud.',
        'Pick a level, tap your name, and tap **Start!**',
      ],
    },
    {
      q: 'How do I build a number?',
      steps: [
        'In **Tens and ones**, pick **🤔 Build it**.',
        'Tap **➕ Ten** and **➕ One**. Tap a stick or a cube to take it away.',
        'Tap **✅ Done**.',
      ],
    },
    {
      q: 'How do I pay in the store?',
      steps: [
        'In **Math store**, tap coins to put them on the counter.',
        'Tap a coin on the counter to take it back.',
        'When it is just right, tap **✅ Pay**.',
      ],
    },
    {
      q: 'How do I set a best time?',
      steps: [
        'Open **Math facts race**, and pick only your own name.',
        'Answer the ten sums as fast as you can. Each wrong answer adds 5 seconds.',
        'Find your record under **⏱️ Best times**. Each setting has its own.',
      ],
    },
  ],
  who: ['Anybody can play, alone or taking turns.'],
  tips: [
    'Start with 🙂, move on to 🤔, and try 🔥 when that gets easy.',
    'With ten or more cubes, **🔄 10 ones → 1 ten** trades them for a stick.',
  ],
  see: ['learn', 'games'],
  words:
    'maths adding subtracting number bonds number line place value skip counting greater less alligator doubles measuring graph race best time money change',
};
