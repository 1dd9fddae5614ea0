import { KITCHEN_PLAYER, type TurnGameFamily, type TurnGameList } from './records';

type Family = Omit<TurnGameList, 'games' | 'catalog' | 'settings'>;

interface Offer {
  label: string;
  value: string;
}

const KITCHEN: Offer = { label: '🏠 Kitchen', value: KITCHEN_PLAYER };

export function familiesOffered({ families, role }: Family): TurnGameFamily[] {
  return families.filter(({ games, kids }) => games && (kids || role !== 'kid'));
}

export function whyNoFamily({ families, role }: Family): string {
  if (families.length === 0)
    return 'No connected families yet. A grown-up connects families in Admin → 👪 Connected families.';
  return role === 'kid'
    ? 'Ask a grown-up: kids can’t play your connected families right now.'
    : 'Games are switched off with your connected families.';
}

export const firstPlayer = ({ role, me }: Family) =>
  role === 'device' ? KITCHEN_PLAYER : (me ?? KITCHEN_PLAYER);

/** Who may play for us. A kid can only choose themselves. */
export function playersOffered({ people, role, me }: Family, kidsMayPlay = true): Offer[] {
  const offerOf = ({ id, name }: Family['people'][number]) => ({
    label: id === me ? `${name} (me)` : name,
    value: id,
  });
  if (role === 'kid') return people.filter(({ id }) => id === me).map(offerOf);
  return [...people.filter((person) => kidsMayPlay || person.role === 'grownup').map(offerOf), KITCHEN];
}

export function opponentsOffered({ people }: Family, player: string): Offer[] {
  const everybody = [...people.map(({ id, name }) => ({ label: name, value: id })), KITCHEN];
  return everybody.filter(({ value }) => value !== player);
}

/** The choice, if it is still offered. Changing an earlier field may have removed it. */
export const stillOffered = (offers: Offer[], choice: string | undefined) =>
  offers.find(({ value }) => value === choice)?.value;
