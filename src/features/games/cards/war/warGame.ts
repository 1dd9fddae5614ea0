import { createStore } from 'zustand/vanilla';
import type { GamePorts } from '../../kit/ports';
import { outcomeOf, type Seating } from '../kit/table';
import { bigger, flip, settle, warOver, warWinner, type WarSeat, type WarState } from './warRules';

const WAR_MS = 2400;
const RIGHT_MS = 2600;
/** The pause is longer after a wrong answer, to look at the two cards again. */
const WRONG_MS = 3600;
const END_MS = 2500;

/** The computer never acts: the player flips for both seats, and says which card is bigger. */
export function createWar(dealt: WarState, seating: Seating, { later, say, onEnd }: GamePorts) {
  const state = createStore(() => ({
    game: dealt,
    /** The card that was tapped as the bigger one, until the cards are taken. */
    tapped: null as WarSeat | null,
    line: '',
  }));
  const { getState, setState } = state;
  const { names } = seating;

  function tell(line: string) {
    setState({ line });
    say(line);
  }

  function showSettled(game: WarState, line: string) {
    setState({ game, tapped: null, line });
    if (!warOver(game)) return;
    const [result, text] = outcomeOf(seating, warWinner(game));
    tell(`${names[0]} won ${game.won[0]} cards, ${names[1]} won ${game.won[1]}. ${text}`);
    later(() => onEnd(result, text), END_MS);
  }

  function flipCards() {
    const game = flip(getState().game);
    if (game === getState().game || !game.up) return;
    setState({ game });
    const both = game.up.join(' and ');
    if (bigger(game) !== null) return tell(`${both}. Which is bigger? Tap it!`);

    tell(`${both}. The same! War! ⚔️`);
    const { w } = settle(game);
    const line =
      w.pot.length > 0
        ? 'One card each goes face down. Flip again!'
        : 'Not enough cards for a war: the cards are shared.';
    later(() => showSettled(w, line), WAR_MS);
  }

  function tapCard(seat: WarSeat) {
    const { game, tapped } = getState();
    const { w, winner, took } = settle(game);
    if (!game.up || winner === null || tapped !== null) return;
    const [high, low] = [Math.max(...game.up), Math.min(...game.up)];
    const right = seat === winner;
    setState({ tapped: seat });
    if (right) tell(`Yes! ${high} is bigger than ${low}. ${names[winner]} takes ${took} cards.`);
    else tell(`Look again: ${low} is smaller than ${high}. ${names[winner]} takes the cards.`);
    later(() => showSettled(w, ''), right ? RIGHT_MS : WRONG_MS);
  }

  return { state, flipCards, tapCard };
}
