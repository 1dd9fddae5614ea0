/*
 * Draws the crossword's squares at their places and reports which one was tapped. It keeps no
 * state: letters, locks and the current word all come from the sheet, and a square is known
 * everywhere by one number, row * cols + col.
 */
import { StyleSheet, View } from 'react-native';
import { HUE } from '@/foundation/ui/colors';
import { Group } from '@/foundation/ui/layout';
import { Tap } from '@/foundation/ui/Tap';
import { READING, WRONG } from '@/kits/games/views/look';
import { FRAME, Glyph, squareStyle } from '../kit/boardViews';
import { rowAndCol } from '../kit/grid';
import { isLocked, squaresOf, type Sheet } from './crosswordEntries';
import { cwLetters, type CrosswordWord } from './crosswordGrid';

const LOCKED = '#C8EBD3';

interface Props {
  sheet: Sheet;
  current: CrosswordWord;
  wrong: boolean;
  side: number;
  /** A smaller crossword stands in the middle of a square of this side. */
  least: number;
  onPress: (square: number) => void;
}

export function CrosswordBoard({ sheet, current, wrong, side, least, onPress }: Props) {
  const { rows, cols, words } = sheet.grid;
  // Flattening full rows makes each index equal to the square's number: with 5 columns, row 2,
  // column 3 is 13. These are the solution's letters, used only to tell which squares exist; what
  // is shown comes from the entries.
  const letters = cwLetters(sheet.grid).flat();

  function fillOf(square: number) {
    // The lock is checked first, so a crossing that belongs to a finished word keeps its colour
    // even while the current word is shown as wrong.
    if (isLocked(sheet, square)) return LOCKED;
    if (!squaresOf(sheet, current).includes(square)) return '#fff';
    return wrong ? WRONG : READING;
  }

  function draw(square: number) {
    const [row, col] = rowAndCol(cols, square);
    // Two words that start on the same square share their number, so the first match is enough.
    const number = words.find((word) => word.row === row && word.col === col)?.n;
    const entry = sheet.entries[square];
    // Each square overlaps the next by its frame, so that they share one line.
    return (
      <Tap
        key={square}
        label={entry ?? 'empty'}
        onPress={() => onPress(square)}
        style={[squareStyle(side + FRAME, fillOf(square)), s.square, { left: col * side, top: row * side }]}
      >
        <Glyph size={Math.max(11, side * 0.22)} color={HUE.muted} style={s.number}>
          {number}
        </Glyph>
        <Glyph size={side * 0.55}>{entry}</Glyph>
      </Tap>
    );
  }

  return (
    <View style={[s.room, { minWidth: least, minHeight: least }]}>
      <Group aria-label="Crossword" style={{ width: cols * side + FRAME, height: rows * side + FRAME }}>
        {letters.map((letter, square) => (letter ? draw(square) : null))}
      </Group>
    </View>
  );
}

const s = StyleSheet.create({
  room: { alignItems: 'center', justifyContent: 'center' },
  square: { position: 'absolute', borderWidth: FRAME, borderColor: HUE.ink },
  number: { position: 'absolute', top: 0, left: 3 },
});
