import { HUE } from '@/foundation/ui/colors';
import { defaultsOf, optionsFor, threeLevels } from './options';
import type { LearnGameDef } from './records';

export const READING_TILE = { emoji: '📖', title: 'Reading', color: HUE.basil };

const GAMES: LearnGameDef[] = [
  {
    key: 'rhymes',
    emoji: '🎵',
    title: 'Rhymes',
    color: HUE.fuchsia,
    speakAll: true,
    opts: [threeLevels('Pre-K pictures', 'More rhymes', 'Words')],
    help: [
      'Listen to the word.',
      'Words that rhyme sound the same at the end, like cat, hat and bat.',
      'Tap the one that rhymes. On the hardest level, sometimes you find the one that does not!',
    ],
    lesson: [
      { show: '🐱 🎩 🦇', text: 'Words that rhyme sound the same at the end: cat, hat, bat.' },
      { show: '🐶 🐸', text: 'Dog and frog rhyme too. Say them: dog, frog!' },
      { show: '🐟 ☀️', text: 'Fish and sun do not rhyme. Their ends sound different.' },
      { show: '👂 👉 🖼️', text: 'Listen to the word. Then find the picture that rhymes with it.' },
    ],
  },
  {
    key: 'syllables',
    emoji: '👏',
    title: 'Clap the syllables',
    color: HUE.tomato,
    speakAll: true,
    opts: [threeLevels('1 to 3 claps', 'Up to 4', 'Long words')],
    help: [
      'Say the word, and clap once for each beat.',
      'Count your claps, then tap that number.',
      'A tip: hold your hand under your chin. Your chin drops once for each beat.',
    ],
    lesson: [
      { show: '👏', text: 'Words have beats, just like music. We can clap them!' },
      { show: '🐶 👏', text: 'Dog has one beat. Clap once: dog!' },
      {
        show: '🐰 👏👏',
        text: 'Rab-bit has two beats. Clap twice!',
        say: 'Rab, bit. Rabbit has two beats. Clap twice!',
      },
      {
        show: '🦋 👏👏👏',
        text: 'But-ter-fly has three beats. Clap three times!',
        say: 'But, ter, fly. Butterfly has three beats. Clap three times!',
      },
      {
        show: '✋ 😮',
        text: 'Hold your hand under your chin and say a word. Your chin drops once for each beat.',
      },
    ],
  },
  {
    key: 'sight',
    emoji: '👀',
    title: 'Sight words',
    color: HUE.sky,
    speakAll: true,
    opts: [
      optionsFor('list', [
        ['🙂 Pre-primer', 'pre'],
        ['📗 Primer', 'primer'],
        ['📘 1st grade', 'first'],
        ['📙 2nd grade', 'second'],
      ]),
    ],
    help: [
      'Listen to the word. Tap 🔁 Say it again to hear it once more.',
      'Find it among the four words, and tap it.',
      'These are the Dolch sight words, from Pre-primer (Pre-K and K) up to 2nd grade.',
    ],
    lesson: [
      { show: '👀 ❤️', text: 'Some words are in almost every book. We learn them by heart.' },
      { show: 'the · and · you', text: 'Here are three of them: the, and, you.' },
      { show: '👂 👉', text: 'Listen to the word. Then tap the word you heard.' },
      { show: '👀 🔍', text: 'Some words look a lot alike. Look at all of them before you tap.' },
    ],
  },
  {
    key: 'readword',
    emoji: '📖',
    title: 'Read the word',
    color: HUE.basil,
    speakAll: true,
    opts: [threeLevels('cat, map', 'All short vowels', 'sh, ch and silent e')],
    help: [
      'Read the word all by yourself. The voice won’t say it!',
      'Tap the picture that matches the word.',
      'First come words with a short a. Then all the short vowels and blends, and then sh, ch, th and silent e.',
    ],
    lesson: [
      { show: 'c → a → t', text: 'Read each letter, from left to right.' },
      {
        show: 'c-a-t → 🐱',
        text: 'Say each sound slowly. Then slide them together: c-a-t, cat!',
        say: 'Say each sound slowly. Then slide them together, and you get: cat!',
      },
      {
        show: 'sh · ch · th',
        text: 'Some letters are a team and make one sound: sh, ch, th.',
        say: 'Some letters are a team and make one sound. S and H start ship. C and H start chick. T and H start thumb.',
      },
      { show: 'cap → cape', text: 'A silent e at the end changes the word. Cap turns into cape!' },
      { show: 'sun → ☀️', text: 'Read the word. Then tap its picture.' },
    ],
  },
  {
    key: 'families',
    emoji: '🏠',
    title: 'Word families',
    color: HUE.mustard,
    speakAll: true,
    opts: [threeLevels('Make the word', 'Find the family', 'More families')],
    help: [
      'Words in a family end the same way, like cat, hat and mat.',
      'On the easiest level, tap the letter that the picture starts with.',
      'On the other levels, tap the word that is in the family, or the one that is not.',
    ],
    lesson: [
      {
        show: 'cat · hat · bat',
        text: 'Words that end the same way are a family. This is the -at family.',
        say: 'Words that end the same way are a family. Cat, hat and bat are the at family.',
      },
      {
        show: 'h + at = hat',
        text: 'Change the first letter, and you get a new word of the family. Cat turns into hat!',
      },
      {
        show: 'bug · hug · rug',
        text: 'Here is another one: the -ug family.',
        say: 'Here is another family: bug, hug, rug.',
      },
      { show: '👀 🔚', text: 'Look at the end of each word to find its family.' },
    ],
  },
  {
    key: 'buildword',
    emoji: '🔤',
    title: 'Build a word',
    color: HUE.plum,
    speakAll: true,
    opts: [threeLevels('cat, map', 'frog, drum', 'ship, cake')],
    help: [
      'Look at the picture and say its name.',
      'Tap the letters in order. Tap a letter in your word to take it back.',
      'Then tap ✅ Done.',
    ],
    lesson: [
      { show: '🐷', text: 'Look at the picture and say its name: pig.' },
      {
        show: 'p · i · g',
        text: 'Say it slowly. Listen for the first sound, the next sound and the last sound.',
      },
      {
        show: '👉 🔤',
        text: 'Tap the letters in that order. Oops? Tap a letter in your word to take it back.',
      },
      { show: 'pig ✅', text: 'When your word is finished, tap Done.' },
    ],
  },
  {
    key: 'wordsort',
    emoji: '🧺',
    title: 'Sort the words',
    color: HUE.slate,
    speakAll: true,
    opts: [threeLevels('Rhyming pictures', 'Word families', 'sh, ch, th')],
    help: [
      'There are two baskets, and each word goes in one of them.',
      'Tap a word, then tap its basket. Tap a word in a basket to take it out.',
      'When every word is in a basket, tap ✅ Done.',
    ],
    lesson: [
      { show: '🧺 🧺', text: 'Here are two baskets. Each word belongs in one of them.' },
      { show: '👉 🐱 → 🧺', text: 'Tap a word. Then tap the basket where it goes.' },
      { show: '🐱 🎩 → 🧺', text: 'Words that rhyme go together, like cat and hat.' },
      { show: '↩️ ✅', text: 'Wrong basket? Tap the word to take it out. When all are sorted, tap Done.' },
    ],
  },
  {
    key: 'stories',
    emoji: '📚',
    title: 'Story time',
    color: HUE.rust,
    opts: [threeLevels('Pre-K stories', '1st grade', '2nd grade')],
    help: [
      'Listen to the story, or read it yourself. 🔊 Read it to me reads it out loud.',
      'Then answer 3 questions about it: who, what, where, what happened, or how they felt.',
      'You can look at the story again while you answer.',
    ],
    lesson: [
      { show: '👂 📖', text: 'Listen to the story, or read it yourself.' },
      { show: '🧒 🏡 ❓', text: 'Think: who is in the story? Where are they? What happens?' },
      { show: '😊 😢 😮', text: 'How do the people feel? Why do they feel that way?' },
      { show: '👀 📖 👉', text: 'Then answer the questions. You can always look back at the story.' },
    ],
  },
];

export const READING_GAMES: readonly LearnGameDef[] = GAMES.map((game) => ({ ...game, group: 'reading' }));

export const READING_DEFAULTS = defaultsOf(READING_GAMES);
