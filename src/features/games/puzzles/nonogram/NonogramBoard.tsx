/*
 * Draws the puzzle grid with the column clues above it and the row clues to its left, and turns
 * touches into square numbers for its parent. It subscribes to the marks itself and works out from
 * them, on each change, which lines already match their clues. Sizes come first: one square's side
 * is chosen so that grid and clues fit the given room together, and the font, clue areas and touch
 * mapping all follow from that side. The clue views and squares are memoised, so a stroke mostly
 * redraws what it touched.
 */
import { memo } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useStore } from 'zustand';
import type { StoreApi } from 'zustand/vanilla';
import { HUE } from '@/foundation/ui/colors';
import { DragSurface } from '@/foundation/ui/DragSurface';
import { c, legible } from '@/foundation/ui/theme';
import { FRAME, Glyph, paper, RULE, squareStyle } from '../kit/boardViews';
import { rowAndCol, squareAt } from '../kit/grid';
import {
  COLOURED,
  colouredIn,
  cols,
  CROSSED,
  lineDone,
  type Clue,
  type Clues,
  type Mark,
} from './nonogramRules';

/** The room for one number of a clue, as a share of a square. */
const SLOT = 0.75;
const HEAVY_RULE_EVERY = 5;

interface Props {
  px: number;
  clues: Clues;
  /** The board follows the marks by itself, so that a stroke redraws nothing around it. */
  game: Pick<StoreApi<{ marks: readonly Mark[] }>, 'getState' | 'getInitialState' | 'subscribe'>;
  /** The colour of the coloured squares. */
  ink: string;
  onPress: (square: number) => void;
  onDrag: (square: number) => void;
}

export function NonogramBoard({ px, clues, game, ink, onPress, onDrag }: Props) {
  const { marks } = useStore(game);
  const n = clues.rows.length;
  // The places kept for a row's clue. Five squares hold at most three runs (1 1 1), so three are
  // enough on a small board.
  const slots = n > 5 ? 4 : 3;
  // The longest column clue, but at least 1, because an empty clue still shows a 0.
  const depth = Math.max(1, ...clues.cols.map((clue) => clue.length));
  // Clues take room both beside and above the grid, so the larger need decides. With n = 5, 3
  // slots and a depth of 1, the room is shared by 5 + 0.75 × 3 = 7.25 squares.
  const side = Math.floor((px - 2 * FRAME) / (n + SLOT * Math.max(slots, depth)));
  const font = Math.max(12, Math.floor(side * 0.42));
  const rows = colouredIn(marks);

  // Serves rows and columns alike, so the lines must come in the same order as their clues. A clue
  // turns green when the run lengths match, even if the runs aren't where the picture has them.
  const numbers = (lines: boolean[][], all: Clue[], across: boolean) =>
    all.map((clue, i) => (
      <ClueView
        key={i}
        clue={clue}
        across={across}
        side={side}
        font={font}
        color={lineDone(lines[i] ?? [], clue) ? legible(c.basil) : c.ink}
      />
    ));

  return (
    <View style={s.board}>
      <View style={[s.above, { height: depth * font * 1.2 }]}>{numbers(cols(rows), clues.cols, false)}</View>
      <View style={s.beside}>
        <View style={[s.left, { width: slots * side * SLOT }]}>{numbers(rows, clues.rows, true)}</View>
        <DragSurface
          role="img"
          aria-label="the picture"
          grant={(point) => onPress(squareAt(point, n, side, FRAME))}
          move={(point) => onDrag(squareAt(point, n, side, FRAME))}
          style={paper(n, side, c.muted)}
        >
          {marks.map((mark, square) => (
            <Square
              key={square}
              square={square}
              n={n}
              side={side}
              fill={mark === COLOURED ? ink : undefined}
              crossed={mark === CROSSED}
            />
          ))}
        </DragSurface>
      </View>
    </View>
  );
}

interface ClueProps {
  clue: Clue;
  across: boolean;
  side: number;
  font: number;
  color: string;
}

/**
 * The parent keeps the same clue arrays for the whole round, so in mid-stroke only a change of
 * colour redraws a clue.
 */
const ClueView = memo(function ClueView({ clue, across, side, font, color }: ClueProps) {
  return (
    <View style={across ? [s.rowClue, { height: side, gap: font / 2 }] : { width: side }}>
      {(clue.length > 0 ? clue : [0]).map((run, i) => (
        <Glyph key={i} size={font} color={color}>
          {run}
        </Glyph>
      ))}
    </View>
  );
});

function ruleAfter(line: number, n: number) {
  if (line === n - 1) return { width: 0, color: RULE };
  return (line + 1) % HEAVY_RULE_EVERY === 0 ? { width: 2, color: '#8a7f74' } : { width: 1, color: RULE };
}

interface SquareProps {
  square: number;
  n: number;
  side: number;
  fill?: string;
  crossed: boolean;
}

/**
 * A change of ink, as on solving, redraws the coloured squares only, because the others get no
 * fill.
 */
const Square = memo(function Square({ square, n, side, fill, crossed }: SquareProps) {
  const [row, col] = rowAndCol(n, square);
  const [bottom, right] = [ruleAfter(row, n), ruleAfter(col, n)];
  const rules: ViewStyle = {
    borderBottomWidth: bottom.width,
    borderBottomColor: bottom.color,
    borderRightWidth: right.width,
    borderRightColor: right.color,
  };
  return (
    <View style={[squareStyle(side, fill), rules]}>
      {crossed && (
        <Glyph size={side * 0.5} color={HUE.muted}>
          ✖
        </Glyph>
      )}
    </View>
  );
});

/**
 * The frame's width is repeated as padding above the row clues and to the right of the column
 * clues, so that the numbers line up with squares that sit inside the frame.
 */
const s = StyleSheet.create({
  board: { alignItems: 'flex-end', gap: 4 },
  above: { flexDirection: 'row', alignItems: 'flex-end', paddingRight: FRAME },
  beside: { flexDirection: 'row' },
  left: { paddingTop: FRAME, paddingRight: 8 },
  rowClue: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
});
