import type { Changed, Recipe } from '../records';
import type { FlowProps } from '../sheetProps';

/** What each part of the recipe detail is given. */
export interface DetailProps extends FlowProps {
  recipe: Recipe;
  grown: boolean;
  /** Sends a recorded change and toasts how it went. Returns whether it went through. */
  change: (send: () => Promise<Changed>, text: string) => Promise<boolean>;
}
