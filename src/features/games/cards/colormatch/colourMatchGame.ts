import { createStore } from 'zustand/vanilla';
import type { GamePorts } from '../../kit/ports';
import { firstHandover, isComputer, outcomeOf, type Seating } from '../kit/table';
import type { Col, ColourMatchCard } from './colourCards';
import { drawCard, keepCard, play, playable, type ColourMatchState, type Moved } from './colourMatchRules';
import { eventLine, misfitLine } from './colourMatchWords';
import { cpuMove, makeMove } from './computer';

const THINKING_MS = 1800;
const END_MS = 1800;

export function createColourMatch(
  dealt: ColourMatchState,
  seating: Seating,
  { later, say, onEnd }: GamePorts,
) {
  const state = createStore(() => ({
    game: dealt,
    cover: firstHandover(seating),
    /** The Rainbow that waits for its colour. */
    rainbow: null as number | null,
    line: '',
  }));
  const { getState, setState } = state;

  function mayAct(): boolean {
    const { game, cover } = getState();
    return game.winner === null && !cover && !isComputer(seating, game.turn);
  }

  /** Every move lands here, a person's and the computer's. */
  function after(moved: Moved | null) {
    if (!moved) return setState({ rainbow: null });
    const { s: game, ev } = moved;
    const line = eventLine(ev, seating.names);
    const handsOver = !seating.cpu && game.turn !== getState().game.turn;
    setState({ game, line, rainbow: null, cover: handsOver ? { seat: game.turn, line } : null });
    // At a hand-over, the cover says the line instead.
    if (!handsOver) say(line);

    if (game.winner !== null) later(() => onEnd(...outcomeOf(seating, game.winner)), END_MS);
    else if (isComputer(seating, game.turn)) later(() => after(makeMove(game, cpuMove(game))), THINKING_MS);
  }

  function tapCard(card: ColourMatchCard) {
    const { game } = getState();
    if (!mayAct()) return;
    if (!playable(game).includes(card)) return say(misfitLine(game));
    if (card.kind !== 'wild') return after(play(game, card.id));
    setState({ rainbow: card.id });
    say('Pick a colour.');
  }

  function pickColour(col: Col) {
    const { game, rainbow } = getState();
    if (rainbow !== null) after(play(game, rainbow, col));
  }

  function takeCard() {
    const { game } = getState();
    if (mayAct() && !game.drew) after(drawCard(game));
  }

  function keep() {
    const { game } = getState();
    if (mayAct() && game.drew) after(keepCard(game));
  }

  function uncover() {
    setState({ cover: null });
    say(`${seating.names[getState().game.turn]}, your turn.`);
  }

  return {
    state,
    mayAct,
    tapCard,
    pickColour,
    takeCard,
    keep,
    uncover,
    cancel: () => setState({ rainbow: null }),
  };
}
