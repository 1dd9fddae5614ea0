/*
 * Builds the reading questions, from first letters and rhymes to spelling, sorting and short
 * stories. The words come from the banks, and the level or the list in the settings decides which
 * of them are used. Wrong answers are drawn from the same kind of words as the right one, after
 * removing those that could pass for right: letters with a similar sound and words grouped in
 * MIX_UPS. In several questions the spoken text names the word while the written text does not, so
 * the answer cannot simply be read off the screen. Stories are the exception to one problem per
 * call, as they return a list.
 */
import { capitalised, plural } from '@/foundation/words';
import { RHYME_SETS } from '@/kits/games/catalogue/rhymes';
import { STORIES } from '../banks/stories';
import {
  ALPHABET,
  BLENDS,
  CLAPPED,
  LETTER_TEAMS,
  LONG_FAMILIES,
  MIX_UPS,
  SHORT_A,
  SHORT_FAMILIES,
  SHORT_VOWELS,
  SIGHT_WORDS,
  TRICKY,
} from '../banks/words';
import { fromTo, type Dice } from '../dice';
import {
  among,
  big,
  byLevel,
  choose,
  emoji,
  endingBig,
  sortIntoBaskets,
  spellWithTiles,
  story,
  text,
  unspoken,
  type Maker,
} from '../problem';

type Family = (typeof SHORT_FAMILIES)[number];

const LETTERS = [...'abcdefghijklmnopqrstuvwxyz'];
/** Wrong letters to offer. Those left out would make rude words with some of the endings. */
const CONSONANTS = [...'bcdghlmprsvw'];
/** Letters that can make the same sound. */
const SOUND_ALIKE = ['ckq', 'cs', 'gj'];

/**
 * True for the same word as well, so filtering with it also removes the right answer from the
 * wrong ones.
 */
const mixedUp = (a: string, b: string) =>
  a === b || MIX_UPS.some((words) => words.includes(a) && words.includes(b));

function otherLetters(dice: Dice, letter: string, from: string[]): string[] {
  // A letter can be in several groups, and all of them count. For c this gives ckq, cs and c
  // itself, so k, q and s are ruled out; for s only c and s are.
  const alike = SOUND_ALIKE.filter((group) => group.includes(letter)).join('') + letter;
  return dice.some(
    3,
    from.filter((other) => !alike.includes(other)),
  );
}

/** A word of one family among three of another, or the other way round. */
function familyRiddle(dice: Dice, families: Family[]) {
  // The first family is the home of the riddle, and each of the other three lends one stranger.
  const [family, ...others] = dice.some(4, families) as [Family, ...Family[]];
  // Five words of the home family: one to ask about, one that is right, and three that serve as
  // wrong answers when the question is turned round. A family needs at least five words for that.
  const [example = '', member = '', ...members] = dice.some(5, family.words);
  return {
    ending: family.ending,
    example,
    member,
    members,
    strangers: others.map(({ words }) => dice.one(words)),
  };
}

export const letters: Maker = (dice) => {
  const { picture, word } = dice.one(ALPHABET);
  const first = word.charAt(0);
  const letterChoice = (letter: string) => ({
    label: letter.toUpperCase() + letter,
    say: letter.toUpperCase(),
  });
  const parts = [
    emoji(picture),
    // A picture has several names: whoever reads for themselves must see that it is a queen, not a princess.
    big(`_${word.slice(1)}`, ''),
    text('Which letter does it start with?', `Which letter does ${word} start with?`),
  ];
  const why = `${capitalised(word)} starts with ${first.toUpperCase()}.`;
  const problem = choose(
    dice,
    parts,
    letterChoice(first),
    otherLetters(dice, first, LETTERS).map(letterChoice),
    why,
  );
  // The choices show both cases, such as "Bb", while the answer is given as the capital alone.
  return { ...problem, answerLabel: first.toUpperCase() };
};

