import { useFocusEffect } from 'expo-router';
import { goHome } from '@/foundation/ui/navigation';

/** A redirect would leave one more home screen on the stack each time. */
export default function NotFound() {
  useFocusEffect(goHome);
  return null;
}
