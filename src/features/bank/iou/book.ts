import { withPoint } from '@/foundation/words';
import type { IouBook, IouLine } from './records';

export const MOST_CENTS = 10_000_000;

const AMOUNT = /^(\d{1,6}(\.\d{0,2})?|\.\d{1,2})$/;

export function toCents(text: string): number | null {
  const bare = withPoint(text.replace(/[$\s]/g, ''));
  if (!AMOUNT.test(bare)) return null;
  const [whole = '', decimals = ''] = bare.split('.');
  const cents = Number(whole) * 100 + Number(decimals.padEnd(2, '0'));
  return cents >= 1 && cents <= MOST_CENTS ? cents : null;
}

export function dollars(cents: number): string {
  return `$${(cents / 100).toFixed(2).replace(/\B(?=(\d{3})+\.)/g, ',')}`;
}

/** Somebody who left the family is still named by the lines that are open. */
export function nameIn(book: Pick<IouBook, 'people' | 'open'>, id: string): string {
  return (
    book.people.find((person) => person.id === id)?.name ??
    book.open.find((line) => line.owes === id)?.owesName ??
    book.open.find((line) => line.owed === id)?.owedName ??
    '?'
  );
}

/** "Sam owes Alex $20.00", with the verb given. */
export function debt(line: Pick<IouLine, 'owesName' | 'owedName' | 'cents'>, verb = 'owes'): string {
  return `${line.owesName} ${verb} ${line.owedName} ${dollars(line.cents)}`;
}
