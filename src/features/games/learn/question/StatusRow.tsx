import { Text } from 'react-native';
import type { Person } from '@/foundation/session/records';
import { Btn } from '@/foundation/ui/Btn';
import { Row } from '@/foundation/ui/layout';
import { personColor } from '@/foundation/ui/personColor';
import { P } from '@/foundation/ui/text';
import { themed } from '@/foundation/ui/theme';
import type { LearnGameDef } from '@/kits/games/catalogue/records';
import type { GamesToday } from '@/kits/games/records';
import { RaceClock } from '../race/RaceClock';
import type { LearnQuestion } from '../records';

interface Props {
  game: LearnGameDef;
  question: LearnQuestion;
  /** Whose turn it is, when several play. */
  turnOf?: Person;
  streak: number;
  raceStart: number;
  today?: GamesToday;
  onRead: () => void;
}

export function StatusRow({ game, question: { n, total }, turnOf, streak, raceStart, today, onRead }: Props) {
  return (
    <Row>
      {turnOf && (
        <Text style={[s.turn, { backgroundColor: personColor(turnOf) }]}>🎯 {turnOf.name}’s turn</Text>
      )}
      <P muted bold style={s.progress}>
        {`Question ${n} of ${total}`}
        {streak > 1 && `   ⭐ ${streak} in a row`}
      </P>
      {game.race && raceStart > 0 && <RaceClock since={raceStart} />}
      <Btn label={game.speakAll ? '🔁 Say it again' : '🔊 Read it to me'} onPress={onRead} />
      {today && <P muted bold>{`🧠 ${today.brain}/${today.brainCap}${today.locked ? ' 🔒' : ''}`}</P>}
    </Row>
  );
}

const s = themed(() => ({
  turn: {
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 999,
    overflow: 'hidden',
    fontSize: 18,
    fontWeight: '800',
    color: '#fff',
  },
  progress: { flexGrow: 1 },
}));
