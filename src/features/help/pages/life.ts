import type { HelpTopic } from '../records';

export const life: HelpTopic = {
  id: 'life',
  area: 'games',
  title: 'Zozoriz Azuzor',
  routes: ['/games/learn/life'],
  what: 'A little town where you try out grown-up life: pick a job, get paid, pay the bills, and save for something you want. Everything is read aloud, so you don’t need to read to play. The money is pretend.',
  how: [
    {
      q: 'How do I get a job?',
      steps: [
        'Tap your name under **Who is playing?**, if it asks.',
        'Tap **Career Street**, and then a job.',
        'Tap **Try it** to act out a day of that work.',
        'Tap **Pick this job**. You can pick another whenever you like.',
      ],
    },
    {
      q: 'How do I earn money?',
      steps: [
        'Tap **All jobs**, **Back to the town** and then **Home**.',
        'If you play with coins, tap **Go to work**. If you play with dollars, tap **Next month**, then **Pay the bills**, and go on until you see what’s left.',
      ],
    },
    {
      q: 'How do I get ready for surprises?',
      steps: [
        'Tap **Bank**.',
        'Tap an amount under **Put in the jar**, or **All of it**.',
        'Visit **Life cards** and tap **Draw a card** to see how the jar helps.',
      ],
    },
    {
      q: 'How do I save for something?',
      steps: [
        'Tap **Goal poster** and pick what you want.',
        'Choose how much to put aside each time you are paid.',
        'When the jar is full, tap the 🎉 button to get it.',
      ],
    },
    {
      q: 'How do I go shopping?',
      unordered: true,
      steps: [
        'In the **Store**, tap a thing. A need is bought right away.',
        'For a want, choose **Buy it now**, **Wait: make it my goal** or **Not now**.',
        'Tap **Needs or wants?** to sort six things.',
      ],
    },
    {
      q: 'How do I change how I look?',
      steps: [
        'Tap **Me**. Your badges are there too.',
        'Tap **‹** and **›**, and type a name if you like.',
        'Tap **Save**.',
      ],
    },
  ],
  who: [
    'Everybody has a life of their own. A kid plays only as themselves; grown-ups and the kitchen screen switch with **👤 Change**.',
    'Grown-ups choose the age level and the minutes a day. When those are used up, the town says good night until tomorrow.',
  ],
  tips: [
    'Tap **Say it again** to hear a screen once more.',
    '**What would you do?** has a new question every day, and no wrong answers.',
    'From age 8, **Compare two jobs** shows that higher pay can still leave less over.',
    'If the bills are more than your pay, tap **Go to Career Street** and pick a job that pays more.',
    '**🔄 Play a new life** starts your money again, but your badges stay.',
    'The game needs the internet.',
  ],
  see: ['life-family', 'life-settings', 'learn', 'bank'],
  words:
    'life money game town career job work paycheck taxes bills rent savings piggy jar goal needs wants budget avatar badges',
};

export const family: HelpTopic = {
  id: 'life-family',
  area: 'games',
  title: 'Zozoriz Azuzor: family game',
  routes: ['/games/learn/life/family'],
  what: 'Up to six of you live month by month, taking turns on one screen or on your own phones. The richest doesn’t win: goals, rainy-day savings, fun, helping and a cozy home are what count.',
  how: [
    {
      q: 'How do I start a game?',
      steps: [
        'Tap **New family game**.',
        'Tap the names in the order you’ll take turns.',
        'Give each player a job, a home and a way of getting around.',
        'Choose how long to play, and tap **Start the game!**',
      ],
    },
    {
      q: 'How do I take my turn?',
      steps: [
        'Tap **Go to work**.',
        'Tap the green button to pay each bill and draw a Life card.',
        'Answer the question, and tap **Save and spend**.',
        'Put some in the jar, pick a goal or fix up your home, if you like.',
        'Tap **End my turn**.',
      ],
    },
    {
      q: 'How do I buy a home?',
      steps: [
        'Save in the jar until it holds the down payment.',
        'At the end of a turn, tap **🏡 Buy it** and then **End my turn**.',
      ],
    },
    {
      q: 'How do I stop and go on later?',
      steps: [
        'Tap **⏸ Save and stop for now**.',
        'Later, tap **▶ Keep playing** on any of the family’s devices. Or, to finish for good and see the awards, tap **🏁 End the game**.',
      ],
    },
  ],
  who: [
    'On their own phone, a kid takes only their own turn. Grown-ups and the kitchen screen can take anybody’s.',
  ],
  tips: [
    'The game goes on by itself on the other devices, within 3 seconds.',
    'It doesn’t count toward anybody’s minutes a day, and never pays the real bank.',
  ],
  see: ['life'],
  words: 'life money board game together turns months scoreboard awards mortgage house rent multiplayer',
};

export const settings: HelpTopic = {
  id: 'life-settings',
  area: 'games',
  title: 'Zozoriz Azuzor settings',
  routes: ['/games/learn/life/settings'],
  what: 'Fit the game to each player: how much detail they see, how hard it is, how long they may play, and which surprises can come up. Every change saves at once.',
  how: [
    {
      q: 'How do I make it simpler or more grown-up?',
      steps: [
        'Find the player’s card.',
        'Under **Age level**, tap an age. **Automatic** follows their birthday.',
        'Choose a **Difficulty**.',
      ],
    },
    {
      q: 'How do I limit the play time?',
      steps: [
        'Under **Minutes a day**, tap anything from **15 min** to **90 min**, or **No limit**.',
        'Look under the name to see how long they have played today.',
      ],
    },
    {
      q: 'How do I leave out a topic that worries my child?',
      steps: [
        'Under **Surprises that can come up**, tap the topic, so that it shows ✕.',
        'Tap it again to bring it back.',
      ],
    },
    {
      q: 'How do I let the game pay into the real bank?',
      steps: [
        'In the player’s card, tap **On: up to 3 a day**.',
        'Have the child play on their own phone, or in their own turn.',
      ],
    },
  ],
  who: ['Only grown-ups can see and change these.'],
  tips: [
    '**Real numbers for** chooses the place whose wages and prices the game uses.',
    'The family game takes only the age level and the surprise topics from here.',
  ],
  see: ['life', 'bank'],
  words: 'life parental controls age band difficulty time limit playtime minutes topics location rewards',
};
