/** An internet radio station of the household. */
export interface Station {
  id: string;
  name: string;
  url: string;
  /** May be empty. */
  emoji: string;
  category: string;
}
