export interface MarketStock {
  sym: string;
  name: string;
  emoji: string;
  /** Today's price in hundredths of the main money. */
  cents: number;
  /** Today's move in per cent. */
  change: number;
  about: string;
  why: string;
  /** Oldest first; the last is today's. */
  history: { cents: number }[];
  shares: number;
}

export interface MarketBoard {
  maxMove?: number | null;
  tokens: number;
  stocks: MarketStock[];
}

export type Side = 'buy' | 'sell';
