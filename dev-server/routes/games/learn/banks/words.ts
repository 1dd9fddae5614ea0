/**
 * Turns compact strings of words into the lists that reading questions can draw on. Picture lists
 * pass through `pictured`, which separates each emoji from its word, while rhymes and letter teams
 * pass through `families`. Both rest on `split`, so entries may run over several lines of a
 * template string. The parsing happens once, when the module loads, and importers share the
 * resulting arrays, so code that wants another order should work on a copy.
 */
interface PictureWord {
  picture: string;
  word: string;
}

/**
 * Trimming comes first because a space at either end would otherwise give an empty entry. A line
 * break with its indentation counts as one gap. An empty list still gives one entry, the empty
 * string.
 */
const split = (list: string) => list.trim().split(/\s+/);

/** From "🐱cat 🐶dog". */
function pictured(list: string): PictureWord[] {
  // Both halves come from the same entry: one drops the lower-case letters and hyphens, the other
  // keeps nothing else. "🍎ap-ple" gives 🍎 and "ap-ple". A capital or an apostrophe would end up in
  // the picture, and a space after the emoji would make two broken entries.
  return split(list).map((entry) => ({
    picture: entry.replace(/[a-z-]/g, ''),
    word: entry.replace(/[^a-z-]/g, ''),
  }));
}

/**
 * Three letters each, with a as the only vowel.
 */
export const SHORT_A =
  pictured(`🐱cat 🦇bat 🎩hat 🐀rat 🗺️map 🧢cap 🚐van 🥫can 🍳pan 👨man 👜bag 🍖ham 🍠yam 🐏ram
  🏷️tag 🚕cab 😢sad 😠mad 😴nap 🚰tap ⛽gas`);

/**
 * Three letters each again, with any vowel but a.
 */
export const SHORT_VOWELS =
  pictured(`🐶dog 🐷pig ☀️sun 🚌bus 🛏️bed 🖊️pen 🦊fox 📦box 🐔hen 🐛bug 🕸️web 🦵leg 🥅net
  📌pin 🥜nut 🛖hut 🥤cup 🔟ten`);

/**
 * One vowel each, with at least two consonants side by side before or after it.
 */
export const BLENDS =
  pictured(`🐸frog 🥁drum 🚩flag 🦀crab ⛺tent 🛷sled 🥛milk ✋hand 👄lips 🔌plug 🎁gift 🦨skunk
  🌱plant 🚚truck ⏰clock 🦺vest 😷mask ⛳golf 💧drop 🛑stop 🧱brick`);

/** With sh, ch, th or a silent e. */
export const TRICKY =
  pictured(`🚢ship 🐟fish 🐚shell 🐑sheep 👕shirt 🦈shark 🪑chair 🐤chick 🍑peach 🦷tooth 🛁bath
  🖌️brush 🎂cake 🚲bike 🪁kite 🐍snake 🐳whale ✈️plane 🌹rose 🦴bone 👃nose 🌊wave 🍦cone 🍇grapes`);

/** Words that are taken for each other's picture, or sound the same: they are never offered together. */
export const MIX_UPS = [
  'hat cap',
  'van cab',
  'man sad mad nap',
  'fish shark whale',
  'plant nut',
  'hand stop',
  'box gift',
  'cup milk',
  'hut tent',
  'web net',
  'flag golf',
  'are our',
  'to two',
  'right write',
].map(split);

/** Each starts with the usual sound of its first letter. */
export const ALPHABET =
  pictured(`🍎apple 🐜ant 🐻bear 🍌banana 🐮cow 🥕carrot 🦆duck 🚪door 🥚egg 🐘elephant 🐟fish 🔥fire
  🐐goat 🎸guitar 🐴horse 🏠house 🦎iguana 🧃juice 🔑key 🦘kangaroo 🦁lion 🍋lemon 🌙moon 🐒monkey 👃nose 🐙octopus
  🐧penguin 🍕pizza 👸queen 🌈rainbow 🚀rocket ☀️sun 🧦socks 🐯tiger 🐢turtle ☂️umbrella 🎻violin 🍉watermelon 🧶yarn 🦓zebra`);

