/** The net total between two grown-ups; 0 cents when they are even. */
export interface IouPair {
  owes: string;
  owed: string;
  cents: number;
  lines: number;
}

export interface IouLine {
  id: string;
  owesName: string;
  owedName: string;
  cents: number;
  note?: string | null;
}

export interface OpenIou extends IouLine {
  owes: string;
  owed: string;
  at: string | number;
  addedBy?: string | null;
}

/** Either paid or removed. */
export interface ClosedIou extends IouLine {
  paidAt?: string | number | null;
  paidBy?: string | null;
  removedAt?: string | number | null;
  removedBy?: string | null;
}

export interface IouBook {
  people: { id: string; name: string }[];
  pairs: IouPair[];
  open: OpenIou[];
  history: ClosedIou[];
}

export type NewIou = Pick<OpenIou, 'owes' | 'owed' | 'cents' | 'note'>;
