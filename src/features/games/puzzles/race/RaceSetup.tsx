import { StyleSheet, View } from 'react-native';
import { toggled } from '@/foundation/toggled';
import { Btn } from '@/foundation/ui/Btn';
import { Card, Row } from '@/foundation/ui/layout';
import { H, P } from '@/foundation/ui/text';
import { c } from '@/foundation/ui/theme';
import { HEIGHT } from '@/foundation/ui/widths';
import { PersonPills } from '@/kits/games/players/PersonPills';
import type { GamesPerson } from '@/kits/games/records';
import { Chooser } from '@/kits/games/views/Chooser';
import { Help } from '@/kits/games/views/Help';
import { Cover } from '../../kit/Cover';
import { StartBtn } from '../../kit/StartBtn';
import { useWide } from '../../kit/useFit';
import type { RaceChoices } from './raceGame';
import { MEALS, RACE_HELP } from './raceWords';

const MEAL_OPTIONS = MEALS.map((meal) => ({ label: meal, value: meal }));
const LIMITS = [0, 10, 15, 20, 25, 30].map((value) => ({
  label: value ? `${value} min` : 'No limit',
  value,
}));

interface Props {
  people: GamesPerson[];
  choices: RaceChoices;
  onChange: (choices: RaceChoices) => void;
  onStart: () => Promise<void>;
}

export function RaceSetup({ people, choices, onChange, onStart }: Props) {
  const { racers, meal, limit, star } = choices;
  const { wide, height } = useWide();
  const change = (part: Partial<RaceChoices>) => onChange({ ...choices, ...part });
  return (
    <>
      {(!wide || height >= HEIGHT.roomy) && <Cover emoji="🥞" color={c.tomato} />}
      <Card>
        <H>{`🏁 ${meal} race!`}</H>
        <P bold>Who is racing?</P>
        <PersonPills
          people={people}
          value={racers}
          onToggle={(id) => change({ racers: toggled(racers, id) })}
        />
        {/* Set apart from the racers, as it has no heading of its own. */}
        <View style={s.meals}>
          <Chooser options={MEAL_OPTIONS} value={meal} onPick={(picked) => change({ meal: picked })} />
        </View>
        <P bold>How long do they have?</P>
        <Chooser options={LIMITS} value={limit} onPick={(picked) => change({ limit: picked })} />
        <Row>
          <Btn
            label={`${star ? '✓ ' : ''}Winner gets 1 ⭐`}
            on={star}
            onPress={() => change({ star: !star })}
          />
        </Row>
        <P muted>Small bites, chew well 🦷 No rushing that makes a mess!</P>
      </Card>
      <Row>
        <StartBtn disabled={racers.length === 0} onPress={onStart} />
        <Help lines={RACE_HELP} />
      </Row>
    </>
  );
}

const s = StyleSheet.create({ meals: { marginVertical: 12 } });
