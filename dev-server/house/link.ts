import { LINK_KEYS } from '@/features/smarthome/link/deviceLink';
import { FAMILY } from '../demo';
import type { House } from './house';
import { HOUSE_KEY } from './keys';

export const linkTo = (house: House) => ({ [LINK_KEYS.url]: house.url, [LINK_KEYS.household]: FAMILY.id });

/** What the secure store holds on a device that was given the house's key. */
export const linkByKey = (house: House) => ({ ...linkTo(house), [LINK_KEYS.token]: HOUSE_KEY });
