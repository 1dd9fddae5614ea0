import { SharedObject } from 'expo-modules-core';
import type { Sent } from '../../android/outside';

type Request = ReturnType<typeof outside.request>;

/** The server holds this one open until it has a command. */
const LONG_POLL = /\/v1\/devices\/commands/;

export const traffic = { started: 0, underWay: 0 };

/** Counts the request until it is answered, so that a test can wait for it. `begun` gets the way to cancel it. */
export async function answerTo(url: string, sent: Sent, begun?: (request: Request) => void) {
  const awaited = LONG_POLL.test(url) ? 0 : 1;
  traffic.started += awaited;
  traffic.underWay += awaited;
  try {
    const request = outside.request(url, sent);
    begun?.(request);
    return await request.answer;
  } finally {
    traffic.underWay -= awaited;
  }
}

class NativeResponse extends SharedObject {
  answer!: Awaited<Request['answer']>;

  get status() {
    return this.answer.status;
  }
  get _rawHeaders() {
    return this.answer.headers;
  }
  async text() {
    return this.answer.body.toString();
  }
  async arrayBuffer() {
    return Uint8Array.from(this.answer.body).buffer;
  }
}

class NativeRequest extends SharedObject {
  private request?: Request;

  constructor(private readonly response: NativeResponse) {
    super();
  }

  async start(url: string, { method, headers }: Sent, body: Sent['body']) {
    const sent = { method, headers, body };
    this.response.answer = await answerTo(url, sent, (request) => (this.request = request));
  }

  cancel() {
    this.request?.cancel();
  }
}

export const ExpoFetchModule = { NativeRequest, NativeResponse };
