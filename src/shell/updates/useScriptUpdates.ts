import { useEffect } from 'react';
import { useStable } from '@/foundation/ui/hooks/useStable';
import { scriptUpdates } from '@/native/scriptUpdates';
import { activity } from './activity';
import type { ScreenUse } from './policy';
import { watchScripts } from './scriptWatch';

/** Keeps the app's scripts current. A browser needs no such watch: its service worker sees to that. */
export function useNativeUpdates(use: ScreenUse): void {
  const screen = useStable(() => use);
  useEffect(() => (scriptUpdates ? watchScripts(scriptUpdates, activity, screen) : undefined), [screen]);
}
