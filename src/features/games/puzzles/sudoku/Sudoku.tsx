import { useMemo, useState } from 'react';
import { clamp } from '@/foundation/clamp';
import { range } from '@/foundation/range';
import { replaced } from '@/foundation/replaced';
import { useFlash } from '@/foundation/ui/hooks/useFlash';
import { useLater } from '@/foundation/ui/hooks/useLater';
import { useStable } from '@/foundation/ui/hooks/useStable';
import { c } from '@/foundation/ui/theme';
import { withArticle } from '@/foundation/words';
import type { GameProps } from '@/kits/games/play/records';
import { READING, WRONG } from '@/kits/games/views/look';
import { usePlayVoice } from '../../kit/playVoice';
import { useGameState } from '../../kit/useGameState';
import { Big } from '../kit/Big';
import { FRAME, Grid } from '../kit/boardViews';
import { praise } from '../kit/praise';
import { Puzzle, useRoom } from '../kit/Puzzle';
import { HintButton, KeyTiles, Tools } from '../kit/tools';
import { asSize, clashes, clashPlace, hint, makeSudoku, PIC_NAMES, PICS, solvedOk } from './sudokuRules';
import { SudokuSquare } from './SudokuSquare';

const HINT_FLASH_MS = 1500;
const WIN_MS = 1200;
const SELECTED = '#CFE6F5';
const GIVEN = '#EFE6D8';

const NUMBERS = range(9).map((i) => String(i + 1));
const LOOKS = {
  pics: { word: 'picture', faces: PICS, names: PIC_NAMES },
  nums: { word: 'number', faces: NUMBERS, names: NUMBERS },
};

export function Sudoku({ mode, opts, onEnd }: GameProps) {
  const voice = usePlayVoice();
  const later = useLater();
  const room = useRoom({ cap: 600, narrowReserve: 360 });
  const [puzzle] = useState(() => makeSudoku(asSize(mode)));
  const [{ grid, selected }, game] = useGameState(() => ({
    grid: puzzle.start,
    selected: null as number | null,
    hints: 0,
    ended: false,
  }));
  const [flashing, flash] = useFlash<number>(HINT_FLASH_MS);
  const { size, start } = puzzle;
  const { word, faces, names } = opts.look === 'nums' ? LOOKS.nums : LOOKS.pics;
  const called = (value: number) => withArticle(names[value - 1] ?? word);
  const clashing = useMemo(() => clashes(size, grid), [size, grid]);

  const select = useStable((square: number) => {
    if (!game.getState().ended) game.setState({ selected: square });
  });

  /** Returns whether that solved the puzzle. */
  function put(square: number, value: number): boolean {
    const next = replaced(game.getState().grid, square, value);
    const ended = solvedOk(size, next);
    game.setState({ grid: next, ended, selected: ended ? null : square });
    if (ended)
      later(() => onEnd({ result: 'win', level: game.getState().hints }, 'You solved it! 🎉'), WIN_MS);
    return ended;
  }

  function enter(value: number) {
    const { selected: square, ended } = game.getState();
    if (ended) return;
    if (square === null) return voice.say(`First tap an empty square, then a ${word}.`);
    if (put(square, value)) return voice.say(`${praise()} You solved the Sudoku!`);
    const place = clashPlace(size, game.getState().grid, square);
    if (place) voice.say(`Oops! There’s already ${called(value)} in this ${place}.`);
  }

  function giveHint() {
    const given = hint(puzzle, game.getState().grid);
    if (!given) return;
    game.setState(({ hints }) => ({ hints: hints + 1 }));
    flash(given.i);
    voice.say(`This one is ${called(given.v)}.`);
    put(given.i, given.v);
  }

  function fillOf(square: number) {
    if (square === flashing) return READING;
    if (square === selected) return SELECTED;
    if (start[square]) return GIVEN;
    return clashing.has(square) ? WRONG : undefined;
  }

  const side = Math.floor((room.px - 2 * FRAME) / size);
  const wideKey = size > 6 ? 64 : 76;
  const narrowKey = clamp(Math.floor((room.windowWidth - 40) / Math.min(size + 1, 5)) - 8, 52, 76);
  const board = (
    <Grid label="Board" cols={size} side={side}>
      {grid.map((value, square) => (
        <SudokuSquare
          key={square}
          square={square}
          size={size}
          side={side}
          face={faces[value - 1]}
          name={names[value - 1]}
          fill={fillOf(square)}
          given={!!start[square]}
          clashes={!start[square] && clashing.has(square)}
          onPress={select}
        />
      ))}
    </Grid>
  );
  return (
    <Puzzle
      room={room}
      voice={voice}
      instruction={`Sudoku! Each row, each column and each box needs every ${word} once. Tap an empty square, then tap a ${word}.`}
      board={board}
    >
      <KeyTiles
        label="Choices"
        side={room.wide ? wideKey : narrowKey}
        keys={faces.slice(0, size).map((face, i) => ({ face, label: names[i], onPress: () => enter(i + 1) }))}
      />
      <Tools>
        <Big emoji="🧽" label="Rub out" color={c.slate} onPress={() => enter(0)} />
        <HintButton onPress={giveHint} />
      </Tools>
    </Puzzle>
  );
}
