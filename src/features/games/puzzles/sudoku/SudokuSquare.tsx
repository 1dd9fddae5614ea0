import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { HUE } from '@/foundation/ui/colors';
import { LIGHT } from '@/foundation/ui/palette';
import { Tap } from '@/foundation/ui/Tap';
import { Glyph, RULE, squareStyle } from '../kit/boardViews';
import { rowAndCol } from '../kit/grid';
import { BOX, type SudokuSize } from './sudokuRules';

interface Props {
  square: number;
  size: SudokuSize;
  side: number;
  /** An empty square has neither a face nor a name. */
  face?: string;
  name?: string;
  fill?: string;
  given: boolean;
  clashes: boolean;
  onPress: (square: number) => void;
}

/** The rule before a row or column, which is heavy where a box begins. */
function ruleBefore(line: number, box: number) {
  if (line === 0) return { width: 0, color: RULE };
  return line % box === 0 ? { width: 3, color: HUE.ink } : { width: 1, color: RULE };
}

export const SudokuSquare = memo(function SudokuSquare(props: Props) {
  const { square, size, side, face, name, fill, given, clashes, onPress } = props;
  const [row, col] = rowAndCol(size, square);
  const top = ruleBefore(row, BOX[size][0]);
  const left = ruleBefore(col, BOX[size][1]);
  const rules = {
    borderTopWidth: top.width,
    borderTopColor: top.color,
    borderLeftWidth: left.width,
    borderLeftColor: left.color,
  };
  const style = [squareStyle(side, fill), rules];
  const value = !!face && (
    <Glyph size={side * 0.58} color={given ? HUE.ink : LIGHT.sky} style={clashes && s.faded}>
      {face}
    </Glyph>
  );
  if (given) {
    return (
      <View role="img" accessible aria-label={name} style={style}>
        {value}
      </View>
    );
  }
  return (
    <Tap
      label={name ?? `empty square, row ${row + 1}, column ${col + 1}`}
      onPress={() => onPress(square)}
      style={style}
    >
      {value}
      {clashes && (
        <View style={s.clash}>
          <Glyph size={side * 0.24} color={LIGHT.danger}>
            ✖
          </Glyph>
        </View>
      )}
    </Tap>
  );
});

const s = StyleSheet.create({
  faded: { opacity: 0.6 },
  clash: {
    position: 'absolute',
    inset: 0,
    alignItems: 'flex-end',
    justifyContent: 'flex-end',
    borderWidth: 3,
    borderColor: LIGHT.danger,
  },
});
