import { View } from 'react-native';
import type { Person } from '@/foundation/session/records';
import { Badge } from '@/foundation/ui/Badge';
import { Btn } from '@/foundation/ui/Btn';
import { Row } from '@/foundation/ui/layout';
import { personColor } from '@/foundation/ui/personColor';
import { P } from '@/foundation/ui/text';
import { scaledSize, themed } from '@/foundation/ui/theme';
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
  today?: GamesToday | null;
  onRead: () => void;
}

export function StatusRow({ game, question: { n, total }, turnOf, streak, raceStart, today, onRead }: Props) {
  return (
    <Row>
      {turnOf && <Badge size="big" text={`🎯 ${turnOf.name}’s turn`} color={personColor(turnOf)} />}
      <P muted bold style={s.progress}>
        {`Question ${n} of ${total}`}
        {streak > 1 && `   ⭐ ${streak} in a row`}
      </P>
      {game.race && raceStart > 0 && <RaceClock since={raceStart} />}
      {/* They wrap together, so that the short count never takes a line of its own. */}
      <View style={s.together}>
        <Btn label={game.speakAll ? '🔁 Say it again' : '🔊 Read it to me'} onPress={onRead} />
        {today && <P muted bold>{`🧠 ${today.brain}/${today.brainCap}${today.locked ? ' 🔒' : ''}`}</P>}
      </View>
    </Row>
  );
}

const s = themed(() => ({
  // Room for the question's number alone. A streak goes below it, instead of moving the question down.
  progress: { flexGrow: 1, flexBasis: scaledSize(115) },
  together: { flexDirection: 'row', alignItems: 'center', gap: 10 },
}));
