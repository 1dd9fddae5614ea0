import type { OutOfReach } from './reach.types';

export const outOfReach: OutOfReach = (covered) => ({ inert: covered });
