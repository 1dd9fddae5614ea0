import { useState } from 'react';
import { Text, View } from 'react-native';
import { useLater } from '@/foundation/ui/hooks/useLater';
import { Row } from '@/foundation/ui/layout';
import { legible, themed } from '@/foundation/ui/theme';
import type { GameProps } from '@/kits/games/play/records';
import { useSayOnChange } from '@/kits/games/voice/useSayOnChange';
import { usePlayVoice } from '../kit/playVoice';
import { useGameState } from '../kit/useGameState';
import { HangMake } from './HangMake';
import {
  asLevel,
  endLine,
  guess,
  nameAt,
  over,
  pickWord,
  solved,
  startTurns,
  turnsGuess,
  turnsResult,
  type HangGame,
} from './hangmanRules';
import { Board, Column, SEAT_COLORS, SeatBadge } from './hangmanViews';

const SOLO_END_MS = 600;
const TURNS_END_MS = 700;

export function Hangman(props: GameProps) {
  if (props.mode === 'make') return <HangMake {...props} />;
  return <Column>{props.mode === 'turns' ? <HangTurns {...props} /> : <HangSolo {...props} />}</Column>;
}

function usePickedWord(opts: GameProps['opts']) {
  const [picked] = useState(() => pickWord(asLevel(opts.level)));
  return { word: picked.word, hint: opts.hint === 'off' ? undefined : picked };
}

function HangSolo({ opts, onEnd }: GameProps) {
  const later = useLater();
  const { word, hint } = usePickedWord(opts);
  const [game, live] = useGameState((): HangGame => ({ word, got: {} }));

  function take(letter: string) {
    const next = guess(live.getState(), letter);
    if (next === live.getState()) return;
    live.setState(next);
    if (solved(next)) later(() => onEnd({ result: 'win' }, 'You got it! 🎉'), SOLO_END_MS);
    else if (over(next)) later(() => onEnd({ result: 'lose' }, `The word was ${word}`), SOLO_END_MS);
  }

  return <Board game={game} hint={hint} onGuess={take} />;
}

function HangTurns({ opts, names, onEnd }: GameProps) {
  const later = useLater();
  const { word, hint } = usePickedWord(opts);
  const [game, live] = useGameState(() => startTurns(word));
  const whoseTurn = `${nameAt(names, game.turn)}’s turn`;
  useSayOnChange(usePlayVoice(), whoseTurn, over(game));

  function take(letter: string) {
    const next = turnsGuess(live.getState(), letter);
    if (next === live.getState()) return;
    live.setState(next);
    if (!over(next)) return;
    const result = turnsResult(next);
    const line = endLine(result, next.score, names, `The balloons all popped! The word was ${word}`);
    later(() => onEnd(result, line), TURNS_END_MS);
  }

  return (
    <>
      {/* Beside each other where there is room, so that a small tablet shows every key. */}
      <Row style={s.scores}>
        {/* It keeps its place to the end, or the keys would jump. */}
        <View aria-hidden={over(game)} style={over(game) && s.unseen}>
          <SeatBadge seat={game.turn}>{`🎯 ${whoseTurn}`}</SeatBadge>
        </View>
        <Row style={s.scores}>
          {SEAT_COLORS.map((color, seat) => (
            <Text key={color} style={[s.score, { color: legible(color) }]}>
              {`${nameAt(names, seat)}: ${game.score[seat]}`}
            </Text>
          ))}
        </Row>
      </Row>
      <Board game={game} hint={hint} onGuess={take} />
    </>
  );
}

const s = themed(() => ({
  unseen: { opacity: 0 },
  scores: { justifyContent: 'center', columnGap: 28 },
  score: { fontSize: 20, fontWeight: '800' },
}));
