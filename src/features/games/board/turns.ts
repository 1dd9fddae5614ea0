/** Side 0 moves first. Against the computer it is the person. */
export type Side = 0 | 1;

export const other = (side: Side): Side => (side === 0 ? 1 : 0);

export interface End {
  /** Null for a draw. */
  winner: Side | null;
}

/** What the state of every board game has. Chess names its sides by colour. */
export interface Position {
  turn: Side | 'w' | 'b';
  end?: End;
}

export function sideToMove({ turn }: Position): Side {
  if (turn === 'w') return 0;
  return turn === 'b' ? 1 : turn;
}

export const endOf = ({ end }: Position) => end;

/** One of something for each side. */
export type Pair<Value> = [Value, Value];

export function withSide<Value>(pair: Pair<Value>, side: Side, value: Value): Pair<Value> {
  return side === 0 ? [value, pair[1]] : [pair[0], value];
}

export function endByScore([first, second]: Pair<number>): End {
  if (first === second) return { winner: null };
  return { winner: first > second ? 0 : 1 };
}

export type MoveOutcome<State> = { ok: true; s: State; note?: string } | { ok: false; why: string };

export function accepted<State>(s: State, note?: string): MoveOutcome<State> {
  return note ? { ok: true, s, note } : { ok: true, s };
}

export const refused = (why: string): MoveOutcome<never> => ({ ok: false, why });

export const NOT_ALLOWED = refused('That move isn’t allowed.');
export const NOT_YOUR_PIECE = refused('Move one of your own pieces.');

/** The first of the highest-scoring choices. Each is scored once, in order, because scores may be random. */
export function firstBest<Choice>(choices: readonly Choice[], scoreOf: (choice: Choice) => number): Choice {
  if (choices.length === 0) throw new Error('nothing to choose from');
  const scores = choices.map(scoreOf);
  return choices[scores.indexOf(Math.max(...scores))] as Choice;
}

/** What every board is given. It draws the position and hands over the moves, but never makes one. */
export interface BoardProps<View, Move> {
  view: View;
  /** Null for somebody who only watches. */
  side: Side | null;
  canMove: boolean;
  onMove: (move: Move) => unknown;
}
