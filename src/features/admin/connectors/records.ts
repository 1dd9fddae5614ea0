import type { Page } from '../kit/usePages';

type Moment = string | number;

export interface ConnectorApp {
  id: string;
  name: string;
  /** Where the app returns to after Allow. */
  host?: string | null;
  /** "house" is the house voice; any other kind has full access. */
  kind: string;
  /** The viewer connected this app. */
  mine: boolean;
  person: string;
  created_at: Moment;
  last_used?: Moment | null;
}

export interface ConnectedApps {
  apps: ConnectorApp[];
  mcpUrl: string;
}

/** One set of Home Assistant's sign-in details. Its `id` is the OAuth client ID. */
export interface HouseClient {
  id: string;
  name: string;
  created_at: Moment;
  last_used?: Moment | null;
}

/** The server gives the secret only once, and the app keeps it nowhere. */
export interface MadeClient {
  clientId: string;
  clientSecret: string;
}

/** A change made by a connected app or by Ask Hobri. */
export interface ConnectorChange {
  id: string;
  summary: string;
  at: Moment;
  /** "assistant" for Ask Hobri. */
  via?: string | null;
  who?: string | null;
  app: string;
  /** Made through the house voice. */
  house?: boolean;
  state: 'done' | 'undone';
  undone_by?: string | null;
  /** The server offers Undo, or Redo. */
  can_undo: boolean;
}

export interface ChangesAnswer extends Pick<Page<ConnectorChange>, 'next'> {
  changes: ConnectorChange[];
}

/** The screen's three lists, as far as they could be read. */
export interface Connectors extends Partial<ConnectedApps> {
  clients?: HouseClient[];
  changes?: Page<ConnectorChange>;
  /** Why the loading stopped early. */
  failure?: string;
}
