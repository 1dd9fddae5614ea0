import { signal } from '@/foundation/signal';

const returned = signal();

export const onForeground = returned.on;
export const comeToFront = returned.emit;
