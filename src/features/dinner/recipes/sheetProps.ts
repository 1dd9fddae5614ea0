import type { RecipeView } from './records';

/** What the flow hands to each of its sheets. */
export interface FlowProps {
  /** Closes this sheet. Once it has gone this does nothing, so slow work never closes the next one. */
  close: () => void;
  /** Puts another sheet in this one's place, likewise. */
  moveTo: (view: RecipeView) => void;
  /** Tells the screen to reload. */
  onChanged: () => void;
  /** After an Undo: reloads the screen and opens that recipe. */
  showUndone: (recipeId: string) => void;
}
