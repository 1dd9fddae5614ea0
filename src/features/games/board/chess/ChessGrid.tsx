import { HUE } from '@/foundation/ui/colors';
import { FittedGrid, PICKED, type Room, type SquareLook } from '../SquareGrid';
import { among, cellAt, keyOf, sameSquare, touches, type Square } from '../squares';
import { dangerAt } from './computer';
import type { ChessGame } from './game';
import { lastMoveOf, signOf, targetMark, woodOf } from './look';
import { allMoves, legal } from './moves';
import { COLOUR_NAME, colourOf, kindOf, type Kind } from './pieces';

const IN_CHECK = '#F28B82';
const SAFE = { mark: HUE.basil, fill: '#B8E0C2' };
const DANGEROUS = { mark: '#C62828', fill: '#F4B4AE' };

interface Props {
  game: ChessGame;
  selected: Square | undefined;
  canMove: boolean;
  room: Room;
  turned?: boolean;
  /** Colours each target by whether the piece could be taken there. */
  hints?: boolean;
  /** Rings every piece that can move. */
  rings?: boolean;
  /** What a screen reader calls a piece, after its colour. */
  nameOf: (kind: Kind) => string;
  onPress: (square: Square) => unknown;
}

export function ChessGrid({ game, selected, canMove, hints, rings, nameOf, ...grid }: Props) {
  const targets = selected && canMove ? legal(game, ...selected) : [];
  const ringed = rings ? allMoves(game, game.turn).map(({ from }) => from) : [];

  function safetyOf(square: Square) {
    if (!selected || !among(targets, square)) return undefined;
    return hints && dangerAt(game, selected, square) ? DANGEROUS : SAFE;
  }

  function fillOf(square: Square, hint: string | undefined): string {
    if (sameSquare(selected, square)) return PICKED;
    if (game.check && cellAt(game.b, square) === `${game.turn}k`) return IN_CHECK;
    return hint ?? (touches(game.last, square) ? lastMoveOf(square) : woodOf(square));
  }

  function lookOf(square: Square): SquareLook {
    const piece = cellAt(game.b, square);
    const kind = kindOf(piece);
    const safety = safetyOf(square);
    return {
      label: piece && kind ? `${COLOUR_NAME[colourOf(piece)]} ${nameOf(kind)}` : `square ${keyOf(square)}`,
      fill: fillOf(square, hints ? safety?.fill : undefined),
      ...(piece && { sign: signOf(piece) }),
      ...(safety && targetMark(!!piece, safety.mark)),
      ...(among(ringed, square) && { ring: { color: SAFE.mark, inset: 4 } }),
    };
  }

  return <FittedGrid label="Chess board" lookOf={lookOf} disabled={!canMove} {...grid} />;
}
