export type CallNodePort = (port: string, method: string, args: unknown[]) => Promise<unknown>;

declare global {
  /** Exposed by a journey that plays some ports in Node. */
  var callNodePort: CallNodePort | undefined;
}

/** A port whose calls are carried out by the journey, or null when the journey plays none. */
export function bridged<Port extends object>(port: string): Port | null {
  const call = globalThis.callNodePort;
  if (!call) return null;
  return new Proxy({} as Port, {
    get:
      (_, method) =>
      (...args: unknown[]) =>
        call(port, String(method), args),
  });
}
