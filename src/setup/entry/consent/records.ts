/** The parameters of an OAuth authorization request that are passed on to the server. */
export const REQUEST_PARAMS = [
  'response_type',
  'client_id',
  'redirect_uri',
  'code_challenge',
  'code_challenge_method',
  'state',
  'scope',
  'resource',
] as const;

export type AuthorizeRequest = Partial<Record<(typeof REQUEST_PARAMS)[number], string>>;

/** "full" acts as the grown-up; "house" is a voice that everyone at home can talk to. */
export type AccessKind = 'full' | 'house';

/** What an acceptable request asks for. */
export interface Offer {
  client: string;
  kinds?: AccessKind[];
  /** What full access can read and change. */
  what: string;
  /** What the house voice can do. */
  house?: string;
  /** Where the answer goes. */
  host: string;
}

export interface AuthorizeCheck extends Offer {
  /** The request can't go on; this says why. */
  show?: string;
  /** The request is refused, and the user goes back here. */
  redirectTo?: string;
}

export interface ConsentTicket {
  ticket: string;
  family: string;
  name: string;
}
