import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { getRequestListener } from '@hono/node-server';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';

const LOOPBACK = '127.0.0.1';

/** A browser quietly repeats a request whose connection just closes, but never one answered with nonsense. */
const BROKEN_ANSWER = 'HTTP/1.1 200 OK\r\nContent-Length: 1\r\nContent-Length: 2\r\n\r\n';

/** For `npm run dev`, where the page comes from another port. */
const CORS = {
  'access-control-allow-origin': '*',
  'access-control-allow-methods': '*',
  'access-control-allow-headers': 'authorization, *',
  'access-control-expose-headers': '*',
};

export interface Listening {
  url: string;
  close(): Promise<void>;
}

/** Serves on loopback. Where `serve` rejects, the caller sees a failed connection. */
export async function listenOn(
  port: number,
  serve: (request: Request) => Promise<Response>,
): Promise<Listening> {
  const listener = getRequestListener(
    async (incoming, { outgoing }) => {
      for (const [name, value] of Object.entries(CORS)) outgoing.setHeader(name, value);
      const { url, method, headers, signal } = incoming;
      if (method === 'OPTIONS') return new Response(null, { status: 204 });
      try {
        const body = method === 'GET' || method === 'HEAD' ? null : await incoming.arrayBuffer();
        return await serve(new Request(url, { method, headers, signal, body }));
      } catch {
        outgoing.socket?.end(BROKEN_ANSWER);
        return RESPONSE_ALREADY_SENT;
      }
    },
    { overrideGlobalObjects: false },
  );
  const server = createServer((incoming, outgoing) => void listener(incoming, outgoing));
  await once(server.listen(port, LOOPBACK), 'listening');

  return {
    url: `http://${LOOPBACK}:${(server.address() as AddressInfo).port}`,
    async close() {
      const closed = once(server.close(), 'close');
      server.closeAllConnections();
      await closed;
    },
  };
}
