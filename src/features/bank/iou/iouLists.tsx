import { fmtDay } from '@/foundation/clock/familyTime';
import { Btn } from '@/foundation/ui/Btn';
import { Section } from '@/foundation/ui/Section';
import { P } from '@/foundation/ui/text';
import { dotted } from '@/foundation/words';
import { ask } from '@/foundation/ui/overlay/ask';
import { ListLine } from '../kit/ListLine';
import { debt } from './book';
import { markNotPaid, markPaid, removeIou } from './calls';
import type { CardProps } from './cards';
import type { ClosedIou, OpenIou } from './records';

export function StillOwed({ book, run }: CardProps) {
  async function remove(line: OpenIou) {
    const question = `Remove “${debt(line)}”? Only for a mistake: it stays in the history, crossed out.`;
    if (await ask(question)) await run(() => removeIou(line.id), 'Removed.');
  }

  return (
    <Section title="Still owed">
      {book.open.length === 0 && <P muted>Nothing.</P>}
      {book.open.map((line) => (
        <ListLine
          key={line.id}
          title={debt(line)}
          detail={dotted(line.note, fmtDay(line.at), line.addedBy && `added by ${line.addedBy}`)}
        >
          <Btn
            kind="primary"
            label="Paid"
            onPress={() => run(() => markPaid(line.id), `Paid: ${debt(line, '→')}.`)}
          />
          <Btn label="Remove" onPress={() => remove(line)} />
        </ListLine>
      ))}
    </Section>
  );
}

function endingOf({ paidAt, paidBy, removedAt, removedBy }: ClosedIou): string {
  if (removedAt) return `removed ${fmtDay(removedAt)}${removedBy ? ` by ${removedBy}` : ''}`;
  return paidAt ? `✓ paid ${fmtDay(paidAt)}${paidBy ? ` (marked by ${paidBy})` : ''}` : '';
}

export function IouHistory({ book, run }: CardProps) {
  return (
    <Section title="History">
      {book.history.length === 0 && <P muted>Nothing paid yet.</P>}
      {book.history.map((line) => (
        <ListLine
          key={line.id}
          title={debt(line, 'owed')}
          struck={!!line.removedAt}
          detail={dotted(line.note, endingOf(line))}
        >
          {!line.removedAt && (
            <Btn label="Not paid" onPress={() => run(() => markNotPaid(line.id), 'Back in Still owed.')} />
          )}
        </ListLine>
      ))}
    </Section>
  );
}
