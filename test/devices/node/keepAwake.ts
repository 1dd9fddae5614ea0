import type { KeepAwake } from '@/native/keepAwake.types';

export const keepAwake: KeepAwake = () => () => {};
