import { expect, test } from 'vitest';
import { overSeeds } from '../../../../../test/seeds';
import { cardName, makeDeck, sortedHand, type ColourMatchCard } from './colourCards';
import {
  deal,
  drawCard,
  keepCard,
  play,
  playable,
  top,
  type ColourMatchState,
  type Moved,
} from './colourMatchRules';
import { eventLine } from './colourMatchWords';
import { cpuMove, makeMove } from './computer';

const DECK = makeDeck();
const card = (name: string) => DECK.find((one) => cardName(one) === name) as ColourMatchCard;
const cards = (names: string) => (names ? names.split(', ').map(card) : []);
const told = (moved: Moved | null) => [eventLine(moved?.ev ?? [], ['ann', 'Ben', 'Cy']), moved?.s.turn];

/** Ann is to move, on a red 5. */
function table(hand: string, changes: Partial<ColourMatchState> = {}, players = 3): ColourMatchState {
  const hands = [hand, 'blue 1, blue 2, blue 3', 'green 1'].slice(0, players).map(cards);
  return {
    ...deal(players),
    hands,
    draw: cards('yellow 1, yellow 2'),
    pile: cards('red 5'),
    col: 'red',
    ...changes,
  };
}

test.each([2, 3, 4])('a game of %i keeps all 104 cards, and ends', (players) => {
  overSeeds(60, (random) => {
    let game = deal(players, 7, random);
    expect(top(game).kind).toBe('num');
    for (let moves = 0; game.winner === null && moves < 2000; moves++) {
      game = (makeMove(game, cpuMove(game, random), random) as Moved).s;
      const all = [...game.hands.flat(), ...game.draw, ...game.pile];
      if (all.length !== 104 || new Set(all).size !== 104) expect.unreachable('a card was lost or doubled');
    }
    expect(game.hands[game.winner ?? -1]).toEqual([]);
  });
});

test.each([
  ['red 5', 'red', 'red 1, blue 5, Rainbow'],
  ['green Skip', 'green', 'blue Skip, Rainbow'],
  ['Rainbow', 'yellow', 'yellow Plus two, Rainbow'],
] as const)('on %s with %s in force, these fit: %s', (pile, col, fitting) => {
  const game = table('red 1, blue 5, blue Skip, yellow Plus two, Rainbow', { pile: cards(pile), col });
  expect(playable(game)).toEqual(cards(fitting));
  expect(playable(game, 1)).toEqual([]);
});

test.each([
  ['red 1', 3, '', 1],
  ['red Skip', 3, ' Ben misses a turn!', 2],
  ['red Turn around', 3, ' Turn around!', 2],
  ['red Turn around', 2, ' Ben misses a turn!', 0],
  ['red Plus two', 2, ' Ben takes 2 cards!', 0],
  ['Rainbow', 3, ' The colour is blue.', 1],
])('laying %s among %i', (name, players, follows, turn) => {
  const moved = play(table(`${name}, blue 8, blue 9`, {}, players), card(name).id, 'blue');
  expect(told(moved)).toEqual([`Ann played ${name}.${follows}`, turn]);
});

test('a last card wins at once, and a card that can’t be laid is refused', () => {
  const won = play(table('red Plus two'), card('red Plus two').id);
  expect(told(won)).toEqual(['Ann played red Plus two. Ann wins! 🎉', 0]);
  expect(won?.s.hands[1]).toHaveLength(3);
  for (const name of ['blue 8', 'Rainbow', 'red 1'])
    expect(play(table('blue 8, Rainbow'), card(name).id)).toBeNull();
});

test('taking a card: one that fits may be laid or kept, and an empty deck is made from the pile', () => {
  expect(told(drawCard(table('red 1')))).toEqual(['Ann took a card. It doesn’t fit.', 1]);
  expect(told(drawCard(table('red 1', { draw: [] })))).toEqual(['Ann kept it.', 1]);
  const { s } = drawCard(table('red 1', { draw: [], pile: cards('red 9, red 5') }));
  expect([playable(s), s.pile, drawCard(s).ev]).toEqual([cards('red 9'), cards('red 5'), []]);
  expect(told(keepCard(s))).toEqual(['Ann kept it.', 1]);
});

test.each([
  ['Rainbow, red Skip, blue 5, red 1', 1, { play: card('red 1').id }],
  ['Rainbow, red Skip, blue 5, red 1', -1, { play: card('red Skip').id }],
  ['Rainbow, red Skip', 1, { play: card('red Skip').id }],
  ['Rainbow, green 2, green 3, blue 4', 1, { play: card('Rainbow').id, col: 'green' }],
  ['green 2', 1, 'draw'],
] as const)('the computer holding %s, with play going %i', (hand, dir, move) => {
  expect(cpuMove(table(hand, { dir }))).toEqual(move);
});

test('a hand is sorted by colour, action cards first and Rainbows last', () => {
  const sorted = cards('red Plus two, red Turn around, red Skip, red 0, yellow 3, blue 1, Rainbow');
  expect(sortedHand([...sorted].reverse())).toEqual(sorted);
});
