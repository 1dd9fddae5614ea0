import type { GardenPlant } from './records';

/** The plantings of each bed, the beds in the order in which they first occur. */
export function byBed<Plant extends Pick<GardenPlant, 'bed'>>(
  plants: Plant[],
): [bed: string, plants: Plant[]][] {
  const bedOf = (plant: Plant) => plant.bed || 'No bed';
  return [...new Set(plants.map(bedOf))].map((bed) => [bed, plants.filter((plant) => bedOf(plant) === bed)]);
}

export const bedsIn = (text: string) =>
  text
    .split(',')
    .map((bed) => bed.trim())
    .filter(Boolean);
