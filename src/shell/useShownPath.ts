import { usePathname } from 'expo-router';
import { useCoverShows } from '@/foundation/ui/edit/DraftCover';

/** The path of the page that people see: none where somebody's draft is covered. */
export function useShownPath(): string {
  const path = usePathname();
  return useCoverShows() ? '' : path;
}
