import { Btn } from '@/foundation/ui/Btn';
import { Row } from '@/foundation/ui/layout';
import { Section } from '@/foundation/ui/Section';
import { P } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';
import { dotted } from '@/foundation/words';
import type { RecentRun } from '../records';

export function Recent({ runs, onRemove }: { runs: RecentRun[]; onRemove: (id: string) => unknown }) {
  return (
    <Section title="Recent">
      {runs.map(({ id, day, state, tokens, winner }) => (
        <Row key={id} aria-label={day} style={s.run}>
          <P style={s.words}>
            {dotted(day, state === 'done' ? `⭐\u00A0${tokens}` : state, winner && `📚 ${winner}`)}
          </P>
          <Btn label="Remove from stats" kind="danger" onPress={() => onRemove(id)} />
        </Row>
      ))}
      <P muted>Removing a day only takes it out of the stats. Tokens given stay (undo those in the bank).</P>
    </Section>
  );
}

const s = themed(() => ({
  run: { paddingBottom: 10, borderBottomWidth: 1, borderBottomColor: c.line },
  words: { flex: 1, minWidth: 110 },
}));
