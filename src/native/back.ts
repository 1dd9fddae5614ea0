import { BackHandler } from 'react-native';
import type { KeepAddress, OnBack, WarnBeforeClosing, WatchHistory } from './back.types';

export const onBack: OnBack = (listener) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => listener('button'));
  return () => subscription.remove();
};

/** An app cannot object to being closed. */
export const warnBeforeClosing: WarnBeforeClosing = () => () => {};

/** An app has no history but the router's. */
export const keepAddress: KeepAddress = () => () => {};
export const watchHistory: WatchHistory = () => {};
