import type { HelpTopic } from '../records';

export const learnChess: HelpTopic = {
  id: 'learn-chess',
  area: 'games',
  title: 'Learn chess',
  routes: ['/games/learn/chess'],
  what: 'Six little lessons, one for each chess piece, and then a real game against a gentle computer. Everything is said out loud, so no reading is needed.',
  how: [
    {
      q: 'How do I learn a piece?',
      steps: [
        'Open **Games**, tap **📚 Learn** and then **♟️ Learn chess**.',
        'If it asks **Who is learning?**, tap your name.',
        'Tap the piece that glows, or any other.',
        'Listen, and tap a green square to move there. Reach the ⭐ stars and catch the pawns.',
        'After the last level you get the piece’s sticker 🏅.',
      ],
    },
    {
      q: 'What if I get stuck?',
      unordered: true,
      steps: [
        'Tap **Say it again**, or tap your piece, to hear what to do.',
        'Tap **Start over** to try the level again.',
        'Tap **Pieces** to pick another lesson.',
      ],
    },
    {
      q: 'How do I play a real game?',
      steps: [
        'Tap **Play a real game**. You are white, at the bottom.',
        'Tap one of your pieces. Green squares are safe, and on red ones the computer could take it.',
        'Tap a green square to move. To go to a red one anyway, tap it, listen, and tap it again.',
      ],
    },
  ],
  who: ['Anybody can learn. On their own phone or in their own turn, a kid is always the learner.'],
  tips: [
    'Stickers are kept for each person, and a lesson can be played as often as you like.',
    'A lesson that is left halfway starts from its first level next time.',
    'A finished lesson pays like a learning game, and a won game like any other game.',
  ],
  see: ['learn', 'games'],
  words: 'lessons beginner teach rook bishop queen king knight pawn checkmate sticker spoken hints',
};

export const families: HelpTopic = {
  id: 'games-families',
  area: 'games',
  title: 'Play another family',
  routes: ['/games/families'],
  what: 'Board games with a connected family, or with somebody at home on another screen. You move whenever you have a moment, and the game waits for as long as it takes.',
  how: [
    {
      q: 'How do I invite another family?',
      steps: [
        'Tap **+ New game**.',
        'Under **Who with?** tap the family, and under **Which game?** the game.',
        'Choose who plays for you, and a **Move timer:** if you want one.',
        'Tap **Send invite**. The game begins when they say yes.',
      ],
    },
    {
      q: 'How do I play somebody at home?',
      steps: [
        'Tap **+ New game** and **🏠 Someone in our family, on another screen**.',
        'Pick the game, who plays first, and who plays **Against** them. **🏠 Kitchen** is the kitchen screen.',
        'Tap **Start!** The other player finds the game in this list.',
      ],
    },
    {
      q: 'How do I find the games that wait for me?',
      steps: [
        'Look under **Invites for you** and **Your turn**, at the top of the list.',
        'Tap a game to open it. A 🎲 chip on most other screens opens it too.',
      ],
    },
    {
      q: 'How do I hide our names?',
      steps: [
        'As a grown-up, scroll down to **⚙ Games with other families**.',
        'Tap **✓ Show our first names**, so that it says **Names hidden**.',
      ],
    },
  ],
  who: [
    'Everybody can start a game. A kid always plays as themselves, and only against families that kids may play.',
    'Only grown-ups choose whether names are shown, who hears about turns, and whether wins pay ore.',
  ],
  tips: [
    'There is no chat. Families can only send each other 👍, 😮, 😂 and “Good game!”.',
    'A win always counts for the scores. Against another family it pays ore only with **✓ Wins pay ore**.',
    'The list keeps the last 20 finished games.',
  ],
  see: ['games-family-game', 'games', 'photo-connections'],
  words:
    'grandma grandpa cousins relatives remote online invite turn by turn chess checkers reversi connect four dots mancala battleship tic-tac-toe',
};

export const familyGame: HelpTopic = {
  id: 'games-family-game',
  area: 'games',
  title: 'A game with another family',
  routes: ['/games/families/[id]'],
  open: '/games/families',
  what: 'One game, with its two players, whose turn it is, and the board. The other side’s move shows by itself, within about 10 seconds.',
  how: [
    {
      q: 'How do I answer an invite?',
      unordered: true,
      steps: ['Under **Who plays for us?** tap a name, and then **Let’s play!**', 'Or tap **No thanks**.'],
    },
    {
      q: 'How do I move?',
      steps: [
        'Wait until it says **Your turn!**',
        'In chess and checkers, tap your piece and then where it goes. In the other games, one tap is a move.',
      ],
    },
    {
      q: 'How does a kid move on the kitchen screen?',
      steps: [
        'Open the game, and tap the 👋 button with the kid’s name.',
        'Make the move. In a game against the kitchen, tap the ✅ button to hand the screen back.',
      ],
    },
    {
      q: 'How do I end a game early?',
      unordered: true,
      steps: [
        'Tap **🤝 Offer a draw**. The other side answers with **Accept the draw** or **No, keep playing**.',
        'Or tap **Give up**. The other side wins at once, and you aren’t asked again.',
      ],
    },
    {
      q: 'How do we play again?',
      steps: [
        'When the game is over, tap **Play again**.',
        'Another family gets a new invite. At home, the game starts right away.',
      ],
    },
  ],
  who: ['Only a game’s two players can move, offer a draw or give up. The rest of both families can watch.'],
  tips: [
    'In Battleship, **🔀 Move my ships** hides your fleet somewhere else, until the first shot.',
    'With a move timer, whoever doesn’t move in time loses.',
    'If you play both sides of a game at home, **This screen plays** keeps each screen to one of them.',
    'Moving needs the internet, and a move can’t be taken back.',
  ],
  see: ['games-families'],
  words: 'move turn draw resign give up rematch reaction accept decline timer stopped promotion',
};
