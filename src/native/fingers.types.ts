export interface FingerEvent {
  phase: 'down' | 'move' | 'up';
  /** From the window's top left corner. */
  x: number;
  y: number;
  /** How many fingers are on the screen. */
  count: number;
}

/** Reports every touch in the app, whoever handles it. A mouse with its button down counts as a finger. */
export type OnFingers = (listener: (event: FingerEvent) => void) => () => void;
