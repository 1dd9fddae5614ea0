import { P } from '@/foundation/ui/text';
import { CoinPile } from '../kit/coins';
import { Line, Strong } from '../kit/text';
import type { LifePay } from '../records';
import { grouped, shown, whole } from '../rules/money';

const MOST_TOYS = 60;

/** What a job pays: in toys, in coins or in dollars, as the age band understands it. */
export function PayFacts({ pay, band }: { pay: LifePay; band: string }) {
  if (band === '4-5') return pay.toys ? <InToys {...pay.toys} /> : null;
  if (band !== '6-7') return <InDollars pay={pay} />;
  return (
    <>
      <Line>A month of pay: each coin is ${grouped(pay.coins.each)}</Line>
      <CoinPile count={pay.coins.count} />
      <Line>About ${grouped(pay.monthly)} a month before taxes.</Line>
    </>
  );
}

function InToys({ toy, count }: NonNullable<LifePay['toys']>) {
  const { draw, more } = shown(count, MOST_TOYS);
  return (
    <>
      <Line>A month of work buys about this many {toy.label.toLowerCase()}s:</Line>
      <Line style={{ fontSize: 24, lineHeight: 32 }}>
        {toy.emoji.repeat(draw)}
        {more > 0 && ` +${more}`}
      </Line>
      <P muted>(But a home and food come first!)</P>
    </>
  );
}

function InDollars({ pay }: { pay: LifePay }) {
  const monthly = `$${grouped(pay.monthly)}`;
  const hourly = pay.hourlyMedian ? `$${pay.hourlyMedian.toFixed(2)} an hour` : '';
  if (pay.kind === 'basicPay') {
    return (
      <Line>
        💵 Basic pay: <Strong>{monthly}</Strong> a month to start
        {pay.later && `, about $${whole(pay.later.monthly)} a few years in`} (the same everywhere).
      </Line>
    );
  }
  if (pay.annualMedian == null) {
    return (
      <Line>
        💵 A year: <Strong>BLS doesn’t publish this</Strong>
        {!!hourly && `. In the middle: ${hourly}`}. The game uses about {monthly} a month.
      </Line>
    );
  }
  return (
    <Line>
      💵 About <Strong>${grouped(pay.annualMedian)}</Strong> a year (half earn more, half less)
      {!!hourly && `, ${hourly}${pay.hourlyDerived ? ' (the year ÷ 2,080 hours)' : ''}`}; about {monthly} a
      month before taxes.
    </Line>
  );
}
