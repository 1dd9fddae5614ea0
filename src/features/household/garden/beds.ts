import { groupBy } from '@/foundation/groupBy';
import type { GardenPlant } from './records';

/** The plantings of each bed, the beds in the order in which they first occur. */
export function byBed<Plant extends Pick<GardenPlant, 'bed'>>(
  plants: Plant[],
): [bed: string, plants: Plant[]][] {
  return [...groupBy(plants, (plant) => plant.bed || 'No bed')];
}

export const bedsIn = (text: string) =>
  text
    .split(',')
    .map((bed) => bed.trim())
    .filter(Boolean);
