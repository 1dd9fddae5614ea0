import { useState } from 'react';
import { View } from 'react-native';
import { useFlash } from '@/foundation/ui/hooks/useFlash';
import { useLater } from '@/foundation/ui/hooks/useLater';
import { Tap } from '@/foundation/ui/Tap';
import { H } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';
import { withArticle } from '@/foundation/words';
import type { GameProps } from '@/kits/games/play/records';
import { READING } from '@/kits/games/views/look';
import { Shape } from '@/kits/games/views/Shape';
import { usePlayVoice } from '../../kit/playVoice';
import { useWide } from '../../kit/useFit';
import { useGameState } from '../../kit/useGameState';
import { FRAME, Grid, RULE, squareStyle } from '../kit/boardViews';
import { praise } from '../kit/praise';
import { Puzzle, useRoom } from '../kit/Puzzle';
import { HintButton, Tools } from '../kit/tools';
import {
  COLORS,
  emptyBoard,
  firstWrong,
  makePicture,
  matches,
  pieceCount,
  rightCount,
  tapSquare,
  type PatternBoard,
  type PatternPiece,
} from './patternRules';

const INSTRUCTION =
  'Copy the picture! Pick a shape and a colour, then tap a square on your board. Tap it again to take it away.';
const HINT_MS = 2500;
const WIN_MS = 1300;

const hexOf = (color: string) => COLORS.find(({ k }) => k === color)?.hex ?? c.ink;
const nameOf = (piece: PatternPiece) => `${piece.c} ${piece.s}`;

export function PatternBlocks({ mode, onEnd }: GameProps) {
  const voice = usePlayVoice();
  const later = useLater();
  const room = useRoom({ cap: useWide().wide ? 470 : 700, narrowReserve: 300, beside: 400 });
  const [{ size, shapes, colors, pic }] = useState(() => makePicture(mode));
  const [{ board, chosen }, game] = useGameState(() => ({
    board: emptyBoard(size) as PatternBoard,
    chosen: { s: shapes[0], c: colors[0] } as PatternPiece,
    hints: 0,
  }));
  const [lit, light] = useFlash<number>(HINT_MS);

  function tap(square: number) {
    const before = game.getState();
    if (matches(pic, before.board)) return;
    const next = tapSquare(before.board, square, before.chosen);
    game.setState({ board: next });
    if (!matches(pic, next)) return;
    voice.say(`${praise()} They match!`);
    later(() => onEnd({ result: 'win', level: before.hints }, 'Your picture matches! 🎉'), WIN_MS);
  }

  function choose(change: Partial<PatternPiece>) {
    const piece = { ...game.getState().chosen, ...change };
    game.setState({ chosen: piece });
    voice.say(nameOf(piece));
  }

  function giveHint() {
    const square = firstWrong(pic, game.getState().board);
    if (square < 0) return;
    const wanted = pic[square];
    game.setState(({ hints }) => ({ hints: hints + 1 }));
    light(square);
    voice.say(
      `Look at this square. ${wanted ? `It needs ${withArticle(nameOf(wanted))}.` : 'It should be empty.'}`,
    );
  }

  // In a narrow window both pictures stand side by side, or the tools would lie below the fold.
  const [ownPx, modelPx] = room.wide ? [room.px, 200] : [0.62 * room.px, 0.36 * room.px];
  const side = Math.floor((ownPx - 2 * FRAME) / size);
  const modelSide = Math.floor(Math.min(0.6 * side, (modelPx - 2 * FRAME) / size));
  const model = (
    <View style={s.block}>
      <H style={[s.title, { maxWidth: size * modelSide + 2 * FRAME }]}>👀 Copy this</H>
      <Squares label="The picture" board={pic} side={modelSide} lit={lit} />
    </View>
  );
  const own = (
    <View style={s.blocks}>
      {!room.wide && model}
      <View style={s.block}>
        <H style={[s.title, { maxWidth: size * side + 2 * FRAME }]}>
          {`✋ Your board · ${rightCount(pic, board)}\u00A0of\u00A0${pieceCount(pic)}`}
        </H>
        <Squares label="Your board" board={board} side={side} lit={lit} onPress={tap} />
      </View>
    </View>
  );
  return (
    <Puzzle room={room} voice={voice} instruction={INSTRUCTION} board={own}>
      {room.wide && <Tools>{model}</Tools>}
      <Tools>
        {shapes.map((shape) => (
          <Tap
            key={shape}
            label={shape}
            on={shape === chosen.s}
            onPress={() => choose({ s: shape })}
            style={[squareStyle(68, c.card), s.shape, shape === chosen.s && s.chosen]}
          >
            <Shape k={shape} color={hexOf(chosen.c)} size={48} />
          </Tap>
        ))}
      </Tools>
      <Tools>
        {colors.map((color) => (
          <Tap
            key={color}
            label={color}
            on={color === chosen.c}
            onPress={() => choose({ c: color })}
            style={[squareStyle(60, hexOf(color)), s.disc, color === chosen.c && s.chosen]}
          />
        ))}
        <HintButton small onPress={giveHint} />
      </Tools>
    </Puzzle>
  );
}

interface SquaresProps {
  label: string;
  board: PatternBoard;
  side: number;
  lit: number | null;
  onPress?: (square: number) => void;
}

function Squares({ label, board, side, lit, onPress }: SquaresProps) {
  return (
    <Grid label={label} cols={Math.sqrt(board.length)} side={side}>
      {board.map((piece, square) => {
        const name = piece ? nameOf(piece) : 'empty';
        const style = [squareStyle(side, square === lit ? READING : undefined), s.square];
        const shape = piece && <Shape k={piece.s} color={hexOf(piece.c)} size={side * 0.8} />;
        return onPress ? (
          <Tap key={square} label={name} onPress={() => onPress(square)} style={style}>
            {shape}
          </Tap>
        ) : (
          <View key={square} role="img" aria-label={name} style={style}>
            {shape}
          </View>
        );
      })}
    </Grid>
  );
}

const s = themed(() => ({
  blocks: { flexDirection: 'row', gap: 8 },
  block: { alignItems: 'center', gap: 6 },
  title: { textAlign: 'center' },
  square: { borderWidth: 1, borderColor: RULE },
  shape: { borderRadius: 16, borderWidth: 2, borderColor: c.line },
  disc: { borderRadius: 999 },
  chosen: { borderWidth: 5, borderColor: c.ink },
}));
