import { useFocusEffect } from 'expo-router';
import { goHome } from './navigation';

/** Sends the device on to the home screen. A `Redirect` would put a second one on the stack. */
export function ToHome() {
  useFocusEffect(goHome);
  return null;
}
