import type { RecipeView } from './records';

/** What the flow hands to each of its sheets. */
export interface FlowProps {
  /** Closes this sheet. Once it has gone this does nothing, so slow work never closes the next one. */
  close: () => void;
  /** Replaces this sheet with another. Like `close`, it does nothing once this sheet has gone. */
  moveTo: (view: RecipeView) => void;
  /** Tells the screen to reload. */
  onChanged: () => void;
  /** After an Undo: reloads the screen and opens that recipe. */
  showUndone: (recipeId: string) => void;
}
