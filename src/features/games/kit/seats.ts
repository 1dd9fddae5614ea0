import { HUE } from '@/foundation/ui/colors';

/** Red for seat 0, who moves first and is the person against the computer, and blue for seat 1. */
export const PC = [HUE.tomato, HUE.sky] as const;

export const seatColor = (seat: number) => (seat === 0 ? PC[0] : PC[1]);

export function seatName(names: readonly string[], seat: number, cpu?: boolean): string {
  if (cpu) return seat === 0 ? 'You' : 'Computer';
  return names[seat] ?? (seat === 0 ? 'Red' : 'Blue');
}
