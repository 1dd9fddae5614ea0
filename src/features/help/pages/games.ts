import type { HelpTopic } from '../records';

export const games: HelpTopic = {
  id: 'games',
  area: 'games',
  title: 'Games',
  routes: ['/games', '/games/play/[game]'],
  what: 'Board games, card games, word games and puzzles, to play alone, against the computer or together on one screen. Wins bring points for the family scoreboard, and a little something for the kids’ bank.',
  how: [
    {
      q: 'How do I start a game?',
      steps: [
        'Tap **🎲 Play** or **📚 Learn**, and then a game.',
        'Choose how to play. 🤖 means against the computer, and 👫 means together.',
        'Tap the players’ names under **Who’s playing?** The first one you tap goes first.',
        'Tap **Start!**',
      ],
    },
    {
      q: 'How do I learn the rules?',
      steps: [
        'Tap **❓🔊 How to play**, before or during a game.',
        'Tap **Read it to me** to hear them.',
        'Tap **Got it!** to close them.',
      ],
    },
    {
      q: 'How do I start over, or let somebody else play?',
      unordered: true,
      steps: [
        'Tap **↺ New game** for a fresh game.',
        'Tap **👤 Change**, pick the players and tap **▶ Play**.',
        'Tap **⚙️ Settings** to make it easier or harder.',
      ],
    },
    {
      q: 'How do I see who is ahead?',
      steps: [
        'Tap **🏆 Scores**.',
        'Choose **Today**, **This week** or **All time**.',
        'Tap a game’s name to see only that game.',
      ],
    },
    {
      q: 'How do I say which kids can read?',
      steps: [
        'As a grown-up, tap **📚 Learn** and scroll down to **Who can read?**',
        'Tap a kid’s name. 📖 means they can read, and 👂 means every question is read to them first.',
      ],
    },
  ],
  who: [
    'Everybody can play. On their own phone or in their own turn, a kid is always one of the players.',
    'Only grown-ups say who can read, and how much games pay in a day.',
  ],
  tips: [
    'A game counts only when it is played to its end, and one that is over super quickly earns nothing.',
    'Starting a game needs the internet. If the connection breaks off later, the result counts as soon as it is back.',
    'A kitchen screen forgets who was playing after 5 minutes without a touch.',
  ],
  see: ['learn', 'puzzles', 'bank'],
  words:
    'play computer two players scoreboard points winner rules reader hangman memory simon chess checkers reversi mancala tic-tac-toe connect four dots boxes snakes ladders battleship go fish war cards breakfast race',
};

export const puzzles: HelpTopic = {
  id: 'puzzles',
  area: 'games',
  title: 'Puzzles',
  routes: [],
  open: '/games',
  what: 'Quiet games for one player, from little mazes to a full sudoku. Most of them say what to do out loud, so kids who can’t read yet can play by themselves.',
  how: [
    {
      q: 'How do I find the puzzles?',
      unordered: true,
      steps: [
        'In **Games**, look under **🎲 Play** for **Mazes**, **Spot the difference**, **Sliding puzzle**, **Find it!**, **Sudoku**, **Tangrams**, **Build a picture**, **Robot code**, **Minesweeper** and **Picture logic**.',
        'Look under **📚 Learn** for **Spelling**, **Word search** and **Picture crossword**.',
      ],
    },
    {
      q: 'How do I hear what to do?',
      unordered: true,
      steps: [
        'Listen when the puzzle opens.',
        'Tap **🔁** beside the instruction to hear it again.',
        'For the whole rules, tap **❓🔊 How to play** and **Read it to me**.',
      ],
    },
    {
      q: 'How do I get unstuck?',
      unordered: true,
      steps: [
        'Tap **💡 Hint**, if the puzzle has one.',
        'Or tap **⚙️ Settings**, and choose an easier or smaller puzzle.',
      ],
    },
  ],
  who: ['Anybody can do a puzzle. Those under **📚 Learn** pay like the learning games.'],
  tips: ['Sudoku can be played with **🍎 Pictures** in place of numbers.'],
  see: ['games', 'learn'],
  words:
    'logic brain teaser nonogram picture tangram shapes coding robot maze crossword spoken read aloud hint',
};

export const typing: HelpTopic = {
  id: 'learn-typing',
  area: 'games',
  title: 'Typing',
  routes: ['/games/learn/typing'],
  what: 'Learn to type with all ten fingers, in 14 short lessons from the home row to the numbers. Then practise with falling letters and words, or race a rocket against your own best.',
  how: [
    {
      q: 'How do I do a lesson?',
      steps: [
        'Tap your name under **Who is typing?**, if it asks.',
        'Tap the lesson that glows.',
        'Press the key with the black outline. The hands show which finger to use.',
        'Get 8 out of 10 keys right to pass, then tap **Next lesson**.',
      ],
    },
    {
      q: 'How do I type without a keyboard?',
      unordered: true,
      steps: [
        'Tap the keys on the picture keyboard.',
        'Or plug a keyboard into the kitchen screen, and just start typing.',
      ],
    },
    {
      q: 'How do I play the falling games?',
      steps: [
        'Tap **Falling letters**, **Falling words** or **Our names**.',
        'Press any key to start.',
        'Type each one before it lands on the grass. There are 20 letters, or 8 words.',
      ],
    },
    {
      q: 'How do I beat the ghost?',
      steps: [
        'Tap **Rocket race** and type the line. Your first race sets your record.',
        'From then on, the ghost flies at your best speed. Reach the flag before it does!',
      ],
    },
    {
      q: 'How do I see if I am getting faster?',
      steps: ['Tap **My week**.', 'Look at the bars: each is one of the last 8 weeks, in words a minute.'],
    },
  ],
  who: [
    'Everybody can type, one person at a time. Grown-ups and the kitchen screen switch with **👤 Change**.',
    'Kids who can’t read yet hear each key of a lesson, and which finger presses it.',
  ],
  tips: [
    'Stars are for right keys: 80% for one, 90% for two and 97% for three. In the race, the third also takes your best speed.',
    'Capitals count as small letters, so you never need Shift.',
    'Without the internet you can still practise, but nothing is passed or earned.',
  ],
  see: ['learn', 'games'],
  words:
    'keyboard touch type keys fingers home row speed wpm words per minute practice falling rocket race ghost',
};
