export interface PictureWord {
  e: string;
  /** In capitals. */
  w: string;
}

function pictureWords(text: string): PictureWord[] {
  return [...text.matchAll(/([^\sA-Z]+)([A-Z]+)/g)].map(([, e = '', w = '']) => ({ e, w }));
}

/** Short, longer and long words, for spelling, the word search and the crossword. */
export const SPELL = [
  pictureWords(`
    🐱CAT 🐶DOG 🐷PIG 🐮COW 🚌BUS 🎩HAT 🚗CAR 🥚EGG 🔑KEY 🐝BEE
    🐜ANT 🦉OWL 🦊FOX 🦇BAT 🥤CUP 📦BOX 🐛BUG 🍯JAR 🐀RAT 🧢CAP`),
  pictureWords(`
    🐟FISH 🐸FROG 🐻BEAR 🦁LION 🦆DUCK 🎂CAKE 🌙MOON ⭐STAR 🌳TREE 📚BOOK ⚽BALL 🚲BIKE
    ⛵BOAT 👟SHOE 🧦SOCK 💍RING 🔔BELL 🌽CORN 🥛MILK 🥁DRUM 🐐GOAT 🦀CRAB 🐌SNAIL 🍐PEAR`),
  pictureWords(`
    🍎APPLE 🐴HORSE 🐯TIGER 🦓ZEBRA 🐍SNAKE 🐳WHALE 🍕PIZZA 🚂TRAIN ⏰CLOCK
    🏠HOUSE 🍞BREAD 🍇GRAPES 🐰RABBIT 🐵MONKEY 🐢TURTLE 🚀ROCKET 🍌BANANA 🥕CARROT
    🐧PENGUIN 🐬DOLPHIN 🦒GIRAFFE 🐘ELEPHANT 🐙OCTOPUS 🌈RAINBOW ⛄SNOWMAN 🦋BUTTERFLY`),
] as const;

/** The letters that fill a puzzle's empty squares. Rare letters are left out, so seeing one is a clue. */
export const FILLER = [...'ABCDEFGHIJKLMNOPRSTUW'];

/** "C, A, T", for the voice. */
export const spelledOut = (word: string) => [...word].join(', ');
