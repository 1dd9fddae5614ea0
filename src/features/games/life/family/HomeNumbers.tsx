import { P } from '@/foundation/ui/text';
import { Source } from '../kit/Source';
import { Strong } from '../kit/text';
import { dollars } from '../rules/money';
import type { LifeHomeNumbers } from './records';

interface Props {
  b: LifeHomeNumbers;
  rent: number | null;
  /** Whether the sources show. */
  detail: boolean;
}

export function HomeNumbers({ b, rent, detail }: Props) {
  const total = b.total ?? b.mortgage + b.tax + b.insurance + (b.upkeep ?? 0);
  return (
    <>
      <P>
        🏠 Price {dollars(b.price)} · {b.downPct}% down {dollars(b.down)}
        {!!b.closing && ` + closing costs ${dollars(b.closing)}`}
      </P>
      <P>
        Each month: mortgage {dollars(b.mortgage)} ({b.ratePct}% for {b.years} years) + property tax{' '}
        {dollars(b.tax)} + insurance {dollars(b.insurance)}
        {!!b.upkeep && ` + repairs ${dollars(b.upkeep)}`} = <Strong>{dollars(total)}</Strong>
        {rent !== null && ` (rent now: ${dollars(rent)})`}
      </P>
      {detail && (
        <>
          <Source s={b.sources.price} estimate={b.priceEstimate} />
          <Source s={b.sources.rate} />
          <Source s={b.sources.tax} estimate={b.taxEstimate && `Property tax: ${b.taxEstimate}`} />
          <Source s={b.sources.insurance} />
          <Source estimate={b.closingEstimate && `Closing costs: ${b.closingEstimate}`} />
        </>
      )}
    </>
  );
}
