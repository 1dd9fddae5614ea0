export type FindKind = 'recipe' | 'video';

export interface FindResult {
  url: string;
  title: string;
  site?: string;
  age?: string;
}

export interface FindAnswer {
  what: FindKind;
  results: FindResult[];
}
