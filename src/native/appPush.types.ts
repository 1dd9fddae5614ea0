export interface PushChannel {
  id: string;
  name: string;
  vibrationPattern: number[];
  lightColor: string;
}

export interface PushTap {
  /** The notification's identifier. */
  id: string;
  date: number;
  /** The notification itself was tapped, not one of its buttons. */
  isDefault: boolean;
  url: unknown;
}

/** The phone's push notifications. Every call can fail. */
export interface AppPush {
  deviceName(): string | undefined;
  /** Makes a channel of high importance. Making it again only updates it. */
  makeChannel(channel: PushChannel): Promise<void>;
  /** From now on, a notification that arrives while the app is in front shows and sounds too. */
  showInFront(): void;
  permission(): Promise<{ granted: boolean; canAskAgain: boolean }>;
  askPermission(): Promise<{ granted: boolean }>;
  token(): Promise<string>;
  /** Ends the phone's registration, so that nothing reaches it under its token. The next `token` is a new one. */
  dropToken(): Promise<void>;
  /** The tap that opened the app, until it is cleared. */
  lastTap(): Promise<PushTap | null>;
  clearLastTap(): Promise<void>;
  onTap(listener: (tap: PushTap) => void): () => void;
  onToken(listener: (token: string) => void): () => void;
}