/** Hyphens part the syllables. */
export const CLAPPED = pictured(`🐱cat 🐶dog ☀️sun 🐟fish ⭐star 🐸frog 🎂cake 🚂train 🐳whale
  🍎ap-ple 🐒mon-key 🍕piz-za 🐯ti-ger 🌈rain-bow 🚀rock-et 🐧pen-guin 🎈bal-loon 🥕car-rot 🤖ro-bot
  🍌ba-nan-a 🐘el-e-phant 🦋but-ter-fly 🦖di-no-saur ☂️um-brel-la 🐙oc-to-pus 🦘kan-ga-roo 🍅to-ma-to 🦄u-ni-corn
  🐞la-dy-bug 🌋vol-ca-no 🍍pine-ap-ple 🍉wa-ter-mel-on 🐊al-li-ga-tor 🚁hel-i-cop-ter 🐛cat-er-pil-lar
  🥑av-o-ca-do 📺tel-e-vi-sion 🏍️mo-tor-cy-cle 🦏rhi-noc-er-os 🦛hip-po-pot-a-mus
  🧮cal-cu-la-tor 🍝spa-ghet-ti 🎓u-ni-ver-si-ty 🧊re-frig-er-a-tor`);

/**
 * The key becomes `ending`, so `at: 'cat hat'` gives { ending: 'at', words: ['cat', 'hat'] }. For
 * the letter teams the key may stand anywhere in the word, as sh does in "ship" and "fish".
 */
const families = (table: Record<string, string>) =>
  Object.entries(table).map(([ending, words]) => ({ ending, words: split(words) }));

/** No two families rhyme with each other. */
export const SHORT_FAMILIES = families({
  at: 'cat hat bat mat rat sat',
  an: 'can man pan fan van ran',
  ap: 'cap map nap tap lap clap',
  ig: 'pig big dig wig fig twig',
  in: 'pin win fin tin bin chin',
  op: 'hop mop top pop stop shop',
  ot: 'hot pot dot not got spot',
  ug: 'bug hug mug rug jug tug',
  un: 'sun run fun bun spun stun',
  et: 'net pet wet jet vet get',
  en: 'hen pen ten men den then',
});

/**
 * These endings have three or four letters, and each word is spelled with its family's key at the
 * end.
 */
export const LONG_FAMILIES = families({
  ake: 'cake lake make bake snake rake',
  ight: 'night light right might bright tight',
  ing: 'king ring sing wing swing thing',
  ell: 'bell well tell shell smell fell',
  ock: 'sock rock lock clock block dock',
  ump: 'jump bump lump pump stump dump',
  ail: 'tail mail nail sail snail pail',
  eep: 'sheep sleep deep keep jeep beep',
  ice: 'mice nice rice dice slice twice',
});

/** Each word has one of the letter teams, and no other. */
export const LETTER_TEAMS = families({
  sh: 'ship shop shell sheep shoe fish dish wish brush',
  ch: 'chip chin chair cheese chick lunch peach much bench',
  th: 'thin thumb think three thorn bath math tooth moth',
});

/** Dolch's lists. */
export const SIGHT_WORDS: Record<string, string[]> = {
  pre: split(`a and away big blue can come down find for funny go help here I in is it jump little look make me my not one
    play red run said see the three to two up we where yellow you`),
  primer:
    split(`all am are at ate be black brown but came did do eat four get good have he into like must new no now on
    our out please pretty ran ride saw say she so soon that there they this too under want was well went what white who
    will with yes`),
  first:
    split(`after again an any as ask by could every fly from give going had has her him his how just know let live may
    of old once open over put round some stop take thank them then think walk were when`),
  second:
    split(`always around because been before best both buy call cold does don’t fast first five found gave goes green
    its made many off or pull read right sing sit sleep tell their these those upon us use very wash which why wish work
    would write your`),
};
