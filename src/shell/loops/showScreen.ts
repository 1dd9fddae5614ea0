import { router } from 'expo-router';

/**
 * Brings a screen to the top. It is moved there from any earlier place in the stack, so that the stack can't grow on
 * a device that runs for months.
 */
export function showScreen(route: string): void {
  router.navigate(route, { dangerouslySingular: true });
}