const rhymingWords: Maker = (dice) => {
  const { ending, example, member, members, strangers } = familyRiddle(dice, [
    ...SHORT_FAMILIES,
    ...LONG_FAMILIES,
  ]);
  // Draws of 2 and 3 ask for the rhyme; a 1 asks for the word that does not rhyme. The two forms
  // swap roles: strangers are wrong in the first, and one of them is right in the second.
  if (dice.between(1, 3) > 1) {
    const why = `${capitalised(example)} and ${member} sound the same at the end.`;
    return choose(dice, endingBig('Which word rhymes with', `${example}?`), member, strangers, why);
  }
  const parts = endingBig('Which word does not rhyme with', `${example}?`);
  return choose(dice, parts, dice.one(strangers), members, `The others all end with “${ending}”.`);
};

export const rhymes: Maker = (dice, settings) => {
  if (settings.level === 'hard') return rhymingWords(dice, settings);
  // The first set holds the rhyme and every other set gives one wrong picture, so easy has three
  // choices and the other levels have four.
  const [set = [], ...others] = dice.some(settings.level === 'easy' ? 3 : 4, RHYME_SETS);
  // Both pictures come from one set: the first is shown in the question, the second is the answer.
  const [[picture, word], rhyme] = dice.two(set);
  const pictureChoice = ([label, say]: readonly [string, string]) => ({ label, say });
  const wrong = others.map((other) => pictureChoice(dice.one(other)));
  const why = `${capitalised(word)} and ${rhyme[1]} sound the same at the end.`;
  return choose(dice, [emoji(picture), text(`What rhymes with ${word}?`)], pictureChoice(rhyme), wrong, why);
};

export const syllables: Maker = (dice, settings) => {
  const [fewest, most] = byLevel(settings, [1, 3], [1, 4], [3, 5]) as [number, number];
  const counts = fromTo(fewest, most);
  // Hyphens in the bank mark the beats. Only words whose number of beats is among the offered
  // counts may be drawn, or the right answer would be missing from the choices.
  const { picture, word } = dice.one(
    CLAPPED.filter((entry) => counts.includes(entry.word.split('-').length)),
  );
  const beats = word.split('-');
  // The hyphens are taken out for display, since they would show the claps. The answer is a
  // position in counts: with 1 to 4 on offer, three beats are at index 2.
  return among(
    [emoji(picture), big(beats.join('')), text('How many claps?')],
    counts.map((n) => unspoken(`${n} 👏`)),
    counts.indexOf(beats.length),
    `Clap along: ${beats.join(', ')}. That is ${plural(beats.length, 'clap')}.`,
  );
};

export const sight: Maker = (dice, { list }) => {
  // The settings name the list; words to choose from, right and wrong, all come from that one
  // list.
  const words = SIGHT_WORDS[String(list)] ?? [];
  const word = dice.one(words);
  const wrong = dice.some(
    3,
    words.filter((other) => !mixedUp(word, other)),
  );
  // Only the spoken version contains the word.
  const parts = [emoji('👂'), text('Tap the word that you hear.', `Tap the word: ${word}.`)];
  return choose(dice, parts, unspoken(word), wrong.map(unspoken));
};

export const readword: Maker = (dice, settings) => {
  const words = byLevel(settings, SHORT_A, [...SHORT_VOWELS, ...BLENDS], TRICKY);
  const { picture, word } = dice.one(words);
  // Words that are easily mixed up with the right one are left out, so that their pictures do not
  // compete.
  const wrong = dice.some(
    3,
    words.filter((other) => !mixedUp(word, other.word)),
  );
  const parts = [text('Read the word. Then tap its picture.'), big(word, '')];
  return {
    ...choose(
      dice,
      parts,
      picture,
      wrong.map((other) => other.picture),
      `The word says ${word}.`,
    ),
    answerLabel: `${picture} ${word}`,
  };
};

