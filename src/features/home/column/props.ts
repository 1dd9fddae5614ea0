import type { ReactNode } from 'react';
import type { ChipLists } from '../chips/chip';
import type { Units } from '../kit/units';
import type { HomeToday } from '../today/records';

/** What the left column draws, in its wide or its narrow form. */
export interface ColumnProps extends Units {
  time: string;
  date: string;
  chips: ChipLists;
  today: HomeToday | undefined;
  turnRow: ReactNode;
  onClock: () => void;
}
