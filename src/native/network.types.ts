/** The way to the family server. */
export interface Network {
  /** The server's base address: absolute, with no slash at its end. */
  address(): string;
  fetch(url: string, init: RequestInit): Promise<Response>;
}
