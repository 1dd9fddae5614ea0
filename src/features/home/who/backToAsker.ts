import { router } from 'expo-router';
import { whoAsked } from '@/kits/who/whosHere';

/** Takes whoever has picked their name back to the screen that asked for it, if one did. */
export function backToAsker(): void {
  const asker = whoAsked();
  if (asker) router.push(asker);
}
