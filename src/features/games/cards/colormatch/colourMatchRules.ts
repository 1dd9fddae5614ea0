import { mix as shuffled, type Random } from '@/foundation/random';
import { replaced } from '@/foundation/replaced';
import { makeDeck, type Col, type ColourMatchCard } from './colourCards';

type Cards = readonly ColourMatchCard[];

export interface ColourMatchState {
  hands: readonly Cards[];
  /** The face-down deck. Cards are taken from its end. */
  draw: Cards;
  /** The last one is the top card. */
  pile: Cards;
  /** The top card's colour, or the one chosen for a Rainbow. */
  col: Col;
  turn: number;
  dir: 1 | -1;
  /** A card just taken that fits. The player may only lay it or pass. */
  drew: ColourMatchCard | null;
  winner: number | null;
}

export type ColourMatchEvent =
  | { k: 'play'; who: number; card: ColourMatchCard }
  | { k: 'wild'; col: Col }
  | { k: 'draw'; who: number; n: number }
  | { k: 'win' | 'last' | 'skip' | 'rev' | 'plus2' | 'pass'; who: number };

/** The game after a move, and what happened in it. */
export interface Moved {
  s: ColourMatchState;
  ev: ColourMatchEvent[];
}

export function deal(players: number, handSize = 7, random?: Random): ColourMatchState {
  const deck = shuffled(makeDeck(), random);
  const hands = Array.from({ length: players }, () => deck.splice(0, handSize));
  // The game never starts on an action card.
  const firstNumber = deck.findIndex(({ kind }) => kind === 'num');
  const pile = deck.splice(firstNumber, 1);
  return { hands, draw: deck, pile, col: pile[0]?.col as Col, turn: 0, dir: 1, drew: null, winner: null };
}

export const top = (state: ColourMatchState) => state.pile.at(-1) as ColourMatchCard;
export const handOf = (state: ColourMatchState, seat = state.turn) => state.hands[seat] ?? [];

/** The seat k places on in the direction of play. */
export function nextOf(state: ColourMatchState, k = 1, from = state.turn): number {
  const players = state.hands.length;
  return (((from + state.dir * k) % players) + players) % players;
}

export function canPlay(state: ColourMatchState, card: ColourMatchCard): boolean {
  if (state.winner !== null) return false;
  if (card.kind === 'wild' || card.col === state.col) return true;
  const { kind, n } = top(state);
  return card.kind === kind && card.n === n;
}

export function playable(state: ColourMatchState, seat = state.turn): ColourMatchCard[] {
  if (seat !== state.turn) return [];
  return (state.drew ? [state.drew] : handOf(state)).filter((card) => canPlay(state, card));
}

function withHand(state: ColourMatchState, seat: number, hand: Cards): ColourMatchState {
  return { ...state, hands: replaced(state.hands, seat, hand) };
}

function turnPassed(state: ColourMatchState, seats = 1): ColourMatchState {
  return { ...state, drew: null, turn: nextOf(state, seats) };
}

/** An empty deck is made anew from the pile, all but its top card. With that too empty, nothing is taken. */
function takeOne(state: ColourMatchState, seat: number, random?: Random): ColourMatchState {
  const { draw, pile } =
    state.draw.length > 0 ? state : { draw: shuffled(state.pile.slice(0, -1), random), pile: [top(state)] };
  return withHand({ ...state, pile, draw: draw.slice(0, -1) }, seat, [
    ...handOf(state, seat),
    ...draw.slice(-1),
  ]);
}

/** Does what the top card asks, and hands the turn on. */
function carryOut(state: ColourMatchState, random?: Random): Moved {
  const { kind } = top(state);
  const who = nextOf(state);
  if (kind === 'skip') return { s: turnPassed(state, 2), ev: [{ k: 'skip', who }] };
  if (kind === 'rev') {
    const turned: ColourMatchState = { ...state, dir: state.dir === 1 ? -1 : 1 };
    if (state.hands.length === 2) return { s: turned, ev: [{ k: 'skip', who }] };
    return { s: turnPassed(turned), ev: [{ k: 'rev', who: state.turn }] };
  }
  if (kind === 'plus2') {
    const taken = takeOne(takeOne(state, who, random), who, random);
    const n = handOf(taken, who).length - handOf(state, who).length;
    return {
      s: turnPassed(taken, 2),
      ev: [
        { k: 'plus2', who },
        { k: 'draw', who, n },
      ],
    };
  }
  return { s: turnPassed(state), ev: [] };
}

/** Returns nothing when the card can't be laid. A Rainbow needs its `colour`. */
export function play(state: ColourMatchState, cardId: number, colour?: Col, random?: Random): Moved | null {
  const card = playable(state).find(({ id }) => id === cardId);
  const col = card?.col ?? colour;
  if (!card || !col) return null;

  const who = state.turn;
  const hand = handOf(state).filter(({ id }) => id !== cardId);
  const laid = withHand({ ...state, pile: [...state.pile, card], col, drew: null }, who, hand);
  const events: ColourMatchEvent[] = [{ k: 'play', who, card }];
  if (card.kind === 'wild') events.push({ k: 'wild', col });
  if (hand.length === 0) return { s: { ...laid, winner: who }, ev: [...events, { k: 'win', who }] };
  if (hand.length === 1) events.push({ k: 'last', who });

  const { s, ev } = carryOut(laid, random);
  return { s, ev: [...events, ...ev] };
}

export function drawCard(state: ColourMatchState, random?: Random): Moved {
  if (state.winner !== null || state.drew) return { s: state, ev: [] };
  const who = state.turn;
  const taken = takeOne(state, who, random);
  const card = handOf(taken)[handOf(state).length];
  if (!card) return { s: turnPassed(state), ev: [{ k: 'pass', who }] };

  const drawn: ColourMatchEvent = { k: 'draw', who, n: 1 };
  if (canPlay(taken, card)) return { s: { ...taken, drew: card }, ev: [drawn] };
  return { s: turnPassed(taken), ev: [drawn, { k: 'pass', who }] };
}

/** A player may pass only to keep a card just taken. */
export const pass = (state: ColourMatchState) => (state.drew ? turnPassed(state) : state);

export const keepCard = (state: ColourMatchState): Moved => ({
  s: pass(state),
  ev: [{ k: 'pass', who: state.turn }],
});
