import { signal } from '@/foundation/signal';

const returned = signal();
const left = signal();

export const onForeground = returned.on;
export const comeToFront = returned.emit;
export const onBackground = left.on;
export const goToBack = left.emit;
