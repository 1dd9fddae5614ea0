import type { OutOfReach } from './reach.types';

/** Never collapsed: adding or removing the native view with `aria-hidden` would re-parent every view inside. */
export const outOfReach: OutOfReach = (covered) => ({ 'aria-hidden': covered, collapsable: false });
