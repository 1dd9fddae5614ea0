import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import type { KeepAwake } from './keepAwake.types';

const letItDim = () => {};

export const keepAwake: KeepAwake = (tag) => {
  activateKeepAwakeAsync(tag).catch(letItDim);
  return () => void deactivateKeepAwake(tag).catch(letItDim);
};
