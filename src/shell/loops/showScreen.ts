import { router } from 'expo-router';

/**
 * Brings a screen to the top without anybody touching anything. It leaves its earlier place, so the stack of
 * a screen that runs for months cannot grow.
 */
export function showScreen(route: string): void {
  router.navigate(route, { dangerouslySingular: true });
}
