/** The areas in which a new family gets examples, and the words for those in a sentence. */
export const STARTER_WORDS = {
  chores: 'starter chores',
  rewards: 'starter rewards',
  house: 'starter home care jobs',
  lists: 'starter lists',
  recipes: 'starter recipes',
  countdowns: 'holiday countdowns',
  storage: 'starter places',
} as const;

export type StarterArea = keyof typeof STARTER_WORDS;

export const STARTER_AREAS = Object.keys(STARTER_WORDS) as StarterArea[];

/** The answer of GET /v1/starter: how many starter items each area still has. */
export interface StarterCounts {
  counts?: Partial<Record<StarterArea, number | null>>;
}
