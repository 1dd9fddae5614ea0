import { Btn } from '@/foundation/ui/Btn';
import { same } from '@/foundation/ui/edit/cardEdit';
import { useFocusedNow } from '@/foundation/ui/hooks/useFocused';
import { ask } from '@/foundation/ui/overlay/ask';
import { Section } from '@/foundation/ui/Section';
import { P } from '@/foundation/ui/text';
import { plural, unbroken } from '@/foundation/words';
import { ListLine } from '../kit/ListLine';
import { debt, nameIn } from './book';
import { settle } from './calls';
import type { CardProps } from './cards';
import type { IouBook, IouPair } from './records';

interface Props extends CardProps {
  /** Loads the book again. Without an answer it shows why, and gives none. */
  fresh: () => Promise<IouBook | undefined>;
}

export function Pairs({ book, ...actions }: Props) {
  return (
    <Section title="Who owes what">
      {book.pairs.length === 0 && <P>Nobody owes anybody. 🎉</P>}
      {book.pairs.map((pair) => (
        <Pair key={`${pair.owes} ${pair.owed}`} pair={pair} book={book} {...actions} />
      ))}
    </Section>
  );
}

/** The same whoever owes the other by now. */
const between = ({ owes, owed }: IouPair) => [owes, owed].sort().join();

/** How things stand between two people, in words. */
function wordsFor(book: IouBook, { owes, owed, cents }: IouPair) {
  const total = { owesName: nameIn(book, owes), owedName: nameIn(book, owed), cents };
  const both = `${total.owesName} and ${total.owedName}`;
  const paid = debt(total, 'paid');
  return cents === 0
    ? { title: `${both} are even`, question: `Mark everything between ${both} paid?`, done: 'Settled.' }
    : {
        title: debt(total),
        question: `${paid}? Everything between them is marked paid.`,
        done: `Settled: ${paid}.`,
      };
}

function Pair({ pair, book, run, fresh }: Props & { pair: IouPair }) {
  const onTop = useFocusedNow();

  /** Asks again while somebody adds or pays something, since all that is open gets marked paid. */
  async function settleUp(agreed?: IouPair): Promise<unknown> {
    const newest = await fresh();
    const now = newest?.pairs.find((other) => between(other) === between(pair));
    if (!newest || !now) return;
    const { question, done } = wordsFor(newest, now);
    if (same(now, agreed)) return run(() => settle(now), done);
    // Whoever has left before the first question no longer expects it.
    if (!agreed && !onTop.current) return;
    return (await ask(agreed ? `That has changed. ${question}` : question)) && settleUp(now);
  }

  return (
    <ListLine title={wordsFor(book, pair).title} aside={unbroken(plural(pair.lines, 'thing', 'things'))}>
      <Btn kind="primary" label="Settle up" onPress={() => settleUp()} />
    </ListLine>
  );
}
