import { DAY } from './core/clock';
import type { Member } from './core/household';
import type { World } from './core/world';

const PASSWORD = 'pancakes on sunday';

export const MOM = {
  id: 'maya',
  name: 'Maya',
  role: 'grownup',
  color: '#B4436C',
  pin: '2468',
  account: { email: 'maya@example.com', password: PASSWORD },
} satisfies Member;

export const DAD = {
  id: 'daniel',
  name: 'Daniel',
  role: 'grownup',
  color: '#2F6DB5',
  pin: '1357',
  account: { email: 'daniel@example.com', password: PASSWORD },
} satisfies Member;

/** Twelve, with a PIN of digits and a phone of her own. */
export const NORA = { id: 'nora', name: 'Nora', role: 'kid', color: '#7A4FB0', pin: '1122' } satisfies Member;

/** Eight, with a picture PIN: cat, rabbit, fox, bear. */
export const THEO = {
  id: 'theo',
  name: 'Theo',
  role: 'kid',
  color: '#2E7D4F',
  pin: '1234',
  pics: true,
} satisfies Member;

/** Five, with no PIN yet. */
export const IVY = { id: 'ivy', name: 'Ivy', role: 'kid', color: '#B85C14' } satisfies Member;

/** In a household of her own, for sharing between families. */
export const GRANDMA = {
  id: 'ruth',
  name: 'Ruth',
  role: 'grownup',
  shareName: 'Grandma Ruth',
  pin: '8642',
  account: { email: 'ruth@example.com', password: PASSWORD },
} satisfies Member;

/** One of the service's staff, who may help a family that asks. */
export const STAFF = {
  id: 'sam',
  name: 'Sam',
  role: 'grownup',
  staff: true,
  account: { email: 'sam@example.com', password: PASSWORD },
} satisfies Member;

export const FAMILY = { id: 'parkers', name: 'The Parkers', tz: 'America/Chicago' };
export const GRANDPARENTS = { id: 'grandparents', name: 'Grandma and Grandpa', tz: 'America/New_York' };

/** Unlike a code that a grown-up makes, this `pairCode` works any number of times. */
export const KITCHEN = { id: 'kitchen', name: 'Kitchen screen', pairCode: 'KITCHEN1' };
export const NORAS_PHONE = { id: 'noras-phone', name: 'Nora’s phone', pairCode: 'NORAPHON' };

export function seedDemo(world: World) {
  const settle = ({ id, name, tz }: typeof FAMILY, people: Member[]) => {
    const household = world.addHousehold(name, tz, id);
    household.people.push(...structuredClone(people));
    return household;
  };

  const demo = settle(FAMILY, [MOM, DAD, NORA, THEO, IVY]);
  const lastSeen = demo.now();
  const owner = demo.kids.find(({ id }) => id === NORA.id);
  demo.isDemo = true;
  demo.createdAt -= 200 * DAY;
  demo.lastActive = lastSeen;
  demo.devices.push(
    { id: KITCHEN.id, name: KITCHEN.name, kind: 'frame', lastSeen, version: 'android/1.0.0+1' },
    { id: NORAS_PHONE.id, name: NORAS_PHONE.name, kind: 'phone', owner, lastSeen },
    // Just paired, and not switched on since.
    { id: 'noras-computer', name: 'Nora’s computer', kind: 'pc', owner },
  );

  const grandparents = settle(GRANDPARENTS, [GRANDMA, { id: 'walter', name: 'Walter', role: 'grownup' }]);
  grandparents.createdAt -= 90 * DAY;
  grandparents.lastActive = lastSeen - 3 * DAY;
  settle({ id: 'staff', name: 'Sam’s place', tz: FAMILY.tz }, [STAFF]);
  return { demo, grandparents };
}
