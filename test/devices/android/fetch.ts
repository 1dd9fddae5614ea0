import { SharedObject } from 'expo-modules-core';
import type { Sent } from '../../android/outside';

type Request = ReturnType<typeof outside.request>;

/** The server holds this one open until it has a command. */
const LONG_POLL = /\/v1\/devices\/commands/;

export const traffic = { started: 0, underWay: 0 };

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
    const awaited = LONG_POLL.test(url) ? 0 : 1;
    traffic.started += awaited;
    traffic.underWay += awaited;
    try {
      this.request = outside.request(url, { method, headers, body });
      this.response.answer = await this.request.answer;
    } finally {
      traffic.underWay -= awaited;
    }
  }

  cancel() {
    this.request?.cancel();
  }
}

export const ExpoFetchModule = { NativeRequest, NativeResponse };
