import { StyleSheet, Text, View } from 'react-native';
import { clamp } from '@/foundation/clamp';
import { Card } from '@/foundation/ui/layout';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { personColor } from '@/foundation/ui/personColor';
import { H, P } from '@/foundation/ui/text';
import { c, legible, scaledSize } from '@/foundation/ui/theme';
import { kidsFirst } from '@/kits/games/players/choice';
import type { GamesInfo } from '@/kits/games/records';
import { SayAgain } from '@/kits/games/views/BigButton';
import { useSayOnChange } from '@/kits/games/voice/useSayOnChange';
import type { Voice } from '@/kits/games/voice/useVoice';
import { Back, Buttons } from './Buttons';
import type { TypingHistory } from './records';
import { usePage } from './usePage';
import { barHeight, weekBars, weekSentence } from './weeks';

const GAP = 8;
/** A week's label is as wide as this. Where bars stand closer, its month goes above its day. */
const LABEL_WIDTH = 40;

interface Props {
  voice: Voice;
  info: GamesInfo;
  me: string;
  hist: TypingHistory | undefined;
  onExit: () => void;
}

/** The last eight weeks of the player, and of everybody else who has typed. */
export function Chart({ voice, info, me, hist, onExit }: Props) {
  const barWidth = clamp(Math.floor((usePage().width - 60) / 8) - GAP, 18, 56);
  const twoLines = barWidth + GAP < LABEL_WIDTH;
  const charts = hist
    ? kidsFirst(info.people)
        .filter(({ id }) => id === me || hist.weeks.some((week) => week.person_id === id))
        .map((person) => ({ person, bars: weekBars(hist.weeks, person.id, hist.monday) }))
    : [];
  const allBars = charts.flatMap(({ bars }) => bars);
  const sentence = weekSentence(charts.find(({ person }) => person.id === me)?.bars ?? []);
  useSayOnChange(voice, sentence);

  return (
    <>
      <H style={{ fontSize: scaledSize(24) }}>📊 Words a minute, week by week</H>
      <P muted>
        From lessons and races with 8 out of 10 keys right. The number on a bar is the week’s speed.
      </P>
      <P bold>{sentence}</P>
      {!hist && <NotLoaded />}
      {charts.map(({ person, bars }) => (
        <Card key={person.id} aria-label={person.name} style={s.chart}>
          <H style={{ color: legible(personColor(person)) }}>{person.name}</H>
          <View style={[s.bars, twoLines && s.higher]}>
            {bars.map((bar) => (
              <View key={bar.week} style={[s.column, { width: barWidth }]}>
                <Text style={[s.speed, { color: c.ink }]}>{bar.runs > 0 ? Math.round(bar.wpm) : ''}</Text>
                <View
                  style={[
                    s.bar,
                    {
                      height: barHeight(bar, allBars),
                      backgroundColor: bar.runs > 0 ? personColor(person) : c.line,
                    },
                  ]}
                />
                <Text style={[s.week, { color: c.muted }]}>
                  {twoLines ? bar.label.replace(' ', '\n') : bar.label}
                </Text>
              </View>
            ))}
          </View>
        </Card>
      ))}
      <Buttons>
        <SayAgain voice={voice} text={sentence} />
        <Back onPress={onExit} />
      </Buttons>
    </>
  );
}

const s = StyleSheet.create({
  chart: { gap: 0, paddingVertical: 10 },
  bars: { height: 184, alignSelf: 'center', flexDirection: 'row', gap: GAP },
  higher: { height: 198 },
  column: { alignItems: 'center', justifyContent: 'flex-end', gap: 2 },
  speed: { fontSize: 13, fontWeight: '800' },
  bar: { alignSelf: 'stretch', borderTopLeftRadius: 6, borderTopRightRadius: 6 },
  week: { width: LABEL_WIDTH, fontSize: 11, textAlign: 'center' },
});
