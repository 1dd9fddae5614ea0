/*
 * Runs one round of a picture puzzle: it draws a picture, derives the clues from it and lets
 * strokes of the finger mark squares until the clues are met. The marks live in a small store of
 * their own, from which this component follows only whether the puzzle is solved, so painting
 * redraws the board and not the tools around it. A press chooses what the stroke paints, and each
 * drag step carries that on through the same marking function, which also detects the win.
 */
import { useRef, useState } from 'react';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { range } from '@/foundation/range';
import { replaced } from '@/foundation/replaced';
import { HUE } from '@/foundation/ui/colors';
import { useLater } from '@/foundation/ui/hooks/useLater';
import { c } from '@/foundation/ui/theme';
import { withArticle } from '@/foundation/words';
import type { GameProps } from '@/kits/games/play/records';
import { Pop } from '@/kits/games/views/Pop';
import { usePlayVoice } from '../../kit/playVoice';
import { Big } from '../kit/Big';
import { Glyph } from '../kit/boardViews';
import { between, OFF_GRID } from '../kit/grid';
import { praise } from '../kit/praise';
import { Puzzle, useRoom } from '../kit/Puzzle';
import { Tools } from '../kit/tools';
import { NonogramBoard } from './NonogramBoard';
import {
  BLANK,
  clues,
  COLOURED,
  colouredIn,
  CROSSED,
  fits,
  nextPicture,
  toGrid,
  type Mark,
} from './nonogramRules';
import { picsFor, type NonogramPicture } from './pictures';

const SMALL_INSTRUCTION =
  'Picture puzzle! The numbers say how many squares in a row to colour. Colour the squares to find the hidden picture.';
const BIG_INSTRUCTION =
  'Big picture puzzle! Each number is a group of coloured squares, in order. Use the X to mark squares that stay empty.';
const WIN_MS = 2200;

/** For each mode, the picture that was shown last while the app runs. */
const lastShown = new Map<string, number>();

/**
 * Remembers its draw outside the component, so a new round in the same mode gets a different
 * picture. This needs at least two pictures per mode, since with one the next index wraps back to
 * it.
 */
function drawPicture(mode: string): NonogramPicture {
  const pictures = picsFor(mode);
  const index = nextPicture(pictures.length, lastShown.get(mode));
  lastShown.set(mode, index);
  return pictures[index] as NonogramPicture;
}

export function Nonogram({ mode, onEnd }: GameProps) {
  const voice = usePlayVoice();
  const later = useLater();
  const room = useRoom({ cap: 640, narrowReserve: 330 });
  // Drawn in a state initialiser, because drawing on each render would swap the picture in
  // mid-game.
  const [{ name, emoji, color, ...picture }] = useState(() => drawPicture(mode));
  const [wanted] = useState(() => clues(toGrid(picture)));
  const n = picture.rows.length;
  const [game] = useState(() =>
    createStore(() => ({ marks: range(n * n).map((): Mark => BLANK), solved: false })),
  );
  const solved = useStore(game, (state) => state.solved);
  const [tool, setTool] = useState<Mark>(COLOURED);
  // A ref, since the stroke changes with each move and nothing on screen depends on it. Null means
  // the press began off the grid.
  const stroke = useRef<{ paint: Mark; last: number }>(null);

  function mark(square: number, paint: Mark) {
    const before = game.getState();
    // Drag steps often repeat a square, and this makes the repeats free. Testing for solved also
    // stops the rest of a winning stroke from changing the picture or reporting a second win.
    if (before.solved || before.marks[square] === paint) return;
    const next = replaced(before.marks, square, paint);
    // Crossed squares count as blank here, so a player needn't cross anything out to win.
    const done = fits(colouredIn(next), wanted);
    game.setState({ marks: next, solved: done });
    if (!done) return;
    voice.say(`${praise()} It’s ${withArticle(name)}!`);
    later(() => onEnd({ result: 'win' }, `It’s ${withArticle(name)}! ${emoji}`), WIN_MS);
  }

  /** A stroke that starts on a square already marked with this tool erases instead. */
  function press(square: number) {
    // Settled once per stroke, so dragging over a mix of squares gives them all the same mark
    // instead of flipping each one.
    const paint = game.getState().marks[square] === tool ? BLANK : tool;
    stroke.current = square === OFF_GRID ? null : { paint, last: square };
    if (stroke.current) mark(square, paint);
  }

  function drag(square: number) {
    // Leaving the grid keeps the last square, so a finger that comes back is joined up from there.
    if (!stroke.current || square === OFF_GRID) return;
    const { paint, last } = stroke.current;
    // A fast finger can skip squares between two moves, so those on the way are painted too.
    for (const crossed of [...between(n, last, square), square]) mark(crossed, paint);
    stroke.current = { paint, last: square };
  }

  return (
    <Puzzle
      room={room}
      voice={voice}
      instruction={n > 5 ? BIG_INSTRUCTION : SMALL_INSTRUCTION}
      board={
        <NonogramBoard
          px={room.px}
          clues={wanted}
          game={game}
          ink={solved ? color : HUE.ink}
          onPress={press}
          onDrag={drag}
        />
      }
    >
      <Tools>
        <Big
          emoji="⬛"
          label="Colour"
          color={color}
          on={tool === COLOURED}
          onPress={() => setTool(COLOURED)}
        />
        <Big
          emoji="✖️"
          label="Mark empty"
          color={c.slate}
          on={tool === CROSSED}
          onPress={() => setTool(CROSSED)}
        />
      </Tools>
      {solved && (
        <Pop>
          <Glyph size={room.wide ? 160 : 80}>{emoji}</Glyph>
        </Pop>
      )}
    </Puzzle>
  );
}