const makeTheWord: Maker = (dice) => {
  const { picture, word } = dice.one([...SHORT_A, ...SHORT_VOWELS]);
  const [first, ending] = [word.charAt(0), word.slice(1)];
  // All words that share a mix-up group with this one. A letter is fair only if, put before the
  // ending, it does not spell one of them; otherwise the picture could be taken for either word.
  // otherLetters then drops the first letter and its sound-alikes.
  const rivals = MIX_UPS.filter((words) => words.includes(word)).flat();
  const fair = CONSONANTS.filter((letter) => !rivals.includes(letter + ending));
  const parts = [
    emoji(picture),
    big(`_${ending}`, ''),
    text('Which letter is missing?', `Which letter makes the word ${word}?`),
  ];
  return choose(
    dice,
    parts,
    unspoken(first),
    otherLetters(dice, first, fair).map(unspoken),
    `${capitalised(word)} starts with ${first.toUpperCase()}.`,
  );
};

export const families: Maker = (dice, settings) => {
  if (settings.level === 'easy') return makeTheWord(dice, settings);
  const { ending, example, member, members, strangers } = familyRiddle(
    dice,
    settings.level === 'hard' ? LONG_FAMILIES : SHORT_FAMILIES,
  );
  // The house shows the ending that the family shares; a coin toss then decides whether to ask for
  // a member or for a stranger.
  const home = big(`🏠 -${ending}`, '');
  const why = `The words of this family end like ${example}.`;
  if (dice.heads())
    return choose(
      dice,
      [home, text(`Which word is in the same family as ${example}?`)],
      member,
      strangers,
      why,
    );
  return choose(
    dice,
    [home, text(`Which word is not in the same family as ${example}?`)],
    dice.one(strangers),
    members,
    why,
  );
};

export const buildword: Maker = (dice, settings) => {
  const { picture, word } = dice.one(byLevel(settings, SHORT_A, BLENDS, TRICKY));
  // Spare tiles never repeat a letter of the word, so a letter that belongs in it is not also a
  // distractor. Easy gets one, the other levels two.
  const spare = dice.some(
    byLevel(settings, 1, 2, 2),
    CONSONANTS.filter((letter) => !word.includes(letter)),
  );
  return spellWithTiles(
    dice,
    [emoji(picture), text('Build the word.', `Build the word: ${word}.`)],
    word,
    spare,
  );
};

export const wordsort: Maker = (dice, settings) => {
  if (settings.level === 'easy') {
    // One picture of each set becomes the name of its basket. Sets therefore need more than two
    // pictures, which leaves at least two to sort.
    const baskets = dice.two(RHYME_SETS.filter((set) => set.length > 2)).map((set) => {
      const [first, ...words] = dice.mixed(set).map(([label, say]) => ({ label, say }));
      return { label: `${first?.label} ${first?.say}`, say: `Rhymes with ${first?.say}`, words };
    });
    return sortIntoBaskets(
      dice,
      'Put each picture with the one it rhymes with.',
      baskets,
      'Rhyming words sound the same at the end.',
    );
  }
  const teams = settings.level === 'hard';
  // Both levels build baskets the same way, with three words each. A family ending gets a dash in
  // front, while a letter team is shown bare because it may also start a word. Spaces between the
  // capitals turn "at" into "A T" for the voice.
  const baskets = dice.two(teams ? LETTER_TEAMS : SHORT_FAMILIES).map(({ ending, words }) => ({
    label: teams ? ending : `-${ending}`,
    say: `Words with ${[...ending.toUpperCase()].join(' ')}`,
    words: dice.some(3, words).map((word) => ({ label: word, say: word })),
  }));
  return teams
    ? sortIntoBaskets(
        dice,
        'Sort the words by their letter team.',
        baskets,
        'The team can be at the start of a word, or at its end.',
      )
    : sortIntoBaskets(
        dice,
        'Put each word with its family.',
        baskets,
        'The words of a family end with the same letters.',
      );
};

/** The story comes with each of its questions, so that it can be looked at and heard again. */
export const stories: Maker = (dice, settings) => {
  // An entry starts with the picture and the story; whatever follows is a question, so entries may
  // differ in how many they have.
  const [picture, tale, ...questions] = dice.one(
    byLevel(settings, STORIES.easy, STORIES.medium, STORIES.hard),
  );
  return questions.map(([question, right, wrong, why]) =>
    choose(dice, [big(picture, ''), story(tale), text(question)], right, wrong.split('|'), why),
  );
};
