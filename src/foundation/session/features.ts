/** The features that have a screen of their own, and its route. */
export const READY = {
  chores: '/chores',
  lists: '/lists',
  notes: '/notes',
  home_care: '/home-care',
  garden: '/garden',
  calendar: '/calendar',
  bank: '/bank',
  beat_the_clock: '/beat',
  routines: '/routines',
  games: '/games',
  dinner: '/dinner',
  photos: '/photos',
  draw: '/draw',
  books: '/books',
  school: '/school',
  music: '/music',
  todo_board: '/board',
  storage: '/storage',
  pdfs: '/pdfs',
  smart_home: '/smart-home',
  cameras: '/cameras',
  assistant: '/assistant',
} as const;

export type FeatureKey = keyof typeof READY;

/** The household's switches. The last three live inside other features' screens. */
export type Features = Partial<Record<FeatureKey | 'screen_time' | 'reading' | 'life', boolean>>;
