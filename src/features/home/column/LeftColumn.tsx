import type { MeRecord } from '@/foundation/session/records';
import { useChips } from '../chips/useChips';
import { longDate, shortTime } from '../clock/clockWords';
import { useClock } from '../clock/useClock';
import type { HomeData } from '../today/useToday';
import { NarrowColumn } from './NarrowColumn';
import type { ColumnProps } from './props';
import { WideColumn } from './WideColumn';

interface Props extends Pick<ColumnProps, 'vw' | 'vh' | 'turnRow' | 'onClock'> {
  me: MeRecord;
  data: HomeData;
  tz: string;
  wide: boolean;
}

/** Clock, reminders and weather. The minute ticks here, so that it redraws no tile. */
export function LeftColumn({ me, data, tz, wide, ...column }: Props) {
  const now = useClock();
  const chips = useChips(me, data, now);
  const Column = wide ? WideColumn : NarrowColumn;
  return (
    <Column {...column} time={shortTime(tz, now)} date={longDate(tz, now)} chips={chips} today={data.today} />
  );
}
