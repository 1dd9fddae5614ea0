import { usePageWidth } from '@/foundation/ui/hooks/useWidth';

/** The side of a board's cells: as wanted, or less on a phone too narrow for `count` of them and the `gaps`. */
export function useShrunk(wanted: number, count: number, gaps: number): number {
  return Math.min(wanted, Math.floor((usePageWidth() - gaps) / count));
}
