/*
 * Draws a reversi position as a grid and hands a pressed square on as a move. The moves open to
 * `side` are worked out once per render, and lookOf checks each empty square against them to
 * choose between a dot that can be pressed and plain felt.
 */
import { HUE } from '@/foundation/ui/colors';
import { PC } from '../../kit/seats';
import { FittedGrid, type Room, type SquareLook } from '../SquareGrid';
import { among, cellAt, sameSquare, type Square } from '../squares';
import type { BoardProps } from '../turns';
import { EMPTY, rvMoves, type ReversiMove, type ReversiState } from './rules';

const FELT = HUE.basil;
const LINES = '#1F5A37';
/** Without a rim, blue is hard to see on the green. */
const RIM = 1.5;

interface Props extends BoardProps<ReversiState, ReversiMove> {
  room: Room;
}

export function ReversiBoard({ view, side, canMove, onMove, room }: Props) {
  // Left empty when nobody may move here, which takes away the dots and keeps all squares
  // disabled.
  const open = canMove && side !== null ? rvMoves(view.b, side) : [];

  function lookOf(square: Square): SquareLook {
    const owner = cellAt(view.b, square) ?? EMPTY;
    const border = sameSquare(view.last, square)
      ? { color: '#F2C230', width: 2 }
      : { color: LINES, width: 1 };
    // The look that the others build on. It is disabled, and the look for an open move alone turns
    // that off.
    const felt = { label: 'empty', fill: FELT, border, disabled: true };
    if (owner !== EMPTY)
      return {
        ...felt,
        label: owner === 0 ? 'red' : 'blue',
        disc: { color: PC[owner], scale: 0.8, rim: RIM },
      };
    if (side === null || !among(open, square)) return felt;
    const dot = { color: PC[side], scale: 0.24, opacity: 0.7, rim: RIM };
    return { ...felt, label: 'you can go here', dot, disabled: false };
  }

  return (
    <FittedGrid
      label="Reversi board"
      room={room}
      frame={LINES}
      lookOf={lookOf}
      onPress={([r, c]) => onMove({ r, c })}
    />
  );
}
