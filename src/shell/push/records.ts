/** The answer of GET /v1/push/key. */
export interface PushKey {
  /** The server can send to the app. */
  native?: boolean;
  /** Its web push key, in base64url. */
  publicKey?: string | null;
}

export interface NativeRegistration {
  token: string;
  platform: 'android';
  deviceName: string;
}

/** A running timer, whose end the server announces even when the app is closed. */
export interface TimerPush {
  key: string;
  title: string;
  endsAt: string;
}
