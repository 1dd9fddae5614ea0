import { inAlphabet } from '@/foundation/inAlphabet';
import { dotted, folded } from '@/foundation/words';
import type { StaffFamilyRow } from '../records';

type Order = (a: StaffFamilyRow, b: StaffFamilyRow) => number;

/** A missing date counts as 0, so that family sorts last. */
const ms = (moment?: string | null) => (moment ? Date.parse(moment) : 0);

const ORDERS = {
  active: (a, b) => ms(b.lastActive) - ms(a.lastActive),
  name: (a, b) => inAlphabet(a.name, b.name),
  new: (a, b) => ms(b.created) - ms(a.created),
  photos: (a, b) => b.photoMB - a.photoMB,
} satisfies Record<string, Order>;

export type SortKey = keyof typeof ORDERS;

export const SORTS: [SortKey, string][] = [
  ['active', 'Last active'],
  ['name', 'Name'],
  ['new', 'Newest'],
  ['photos', 'Photos MB'],
];

export function familiesShown(families: StaffFamilyRow[], search: string, sort: SortKey): StaffFamilyRow[] {
  const sought = folded(search.trim());
  const matches = ({ name, channel, versions }: StaffFamilyRow) =>
    folded(name).includes(sought) ||
    (sought === 'test' && channel === 'test') ||
    versions.some((version) => version.includes(sought));
  return families.filter(matches).sort(ORDERS[sort]);
}

export const sizeLine = ({ people, devices, photoMB }: StaffFamilyRow) =>
  dotted(`${people} people`, `${devices} devices`, `${photoMB} MB photos`);
