/** One candidate of a picking game. */
export interface SpinChoice {
  id: string;
  name: string;
  image?: string;
  sub?: string | null;
}

/** What every picking game takes. It hands back the very entry of `items` that won, once for each draw. */
export interface SpinProps {
  items: SpinChoice[];
  onResult: (choice: SpinChoice) => void;
}

/** A whole number from 0 to n − 1. */
export type Rnd = (n: number) => number;

export type Shuffle = <Item>(items: readonly Item[]) => Item[];
