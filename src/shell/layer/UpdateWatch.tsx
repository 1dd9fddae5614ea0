import { usePathname } from 'expo-router';
import { useScriptUpdates } from '../updates/useScriptUpdates';

/** Draws nothing. Reloads the app into its updates. */
export function UpdateWatch({ shared }: { shared: boolean }) {
  useScriptUpdates({ shared, path: usePathname() });
  return null;
}
