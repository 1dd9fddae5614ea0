import { Card } from '@/foundation/ui/layout';
import { H, P } from '@/foundation/ui/text';
import { c, legible } from '@/foundation/ui/theme';
import { plural } from '@/foundation/words';
import { BigButton, SayAgain } from '@/kits/games/views/BigButton';
import { Pop } from '@/kits/games/views/Pop';
import type { Voice } from '@/kits/games/voice/useVoice';
import { BigRow, Columns, Grid, Scene } from '../kit/layout';
import { PicCard } from '../kit/PicCard';
import { Headline } from '../kit/text';
import { useSayOnce } from '../kit/useSayOnce';
import type { SummaryRow } from './records';
import { colorOf, saySummary } from './words';

interface Props {
  rows: SummaryRow[];
  voice: Voice;
  onLeave: () => void;
}

export function Summary({ rows, voice, onLeave }: Props) {
  const line = saySummary(rows);
  useSayOnce(voice, line);
  return (
    <Scene>
      <Pop>
        <Headline>🎉 Great game, family!</Headline>
      </Pop>
      <BigRow style={{ justifyContent: 'center' }}>
        <SayAgain voice={voice} text={line} />
        <BigButton emoji="🏘️" label="Back to the games" filled onPress={onLeave} />
      </BigRow>
      <Columns least={320}>
        {rows.map((row) => (
          <PlayerCard key={row.personId} row={row} />
        ))}
      </Columns>
      <P muted>Money in the game isn’t who wins: saving, helping, fun and a cozy home all count.</P>
    </Scene>
  );
}

function PlayerCard({ row }: { row: SummaryRow }) {
  const { goals, safety, happy, help, home } = row.board;
  return (
    <Card style={{ flexGrow: 1, borderColor: colorOf(row) }}>
      <H style={{ color: legible(colorOf(row)) }}>{row.name}</H>
      <Grid>
        {row.awards.map(({ emoji, title }) => (
          <PicCard key={title} emoji={emoji} title={title} color={c.mustard} w={130} />
        ))}
      </Grid>
      {row.learned.map((text) => (
        <P key={text}>• {text}</P>
      ))}
      <P bold>
        🎯 {plural(goals, 'goal')} · ☂️ {plural(safety, 'month')} saved · 😊 {happy} · 💛 {help} · 🏡 {home}
      </P>
    </Card>
  );
}
