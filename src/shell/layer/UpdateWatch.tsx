import { usePathname } from 'expo-router';
import { useCooking } from '@/features/dinner/cooking/cookingNow';
import { useMusic } from '@/features/media/radio/music';
import { useNativeUpdates } from '../updates/useNativeUpdates';

/** Draws nothing. Tells the update watch what a reload would interrupt. */
export function UpdateWatch({ shared, ringing }: { shared: boolean; ringing: boolean }) {
  const playing = !!useMusic().now;
  const cooking = !!useCooking(false)?.length;
  useNativeUpdates({ shared, path: usePathname(), busy: ringing || playing || cooking });
  return null;
}
