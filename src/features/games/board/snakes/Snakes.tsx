/*
 * Plays snakes and ladders on one screen. A roll becomes a list of beats, which playOut applies to
 * the state one at a time with a pause between them. After the last beat it reports the end, or
 * starts the computer's roll. The `busy` flag that the beats set and clear keeps the button from
 * starting a second roll meanwhile.
 */
import { Text, View } from 'react-native';
import { rnd } from '@/foundation/random';
import { Btn } from '@/foundation/ui/Btn';
import { useLater } from '@/foundation/ui/hooks/useLater';
import { c, themed } from '@/foundation/ui/theme';
import type { GameProps } from '@/kits/games/play/records';
import { Status, Who } from '../../kit/Status';
import { useFit } from '../../kit/useFit';
import { useGameState } from '../../kit/useGameState';
import { Table } from '../lines';
import { endLine, resultOf, seatsFor, type Seats } from '../report';
import type { Side } from '../turns';
import { beatsOf, ROW_LENGTH, startSnakes, TOKENS, type Beat, type SnakesState } from './rules';
import { SnakesBoard } from './SnakesBoard';

const COMPUTER_MS = 900;

export function Snakes(props: GameProps) {
  const later = useLater();
  const [game, live] = useGameState(startSnakes);
  const { size, onLayout } = useFit(620, 300);
  const seats = seatsFor(props);
  const computerIsNext = ({ turn }: SnakesState) => seats.cpu && turn === 1;
  // Asked twice: with the drawn state to disable the button, and with the live state on a press,
  // in case the drawn one is out of date.
  const mayRoll = (state: SnakesState) => !state.busy && !state.end && !computerIsNext(state);

  function roll() {
    playOut(beatsOf(live.getState(), 1 + rnd(6)));
  }

  // Applies the first beat, then waits for as long as the next one asks before going on with the
  // rest. The state is read again after the last beat, because `game` still holds the value from
  // an earlier render.
  function playOut([beat, ...rest]: Beat[]): void {
    if (beat) live.setState(beat.change);
    if (rest[0]) return later(() => playOut(rest), rest[0].afterMs);

    const now = live.getState();
    // The winning beat leaves `turn` alone, so it still points to the winner's token. After a 6 it
    // also stays the same, so the computer rolls again.
    if (now.end) props.onEnd(resultOf(now.end, seats), `${TOKENS[now.turn]} ${endLine(now.end, seats)}`);
    else if (computerIsNext(now)) later(roll, COMPUTER_MS);
  }

  return (
    <Table>
      <Status>{game.message || (!game.end && <Roller seats={seats} turn={game.turn} />)}</Status>
      <View onLayout={onLayout} style={s.play}>
        <SnakesBoard at={game.at} w={Math.floor(size / ROW_LENGTH)} />
        <View style={s.dice}>
          <Text style={s.die}>{game.face}</Text>
          <Btn
            label="Roll!"
            kind="primary"
            disabled={!mayRoll(game)}
            onPress={() => mayRoll(live.getState()) && roll()}
            style={s.roll}
          />
        </View>
      </View>
    </Table>
  );
}

function Roller({ seats, turn }: { seats: Seats; turn: Side }) {
  // The tail "r turn" relies on the name before it being "You", to read "Your turn".
  const againstComputer = turn === 0 ? 'r turn: tap Roll!' : ' is rolling…';
  return (
    <>
      {`${TOKENS[turn]} `}
      <Who {...seats} i={turn} tail={seats.cpu ? againstComputer : '’s turn: tap Roll!'} />
    </>
  );
}

const s = themed(() => ({
  play: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 28,
    rowGap: 4,
  },
  dice: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  die: { minWidth: 100, fontSize: 72, lineHeight: 92, textAlign: 'center', color: c.ink },
  roll: { minHeight: 64, minWidth: 130 },
}));
