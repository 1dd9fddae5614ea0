/** An internet radio station of the household. */
export interface Station {
  id: string;
  name: string;
  url: string;
  /** May be empty. */
  emoji: string;
  category: string;
}

/** With an `id`, it changes that station. */
export type StationForm = Omit<Station, 'id'> & { id?: string };

/** Every call returns the household's whole list. */
export interface StationList {
  stations: Station[];
}
