import { scaledSize } from '@/foundation/ui/theme';

export type Tone = 'cal' | 'green' | 'warm' | 'red' | 'blue' | 'party';

/** A one-line reminder. */
export interface HomeChip {
  /** Unique on the screen. */
  key: string;
  text: string;
  tone: Tone;
  /** The route that a tap opens. */
  go?: string;
}

export interface ChipLook {
  size: number;
  pad: [vertical: number, horizontal: number];
}

/** A chip as it is drawn. A line chip has a line to itself; the others wrap side by side. */
export interface FitItem extends ChipLook {
  chip: HomeChip;
  line: boolean;
}

export interface ChipLists {
  /** The line chips. */
  cal: HomeChip[];
  small: HomeChip[];
}

export function fitItems({ cal, small }: ChipLists, lineLook: ChipLook, smallLook: ChipLook): FitItem[] {
  const drawn = ({ size, pad }: ChipLook) => ({ size: scaledSize(size), pad });
  return [
    ...cal.map((chip) => ({ chip, line: true, ...drawn(lineLook) })),
    ...small.map((chip) => ({ chip, line: false, ...drawn(smallLook) })),
  ];
}
