import { dotted } from './words';

/** A person of a connected family. */
export interface ConnectedPerson {
  name: string;
  /** What this family calls them. */
  nick?: string | null;
  family?: string | null;
}

/** "Grandma (Ruth)", or "Ruth (The Okafors)" without a nick. */
export function whoLabel({ name, nick, family }: ConnectedPerson): string {
  if (nick) return `${nick} (${name})`;
  return family ? `${name} (${family})` : name;
}

export function whoMain({ name, nick }: ConnectedPerson): string {
  return nick || name;
}

/** The whole label where it fits, else only its main part. */
export function whoShort(person: ConnectedPerson, longest = 30): string {
  const label = whoLabel(person);
  return label.length <= longest ? label : whoMain(person);
}

/** What `whoMain` leaves out. */
export function whoSub({ name, nick, family }: ConnectedPerson): string {
  return dotted(nick && name, family);
}
