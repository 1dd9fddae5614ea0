import { Btn } from '@/foundation/ui/Btn';
import { Section } from '@/foundation/ui/Section';
import { P } from '@/foundation/ui/text';
import { plural } from '@/foundation/words';
import { ask } from '@/kits/calendar/ask';
import { ListLine } from '../kit/ListLine';
import { debt, nameIn } from './book';
import { settle } from './calls';
import type { CardProps } from './cards';
import type { IouPair } from './records';

export function Pairs({ book, run }: CardProps) {
  return (
    <Section title="Who owes what">
      {book.pairs.length === 0 && <P>Nobody owes anybody. 🎉</P>}
      {book.pairs.map((pair) => (
        <Pair key={`${pair.owes} ${pair.owed}`} pair={pair} book={book} run={run} />
      ))}
    </Section>
  );
}

function Pair({ pair, book, run }: CardProps & { pair: IouPair }) {
  const total = { owesName: nameIn(book, pair.owes), owedName: nameIn(book, pair.owed), cents: pair.cents };
  const both = `${total.owesName} and ${total.owedName}`;
  const even = pair.cents === 0;

  async function settleUp() {
    const paid = debt(total, 'paid');
    const question = even
      ? `Mark everything between ${both} paid?`
      : `${paid}? Everything between them is marked paid.`;
    if (await ask(question)) await run(() => settle(pair), even ? 'Settled.' : `Settled: ${paid}.`);
  }

  return (
    <ListLine title={even ? `${both} are even` : debt(total)} aside={plural(pair.lines, 'thing', 'things')}>
      <Btn kind="primary" label="Settle up" onPress={settleUp} />
    </ListLine>
  );
}
