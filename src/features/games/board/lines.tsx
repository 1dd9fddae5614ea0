import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePageWidth } from '@/foundation/ui/hooks/useWidth';
import { P } from '@/foundation/ui/text';
import { scaledSize } from '@/foundation/ui/theme';
import { unbroken } from '@/foundation/words';
import { Status, Who } from '../kit/Status';
import type { Seats } from './report';
import type { End, Pair, Side } from './turns';

/** A game's lines and its board, from top to bottom. */
export function Table({ children }: { children: ReactNode }) {
  return <View style={s.table}>{children}</View>;
}

/** A bold letter's width and line height, as shares of the font size. */
const LETTER_WIDTH = 0.54;
const LINE_HEIGHT = 1.38;

interface SteadyProps {
  /** The length of the longest text that will stand here. */
  letters: number;
  fontSize?: number;
  children: ReactNode;
}

/** Keeps room for a text that comes, goes and wraps, so that the board under it stays put between two taps. */
export function Steady({ letters, fontSize = 20, children }: SteadyProps) {
  const size = scaledSize(fontSize);
  const lines = Math.ceil((letters * size * LETTER_WIDTH) / usePageWidth());
  return <View style={[s.steady, { minHeight: Math.ceil(lines * size * LINE_HEIGHT) }]}>{children}</View>;
}

/** What the last move brought about. */
export function Note({ text, letters }: { text: string; letters: number }) {
  return (
    <Steady letters={letters} fontSize={16}>
      <P muted bold aria-live="polite" style={s.centred}>
        {text}
      </P>
    </Steady>
  );
}

/** Small print beside a board. */
export function Caption({ children }: { children: ReactNode }) {
  return (
    <P muted bold style={s.centred}>
      {children}
    </P>
  );
}

interface MoverProps {
  seats: Seats;
  turn: Side;
  /** Text added after "Your turn". */
  hint?: string;
}

/** "Your turn", "Computer is thinking…" or "Nora’s turn", in the mover's colour. */
export function Mover({ seats, turn, hint = '' }: MoverProps) {
  const againstComputer = turn === 0 ? unbroken('r turn') + hint : ' is thinking…';
  return <Who {...seats} i={turn} tail={seats.cpu ? againstComputer : unbroken('’s turn')} />;
}

interface ScoreProps {
  seats: Seats;
  score: Pair<number>;
  game: { turn: Side; end?: End };
}

/** Both scores and, until the end, whose turn it is. For use inside a `Status`. */
export function Score({ seats, score, game }: ScoreProps) {
  return (
    <>
      <Who {...seats} i={0} />
      {` ${score[0]} · ${score[1]} `}
      <Who {...seats} i={1} />
      {!game.end && (
        <>
          {'   —   '}
          <Mover seats={seats} turn={game.turn} />
        </>
      )}
    </>
  );
}

/** A `Status` that may wrap on a phone. `letters` is its greatest length. */
export function SteadyStatus({ letters = 50, children }: { letters?: number; children: ReactNode }) {
  return (
    <Steady letters={letters}>
      <Status>{children}</Status>
    </Steady>
  );
}

const s = StyleSheet.create({
  // A child who drags or holds a finger on a board means no text.
  table: { gap: 8, userSelect: 'none' },
  steady: { justifyContent: 'center' },
  centred: { textAlign: 'center' },
});
