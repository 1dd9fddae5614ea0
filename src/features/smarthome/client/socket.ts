export interface Socket {
  send(text: string): void;
  close(): void;
}

export interface SocketHandlers {
  onText(text: string): void;
  /** The socket closed or failed. */
  onEnd(): void;
}

export type SocketMaker = (url: string, handlers: SocketHandlers) => Socket;

/** Null on a platform without WebSocket. */
export function platformSockets(): SocketMaker | null {
  if (typeof WebSocket === 'undefined') return null;
  return (url, { onText, onEnd }) => {
    const socket = new WebSocket(url);
    socket.onmessage = (message) => onText(String(message.data));
    socket.onclose = onEnd;
    socket.onerror = onEnd;
    return {
      send: (text) => socket.send(text),
      close() {
        try {
          socket.close();
        } catch {
          // A socket that fails to close is being given up anyway.
        }
      },
    };
  };
}
