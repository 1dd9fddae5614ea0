import type { OnFingers } from './fingers.types';
import { fingerListeners } from './touches';

export const onFingers: OnFingers = (listener) => {
  fingerListeners.add(listener);
  return () => void fingerListeners.delete(listener);
};
