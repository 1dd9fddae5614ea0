/*
 * Plays one round of a mine-finding puzzle and draws its board. A tap goes to digging or flagging,
 * depending on the chosen tool, while a long press flags with either one. Both handlers read the
 * current state from the game store rather than from the last render, then write new sets back to
 * it. Digging lays the mines if there are none yet, floods open squares, and then tests for a loss
 * before a win. The result is reported after a delay, and the ended flag keeps the field frozen
 * until then.
 */
import { memo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { range } from '@/foundation/range';
import { toggled } from '@/foundation/toggled';
import { HUE } from '@/foundation/ui/colors';
import { useLater } from '@/foundation/ui/hooks/useLater';
import { useStable } from '@/foundation/ui/hooks/useStable';
import { Tap } from '@/foundation/ui/Tap';
import { c } from '@/foundation/ui/theme';
import type { GameProps } from '@/kits/games/play/records';
import { usePlayVoice } from '../../kit/playVoice';
import { Status } from '../../kit/Status';
import { useGameState } from '../../kit/useGameState';
import { Big } from '../kit/Big';
import { BANG, FRAME, Glyph, Grid, squareStyle } from '../kit/boardViews';
import { praise } from '../kit/praise';
import { Puzzle, useRoom } from '../kit/Puzzle';
import { Tools } from '../kit/tools';
import { boom, cleared, layMines, mineLevel, reveal, type MinesBoard } from './minesRules';

const INSTRUCTION =
  'Open all the safe squares. A number tells how many mines touch that square. Tap the flag button to mark a mine. Your first tap is always safe!';

const LONG_PRESS_MS = 350;
const WIN_MS = 1200;
const LOSS_MS = 1800;
const CLOSED = '#BFD7E6';
const NUMBER_COLORS = [HUE.sky, HUE.basil, HUE.danger, HUE.plum, HUE.wood, HUE.slate];

interface Field {
  /** The mines are laid at the first tap. */
  board: MinesBoard | null;
  /**
   * Shares no square with the flags: the flood skips flagged squares, and an open square can't be
   * flagged.
   */
  open: ReadonlySet<number>;
  flags: ReadonlySet<number>;
  /**
   * The mine that was dug up, or null until a loss. Once it is set, all mines are shown.
   */
  exploded: number | null;
  /**
   * Blocks digging and flagging during the pause before the result is reported, so a round can't
   * end twice.
   */
  ended: boolean;
}

interface Look {
  label: string;
  face?: string;
  color?: string;
  fill?: string;
}

/**
 * The order of the checks matters. After a loss a mine shows even under a flag, and a flag must be
 * tested before "closed" because flagged squares are closed too. A count of 0 falls through to
 * "empty". Counts start at 1, so 1 takes the first colour, while 7 and 8 lie past the six colours
 * and fall back to ink.
 */
function lookOf({ board, open, flags, exploded }: Field, square: number): Look {
  if (exploded !== null && board?.mine[square])
    return { label: 'mine', face: '💣', fill: square === exploded ? BANG : undefined };
  if (flags.has(square)) return { label: 'flag', face: '🚩', fill: CLOSED };
  if (!open.has(square)) return { label: 'closed square', fill: CLOSED };
  const near = board?.near[square];
  return near
    ? { label: `${near}`, face: `${near}`, color: NUMBER_COLORS[near - 1] ?? HUE.ink }
    : { label: 'empty' };
}

export function Minesweeper({ mode, onEnd }: GameProps) {
  const voice = usePlayVoice();
  const later = useLater();
  const room = useRoom({ cap: 560, narrowReserve: 330 });
  const level = mineLevel(mode);
  const [field, game] = useGameState<Field>(() => ({
    board: null,
    open: new Set(),
    flags: new Set(),
    exploded: null,
    ended: false,
  }));
  const [flagging, setFlagging] = useState(false);

  const flag = useStable((square: number) => {
    const { open, flags, ended } = game.getState();
    if (!ended && !open.has(square)) game.setState({ flags: new Set(toggled([...flags], square)) });
  });

  function dig(square: number) {
    const before = game.getState();
    if (before.ended || before.flags.has(square) || before.open.has(square)) return;
    // Flags can be placed before any mines exist. The first dig that gets past the check above
    // fixes the layout, which every later dig reuses.
    const board = before.board ?? layMines(level, square);
    const open = reveal(board, before.open, before.flags, square);
    game.setState({ board, open });

    if (boom(board, open)) {
      // The flood spreads only from squares with no mine beside them, so it can't reach a mine. An
      // open mine is therefore the square just dug.
      game.setState({ exploded: square, ended: true });
      voice.say('Boom! That was a mine. Try again!');
      later(() => onEnd({ result: 'lose' }, '💥 Boom! That was a mine.'), LOSS_MS);
    } else if (cleared(board, open)) {
      game.setState({ ended: true });
      voice.say(`${praise()} You found every safe square!`);
      later(() => onEnd({ result: 'win' }, 'You cleared the field! 🎉'), WIN_MS);
    }
  }

  const tap = useStable(flagging ? flag : dig);
  // Dividing by the longer side keeps the squares square and the whole grid inside the room: 10
  // rows by 9 columns divides by 10.
  const side = Math.floor((room.px - 2 * FRAME) / Math.max(level.rows, level.cols));
  const board = (
    <Grid label="Field" cols={level.cols} side={side}>
      {range(level.rows * level.cols).map((square) => (
        <Square
          key={square}
          square={square}
          side={side}
          {...lookOf(field, square)}
          onTap={tap}
          onHold={flag}
        />
      ))}
    </Grid>
  );
  return (
    <Puzzle room={room} voice={voice} instruction={INSTRUCTION} board={board}>
      <Tools>
        <Big emoji="👆" label="Open" color={c.sky} on={!flagging} onPress={() => setFlagging(false)} />
        <Big emoji="🚩" label="Flag" color={c.plum} on={flagging} onPress={() => setFlagging(true)} />
        <Status>{`💣 ${level.mines - field.flags.size}`}</Status>
      </Tools>
    </Puzzle>
  );
}

interface SquareProps extends Look {
  square: number;
  side: number;
  onTap: (square: number) => void;
  onHold: (square: number) => void;
}

/**
 * The look arrives as separate strings, not as an object made anew on each render, so memo can
 * skip squares that didn't change, as long as the two handlers stay the same too.
 */
const Square = memo(function Square({ square, side, label, face, color, fill, onTap, onHold }: SquareProps) {
  return (
    <Tap
      label={label}
      onPress={() => onTap(square)}
      onLongPress={() => onHold(square)}
      delayLongPress={LONG_PRESS_MS}
      style={[squareStyle(side, fill), s.square]}
    >
      <Glyph size={side * 0.55} color={color}>
        {face}
      </Glyph>
    </Tap>
  );
});

const s = StyleSheet.create({ square: { borderWidth: 1, borderColor: '#9FB7C6' } });
