import { Section } from '@/foundation/ui/Section';
import { P } from '@/foundation/ui/text';

/** A card that holds a log, or says that it is empty. */
export function LinesCard({ title, lines, none }: { title: string; lines: string[]; none: string }) {
  return (
    <Section title={title}>
      {lines.length === 0 && <P muted>{none}</P>}
      {lines.map((line, i) => (
        <P key={i} muted>
          {line}
        </P>
      ))}
    </Section>
  );
}
