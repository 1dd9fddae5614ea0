import { Section } from '@/foundation/ui/Section';
import { P } from '@/foundation/ui/text';
import { spanOf, withSchool } from './lines';
import type { SchoolWeek } from './records';

const MOST_SHOWN = 12;

export function ComingUp({ week: { next, today } }: { week: SchoolWeek }) {
  const items = next.filter(({ end }) => end > today).slice(0, MOST_SHOWN);
  if (items.length === 0) return null;
  return (
    <Section title="Coming up">
      {items.map((item, i) => (
        <P key={i}>
          <P bold>{spanOf(item, today)}</P>
          {`  ${item.off ? '🏠' : '🏫'}\u00a0${withSchool(item)}`}
        </P>
      ))}
    </Section>
  );
}
