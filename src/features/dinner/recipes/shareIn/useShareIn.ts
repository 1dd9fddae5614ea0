import { useEffect } from 'react';
import { router } from 'expo-router';
import { onHouseholdLeft } from '@/foundation/session/session';
import { ShareIntent } from '@/native/shareIntent';

const MOST_CHARACTERS = 10_000;
/** A share may have just launched the app, so wait for the app's own first navigation. */
const OPEN_AFTER_MS = 300;

let held: { text: string; opened: boolean } | null = null;

onHouseholdLeft(() => void (held = null));

/** Gives the last shared text, once. */
export function takeShared(): string | null {
  const text = held?.text ?? null;
  held = null;
  return text;
}

function receive(text: string | null | undefined, signedIn: boolean) {
  if (text) held = { text: text.slice(0, MOST_CHARACTERS), opened: false };
  if (!signedIn || !held || held.opened) return;
  held.opened = true;
  setTimeout(() => router.push('/dinner/recipes/share'), OPEN_AFTER_MS);
}

/** Opens what other apps share with this one. A share that comes before the session waits for it. */
export function useShareIn(signedIn: boolean): void {
  useEffect(() => {
    if (!ShareIntent) return;
    receive(ShareIntent.take(), signedIn);
    const subscription = ShareIntent.addListener('onShare', ({ text }) => {
      // The module also stores the share. Clear it so that it isn't handled twice.
      ShareIntent?.take();
      receive(text, signedIn);
    });
    return () => subscription.remove();
  }, [signedIn]);
}
