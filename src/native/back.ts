import { BackHandler } from 'react-native';
import type { OnBack, WarnBeforeClosing } from './back.types';

export const onBack: OnBack = (listener) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => listener('button'));
  return () => subscription.remove();
};

/** An app cannot object to being closed. */
export const warnBeforeClosing: WarnBeforeClosing = () => () => {};
