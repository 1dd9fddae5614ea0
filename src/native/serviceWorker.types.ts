export interface WebSubscription {
  endpoint: string;
  /** The standard form, which the server takes as it is. */
  toJSON(): object;
  unsubscribe(): Promise<unknown>;
}

/** Push by way of the site's service worker. Every call can fail. */
export interface WebPush {
  subscription(): Promise<WebSubscription | null>;
  askPermission(): Promise<boolean>;
  /** The subscription that exists, else a new one. `serverKey` is in base64url. */
  subscribe(serverKey: string): Promise<WebSubscription>;
  /** Tells the `url` of each notification that is tapped while the page is open. */
  onTap(listener: (url: unknown) => void): () => void;
}
