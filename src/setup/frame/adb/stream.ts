import { concat } from './bytes';
import { AdbError, closedByDevice, closedHere, unawaited, within } from './errors';
import { Inbox } from './inbox';
import { keyBytes } from './keyFormat';
import { A_CLSE, A_OKAY, A_OPEN, A_WRTE, NO_DATA, type AdbMessage } from './message';

const STEP_LIMIT_MS = 30_000;
const READ_ALL_LIMIT_MS = 60_000;

/** What a stream needs of its client. */
export interface StreamOwner {
  readonly maxData: number;
  send(cmd: number, arg0: number, arg1: number, data?: Uint8Array): Promise<void>;
  forget(local: number): void;
}

interface Waiter {
  resolve(): void;
  reject(error: AdbError): void;
}

/** One service on the device. At most one read and one write may wait at a time. */
export class AdbStream {
  /** The device's id for this stream; 0 until it has accepted it. */
  remote = 0;
  closed = false;
  private readonly chunks = new Inbox<Uint8Array>();
  private opened: Waiter | null = null;
  private ack: Waiter | null = null;

  constructor(
    private readonly client: StreamOwner,
    readonly local: number,
  ) {}

  open(service: string, limitMs: number): Promise<void> {
    const accepted = new Promise<void>((resolve, reject) => (this.opened = { resolve, reject }));
    return within(this.ask(A_OPEN, keyBytes(service), accepted), limitMs, `Opening ${service.split(':')[0]}`);
  }

  /** Each slice waits for the device's OKAY, which is all the flow control there is. */
  async write(bytes: Uint8Array, limitMs = STEP_LIMIT_MS): Promise<void> {
    const { maxData } = this.client;
    for (let at = 0; at < bytes.length; at += maxData) {
      if (this.closed) throw closedByDevice();
      const taken = new Promise<void>((resolve, reject) => (this.ack = { resolve, reject }));
      await within(this.ask(A_WRTE, bytes.subarray(at, at + maxData), taken), limitMs, 'Sending');
    }
  }

  /** Whether the device has sent something that nobody has read yet. */
  get hasNews(): boolean {
    return this.chunks.holdsSome;
  }

  /** One chunk, or null at the end. A lost connection is no end: it throws. */
  read(limitMs = STEP_LIMIT_MS): Promise<Uint8Array | null> {
    return this.chunks.take(limitMs, 'Reading');
  }

  async readExactly(count: number, limitMs = STEP_LIMIT_MS): Promise<Uint8Array> {
    let bytes = NO_DATA;
    while (bytes.length < count) {
      const chunk = await this.read(limitMs);
      if (!chunk) throw closedByDevice();
      bytes = concat(bytes, chunk);
    }
    if (bytes.length > count) this.chunks.putBack(bytes.subarray(count));
    return bytes.subarray(0, count);
  }

  /** The limit holds for each wait, not for the whole. */
  async readAll(limitMs = READ_ALL_LIMIT_MS): Promise<Uint8Array> {
    const chunks: Uint8Array[] = [];
    for (let chunk = await this.read(limitMs); chunk; chunk = await this.read(limitMs)) chunks.push(chunk);
    return concat(...chunks);
  }

  close(): void {
    if (this.closed) return;
    this.end(closedHere());
    if (this.remote) unawaited(this.client.send(A_CLSE, this.local, this.remote));
  }

  /** A message from the device for this stream. */
  receive({ cmd, arg0, data }: AdbMessage): void {
    if (cmd === A_OKAY) {
      if (this.opened) this.remote = arg0;
      (this.opened ?? this.ack)?.resolve();
      this.opened = this.ack = null;
    } else if (cmd === A_WRTE) {
      if (data.length) this.chunks.put(data);
      unawaited(this.client.send(A_OKAY, this.local, arg0));
    } else if (cmd === A_CLSE) {
      this.end(closedByDevice());
    }
  }

  /** Ends the stream. With the connection `lost` a reader fails too, so half an answer never passes as whole. */
  end(error: AdbError, { lost = false } = {}): void {
    this.closed = true;
    this.opened?.reject(new AdbError('refused', 'The device refused that service'));
    this.ack?.reject(error);
    this.chunks.end(lost ? error : null);
    this.client.forget(this.local);
  }

  /** The waiter is in place before the message leaves, so an answer that comes at once is not lost. */
  private async ask(cmd: number, data: Uint8Array, answered: Promise<void>): Promise<void> {
    unawaited(answered);
    await this.client.send(cmd, this.local, this.remote, data);
    await answered;
  }
}
