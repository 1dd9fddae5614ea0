import type { LifeSource } from '../records';
import { shortSourceLine, sourceLine } from '../rules/sources';
import { SmallPrint } from './text';

interface Props {
  s?: LifeSource | null;
  built?: string;
  estimate?: string | null;
  short?: boolean;
}

/** Stands under every real number. */
export function Source({ s, built, estimate, short }: Props) {
  const line = short ? shortSourceLine(s, estimate) : `${estimate ?? ''} ${sourceLine(s, built)}`.trim();
  return line ? <SmallPrint>{line}</SmallPrint> : null;
}
