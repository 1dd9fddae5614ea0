import type { CurrencyCode, LedgerKind } from '@/kits/money/records';
import { refuse } from '../../core/refuse';

/** One side of a change: what one person gains or loses of one currency. */
export interface Move {
  personId: string;
  currency: CurrencyCode;
  amount: number;
  /** In place of the change's own note, where the two sides read differently. */
  note?: string;
}

export interface Posting {
  kind: LedgerKind;
  note: string;
  moves: Move[];
  at: number;
  by?: string;
  /** The computer minutes that it bought. */
  mins?: number;
}

/** Rows that were written together and are undone together. */
export interface Change extends Posting {
  rows: (Move & { id: number })[];
  undone: boolean;
  /** On a reversal, the change that it took back. */
  undid?: Change;
}

/** A household's ledger. No balance is stored: each is the sum of its rows, and no row is ever removed. */
export class LedgerBook {
  readonly changes: Change[] = [];
  private lastRow = 0;

  record(posting: Posting, undid?: Change): Change {
    const rows = posting.moves
      .filter(({ amount }) => amount !== 0)
      .map((move) => ({ ...move, id: ++this.lastRow }));
    const change = { ...posting, rows, undone: false, undid };
    this.changes.push(change);
    return change;
  }

  /** The person's rows, oldest first, each with the change it belongs to. */
  rowsOf(personId: string) {
    return this.changes.flatMap((change) =>
      change.rows.filter((row) => row.personId === personId).map((row) => ({ ...row, change })),
    );
  }

  balance(personId: string, currency: CurrencyCode = 'token'): number {
    return this.balances(personId)[currency] ?? 0;
  }

  balances(personId: string): Partial<Record<CurrencyCode, number>> {
    const sums: Partial<Record<CurrencyCode, number>> = {};
    for (const { currency, amount } of this.rowsOf(personId)) sums[currency] = (sums[currency] ?? 0) + amount;
    return sums;
  }

  /** The first move that takes more than its person has. */
  overdraft(moves: Move[]): Move | undefined {
    return moves.find(
      ({ personId, currency, amount }) => amount < 0 && this.balance(personId, currency) < -amount,
    );
  }

  reverse(change: Change, at: number, by?: string): void {
    if (change.undone) refuse(409, 'That was undone already.');
    change.undone = true;
    const moves = opposite(change.moves).map((move) => ({
      ...move,
      note: `Undone: ${move.note ?? change.note}`,
    }));
    this.record({ kind: 'reversal', note: '', moves, at, by }, change);
  }
}

export function opposite(moves: Move[]): Move[] {
  return moves.map((move) => ({ ...move, amount: -move.amount }));
}
