import type { Brightness } from './brightness.types';

export const brightness: Brightness = { set() {}, giveBack() {} };
