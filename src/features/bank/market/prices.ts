import { plural } from '@/foundation/words';
import type { MarketStock } from './records';

export const MOST_SHARES = 100;

/** Buying rounds up and selling rounds down, so no round trip makes money out of nothing. */
export const costOf = (cents: number, shares: number) => Math.ceil((cents * shares) / 100);
export const proceedsOf = (cents: number, shares: number) => Math.floor((cents * shares) / 100);

export function storyOf({ about, why }: Pick<MarketStock, 'about' | 'why'>): string {
  return `${about}. Today: ${why}${/[.!?]$/.test(why) ? '' : '.'}`;
}

type Holding = Pick<MarketStock, 'cents' | 'shares'>;

const youHave = (shares: number) => `You have ${plural(shares, 'share', 'shares')}`;

export function holdingLine({ cents, shares }: Holding): string {
  return `${youHave(shares)}${shares ? ` (worth about ${proceedsOf(cents, shares)})` : ''}.`;
}

export function sellLabel({ cents, shares }: Holding, count: number): string {
  if (!shares) return 'No shares to sell';
  return count > shares ? youHave(shares) : `Sell (${proceedsOf(cents, count)})`;
}
