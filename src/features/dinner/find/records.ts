export type FindKind = 'recipe' | 'video';

export interface FindResult {
  url: string;
  title: string;
  site?: string | null;
  age?: string | null;
}

export interface FindAnswer {
  what: FindKind;
  results: FindResult[];
}
