import { Text } from 'react-native';
import { useLoad } from '@/foundation/ui/hooks/useLoad';
import { Card } from '@/foundation/ui/layout';
import { personColor } from '@/foundation/ui/personColor';
import { H, P } from '@/foundation/ui/text';
import { c, legible, themed } from '@/foundation/ui/theme';
import type { LearnSettings } from '@/kits/games/catalogue/records';
import type { GamesInfo, PlayerChoice } from '@/kits/games/records';
import { loadRaceBests } from '../calls';
import { bestKey, bestsOf, fmtTime } from './times';

interface Props {
  info: GamesInfo;
  players: PlayerChoice;
  opts: LearnSettings;
}

// The race works without best times, so a failed load counts as none.
const loadBests = () =>
  loadRaceBests()
    .then(({ best }) => bestsOf(best))
    .catch(() => bestsOf([]));

export function RaceBest({ info, players, opts }: Props) {
  const { data: bests } = useLoad('race bests', loadBests, { once: true });
  if (!bests || players.length === 0) return null;

  const racers = players.flatMap((id) => info.people.find((person) => person.id === id) ?? []);
  return (
    <Card>
      <H>⏱️ Best times</H>
      {racers.map((person) => {
        const ms = bests[bestKey(person.id, opts)];
        return (
          <Text key={person.id} style={s.line}>
            <Text style={{ color: legible(personColor(person)) }}>{person.name}: </Text>
            {ms ? fmtTime(ms) : 'no best yet'}
          </Text>
        );
      })}
      {players.length > 1 && <P muted>Best times count when you play by yourself.</P>}
    </Card>
  );
}

const s = themed(() => ({
  line: { fontSize: 20, fontWeight: '800', color: c.ink },
}));
