import type { OutOfReach } from './reach.types';

/** Never collapsed: a view that came and went with its `aria-hidden` would uproot every native view inside. */
export const outOfReach: OutOfReach = (covered) => ({ 'aria-hidden': covered, collapsable: false });
