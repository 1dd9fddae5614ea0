import { View } from 'react-native';
import { niceDay } from '@/foundation/clock/days';
import { Row } from '@/foundation/ui/layout';
import { Section } from '@/foundation/ui/Section';
import { P } from '@/foundation/ui/text';
import { c } from '@/foundation/ui/theme';
import type { LedgerKind, LedgerLine } from '@/kits/money/records';
import { currencyName, wordFor } from '@/kits/money/words';
import { HistoryLine } from '../kit/HistoryLine';
import { Money } from '../kit/Money';
import type { TabProps } from './act';
import { undoLine } from './calls';
import type { BankSummary } from './records';
import { weekFlows } from './sums';

const KIND_LABELS: Partial<Record<string, string>> = {
  chore: 'Chores',
  pay: 'Pay day',
  gift: 'Gifts',
  earn: 'Earned',
  adjust: 'Grown-ups',
  reward: 'Shop',
  screen: 'Computer time',
  stock: 'Market',
  trade: 'Trades',
  save: 'Savings moves',
  interest: 'Interest',
  reversal: 'Undone',
  penalty: 'Penalties',
} satisfies Record<LedgerKind, string>;

const UNDO_HINT =
  'Something changed that shouldn’t have? ↩️\u00a0Undo puts it back the way it was (both sides of a gift or a move together). ↪️\u00a0Redo does it again.';

const labelOf = (kind: string) => KIND_LABELS[kind] ?? kind;
const signed = (n: number) => `${n < 0 ? '−' : '+'}${Math.abs(n)}`;

export function History({ summary, act, grownup }: TabProps) {
  const undo = (line: LedgerLine) =>
    act(undoLine(line), ({ redo }) => (redo ? 'Done again.' : 'Undone. It’s back the way it was.'));
  return (
    <>
      <Week summary={summary} />
      <Section title="Everything">
        {summary.history.length === 0 && <P muted>Nothing yet.</P>}
        {grownup && <P muted>{UNDO_HINT}</P>}
        {summary.history.map((line) => (
          <HistoryLine
            key={line.id}
            l={line}
            name={(code) => currencyName(summary.settings, code)}
            onUndo={grownup ? undo : undefined}
          />
        ))}
      </Section>
    </>
  );
}

function Week({ summary: { week, reading, settings } }: { summary: BankSummary }) {
  const { cameIn, wentOut, got, spent } = weekFlows(week.byKind);
  return (
    <Section title="This week" sub={`Since ${niceDay(week.from, true)}`}>
      <Row>
        <Money n={got} label={`${wordFor(got, settings.main)} in`} color={c.basil} />
        <Money n={spent} label={`${wordFor(spent, settings.main)} spent`} color={c.danger} />
        <Money n={week.chores} label="Chores done" />
        {reading && <Money n={week.readingMins} label="Minutes read" />}
      </Row>
      <View>
        {cameIn.map((row) => (
          <P key={row.kind}>{`${signed(row.got)} from ${labelOf(row.kind)}`}</P>
        ))}
        {wentOut.map((row) => (
          <P key={row.kind} muted>{`${signed(-row.spent)} on ${labelOf(row.kind)}`}</P>
        ))}
      </View>
    </Section>
  );
}
