import { clamp } from '@/foundation/clamp';
import { messageOf } from '@/foundation/server/errors';
import { fromUtf8 } from './bytes';
import { AdbError, closedByDevice, closedHere, unawaited } from './errors';
import { handshake, type ConnectOptions } from './handshake';
import { Inbox } from './inbox';
import {
  A_AUTH,
  A_CLSE,
  A_CNXN,
  A_OKAY,
  A_WRTE,
  encode,
  MAX_PAYLOAD,
  MessageReader,
  NO_DATA,
  parseBanner,
  type AdbMessage,
} from './message';
import { AdbStream } from './stream';
import { sendFile, type Progress, type ReadRange } from './sync';
import type { Transport } from './transport';

const DEFAULT_MAX_DATA = 4096;
const LEAST_MAX_DATA = 1024;
const OPEN_LIMIT_MS = 10_000;
const SHELL_LIMIT_MS = 120_000;

/** The plain shell service tells no exit code, so the command is made to print it after this. */
const EXIT_MARKER = '__ORVO_RC=';

export interface ShellResult {
  out: string;
  /** -1 when the device did not tell. */
  code: number;
}

/** One ADB connection to one device. Once dead it stays dead: connect anew. */
export class AdbClient {
  banner = '';
  props: Record<string, string> = {};
  /** The most bytes that one WRTE may carry. */
  maxData = DEFAULT_MAX_DATA;
  dead: AdbError | null = null;
  private nextLocal = 1;
  private hello: Inbox<AdbMessage> | null = null;
  private readonly reader = new MessageReader();
  private readonly streams = new Map<number, AdbStream>();
  private sending: Promise<void> = Promise.resolve();

  private constructor(private readonly transport: Transport) {}

  static async connect(transport: Transport, options: ConnectOptions = {}): Promise<AdbClient> {
    const client = new AdbClient(transport);
    client.hello = new Inbox();
    void client.pump();
    try {
      const { arg1, data } = await handshake(client, client.hello, options);
      client.banner = fromUtf8(data).replace(/\0+$/, '');
      client.props = parseBanner(client.banner).props;
      client.maxData = clamp(arg1 || DEFAULT_MAX_DATA, LEAST_MAX_DATA, MAX_PAYLOAD);
      return client;
    } catch (error) {
      client.close();
      throw error;
    } finally {
      client.hello = null;
    }
  }

  get model(): string {
    return this.props['ro.product.model'] ?? '';
  }

  async open(service: string, limitMs = OPEN_LIMIT_MS): Promise<AdbStream> {
    if (this.dead) throw this.dead;
    const stream = new AdbStream(this, this.nextLocal++);
    this.streams.set(stream.local, stream);
    await stream.open(service, limitMs);
    return stream;
  }

  async shell(command: string, limitMs = SHELL_LIMIT_MS): Promise<ShellResult> {
    const stream = await this.open(`shell:${command} ; echo "${EXIT_MARKER}$?"`);
    const text = fromUtf8(await stream.readAll(limitMs));
    const marker = text.lastIndexOf(EXIT_MARKER);
    if (marker < 0) return { out: text, code: -1 };
    const code = Number.parseInt(text.slice(marker + EXIT_MARKER.length), 10);
    return { out: text.slice(0, marker).replaceAll('\r\n', '\n'), code: Number.isNaN(code) ? -1 : code };
  }

  async push(path: string, mode: number, size: number, read: ReadRange, onProgress?: Progress) {
    const stream = await this.open('sync:');
    try {
      await sendFile(stream, { path, mode, size, read, onProgress });
    } finally {
      stream.close();
    }
  }

  /** Messages leave in the order of the calls, one transport write at a time. */
  send(cmd: number, arg0: number, arg1: number, data = NO_DATA): Promise<void> {
    if (this.dead) return Promise.reject(this.dead);
    const bytes = encode({ cmd, arg0, arg1, data });
    this.sending = this.sending.then(async () => {
      try {
        await this.transport.write(bytes);
      } catch (error) {
        const why = messageOf(error, '');
        throw this.fail(
          new AdbError('closed', why ? `The connection broke (${why})` : 'The connection broke'),
        );
      }
    });
    return this.sending;
  }

  forget(local: number): void {
    this.streams.delete(local);
  }

  close(): void {
    this.fail(closedHere());
    unawaited(this.transport.close());
  }

  private async pump(): Promise<void> {
    try {
      for (let bytes = await this.transport.read(); bytes; bytes = await this.transport.read()) {
        this.reader.push(bytes);
        for (let message = this.reader.next(); message; message = this.reader.next()) this.dispatch(message);
      }
      this.fail(closedByDevice());
    } catch (error) {
      this.fail(
        error instanceof AdbError ? error : new AdbError('protocol', messageOf(error, 'Connection problem')),
      );
    }
  }

  private dispatch(message: AdbMessage): void {
    const { cmd, arg0, arg1 } = message;
    if (this.hello && (cmd === A_CNXN || cmd === A_AUTH)) return this.hello.put(message);
    const stream = this.streams.get(arg1);
    if (stream) stream.receive(message);
    else if (cmd === A_WRTE || cmd === A_OKAY) unawaited(this.send(A_CLSE, 0, arg0));
  }

  /** The first error is the one that counts, and is given back. */
  private fail(error: AdbError): AdbError {
    if (this.dead) return this.dead;
    this.dead = error;
    this.hello?.end(error);
    for (const stream of this.streams.values()) stream.end(error, { lost: true });
    return error;
  }
}
