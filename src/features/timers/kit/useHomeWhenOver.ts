import { useFocused } from '@/foundation/ui/hooks/useFocused';
import { useTimeout } from '@/foundation/ui/hooks/useTimeout';
import { goHome } from '@/foundation/ui/navigation';

const HOME_AFTER_MS = 120_000;

/** Takes a family board home once it has nothing to show. The kitchen screen's own return home leaves these boards up. */
export function useHomeWhenOver(over: boolean): void {
  useTimeout(goHome, HOME_AFTER_MS, { on: useFocused() && over });
}
