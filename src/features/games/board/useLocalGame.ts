import { useLater } from '@/foundation/ui/hooks/useLater';
import type { GameProps } from '@/kits/games/play/records';
import { useGameState } from '../kit/useGameState';
import { endLine, resultOf, seatsFor, type Seats } from './report';
import { sideToMove, type End, type MoveOutcome, type Position } from './turns';

interface LocalRules<State, Move> {
  start: () => State;
  play: (game: State, move: Move) => MoveOutcome<State>;
  computer: (game: State) => Move | null;
  /** The pause before the computer's move, so that a child can follow it. */
  thinkMs: (game: State) => number;
  /** How long the last position shows before the banner. */
  endMs: (end: End) => number;
  banner?: (end: End, seats: Seats, game: State) => string;
}

/** Runs a game on one screen: takes the people's moves, answers for the computer, and reports the end. */
export function useLocalGame<State extends Position, Move>(props: GameProps, rules: LocalRules<State, Move>) {
  const later = useLater();
  const [{ game, note }, live] = useGameState(() => ({ game: rules.start(), note: '' }));
  const seats = seatsFor(props);
  const computerIsNext = (position: State) => seats.cpu && sideToMove(position) === 1;
  const personIsNext = (position: State) => !position.end && !computerIsNext(position);

  function play(move: Move | null): void {
    const before = live.getState();
    const outcome = move === null ? null : rules.play(before.game, move);
    if (!outcome?.ok) return;
    const next = outcome.s;
    const { end } = next;
    live.setState({ game: next, note: end ? before.note : (outcome.note ?? '') });

    if (end) {
      const line = rules.banner?.(end, seats, next) ?? endLine(end, seats);
      later(() => props.onEnd(resultOf(end, seats), line), rules.endMs(end));
    } else if (computerIsNext(next)) later(() => play(rules.computer(next)), rules.thinkMs(next));
  }

  function onMove(move: Move): void {
    if (personIsNext(live.getState().game)) play(move);
  }

  return { game, note, seats, board: { side: sideToMove(game), canMove: personIsNext(game), onMove } };
}

/** On one screen everybody has seen the last move being made, so the board does not mark it. */
export const unmarked = <State extends { last?: unknown }>(game: State): State => ({
  ...game,
  last: undefined,
});
