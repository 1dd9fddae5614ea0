import { Text, View } from 'react-native';
import { Btn } from '@/foundation/ui/Btn';
import { useNarrow } from '@/foundation/ui/hooks/useWidth';
import { Card } from '@/foundation/ui/layout';
import { personColor } from '@/foundation/ui/personColor';
import { P } from '@/foundation/ui/text';
import { c, legible, themed } from '@/foundation/ui/theme';
import type { GamesPerson } from '@/kits/games/records';
import { EndCard } from '@/kits/games/views/Banner';
import { Pop } from '@/kits/games/views/Pop';
import { fmt } from '@/kits/timers/fmt';
import { Glyph } from '../kit/boardViews';
import { TOO_FAST_MS, type Race, type RaceState } from './raceGame';
import { medalOf } from './raceWords';

const timeOf = (ms: number) => fmt(ms, true);
const placeOf = ({ finishers }: RaceState, { id }: GamesPerson) =>
  finishers.findIndex(({ person }) => person.id === id);

interface RacerProps {
  person: GamesPerson;
  state: RaceState;
  race: Race;
}

export function RacerCard({ person, state, race }: RacerProps) {
  const narrow = useNarrow();
  const color = personColor(person);
  const place = placeOf(state, person);
  const finisher = state.finishers[place];
  const over = state.phase === 'done';
  const waiting = over ? '⏰' : '🍽️';
  const emoji = finisher ? medalOf(place) : waiting;
  return (
    <Card aria-label={person.name} style={[s.racer, { flexBasis: narrow ? 150 : 220, borderColor: color }]}>
      <Text style={[s.name, { color: legible(color) }]}>{person.name}</Text>
      <Pop key={emoji}>
        <Glyph size={narrow || over ? 56 : 130}>{emoji}</Glyph>
      </Pop>
      <Text style={s.time}>{timeOf(finisher?.ms ?? state.elapsed)}</Text>
      {!finisher && !over && <Plate person={person} state={state} race={race} />}
    </Card>
  );
}

function Plate({ person, state: { asking, elapsed }, race }: RacerProps) {
  const asked = asking === person.id;
  return (
    <View style={s.plate}>
      {asked ? (
        <>
          <P bold style={s.centred}>{`${person.name}, is your plate all gone?`}</P>
          {elapsed < TOO_FAST_MS && (
            <P bold style={[s.centred, s.warning]}>
              {`⚠️ Only ${timeOf(elapsed)}! A grown-up must check the plate really is empty.`}
            </P>
          )}
          <Btn label="Not yet" onPress={() => race.askAboutPlate(null)} />
          <Btn label="Yes, all gone!" kind="primary" onPress={() => race.confirm(person)} />
        </>
      ) : (
        <Btn
          label="I’m done! 🙌"
          kind="primary"
          onPress={() => race.askAboutPlate(person.id)}
          style={s.done}
        />
      )}
    </View>
  );
}

export function Results({
  racers,
  state,
  onAgain,
}: {
  racers: GamesPerson[];
  state: RaceState;
  onAgain: () => void;
}) {
  const { finishers, note } = state;
  const [winner] = finishers;
  const late = racers.filter((person) => placeOf(state, person) < 0);
  return (
    <EndCard text={winner ? `🏆 ${winner.person.name} wins!` : '⏰ Time’s up!'}>
      {finishers.map(({ person, ms }, place) => (
        <Text key={person.id} style={s.line}>
          {`${medalOf(place)} ${person.name}  `}
          <Text style={s.bold}>{timeOf(ms)}</Text>
        </Text>
      ))}
      {late.map(({ id, name }) => (
        <Text key={id} style={s.line}>{`⏰ ${name}  didn’t finish in time`}</Text>
      ))}
      {!!note && <Text style={s.note}>{note}</Text>}
      <Btn label="Race again" kind="primary" onPress={onAgain} />
    </EndCard>
  );
}

const s = themed(() => ({
  racer: {
    flexGrow: 1,
    maxWidth: 340,
    alignItems: 'center',
    padding: 12,
    borderWidth: 4,
    userSelect: 'none',
  },
  name: { fontSize: 28, fontWeight: '800', textAlign: 'center' },
  time: { fontSize: 32, fontWeight: '800', fontVariant: ['tabular-nums'], color: c.ink },
  plate: { alignSelf: 'stretch', gap: 14 },
  centred: { textAlign: 'center' },
  warning: { color: legible(c.danger) },
  done: { minHeight: 64, paddingHorizontal: 8 },
  line: { fontSize: 20, color: c.ink },
  bold: { fontWeight: '800' },
  note: { fontSize: 18, fontWeight: '700', textAlign: 'center', color: legible(c.basil) },
}));
