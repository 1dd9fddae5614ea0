import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { concat, u32le } from './bytes';
import { AdbClient } from './client';
import type { ConnectOptions } from './handshake';
import { Inbox } from './inbox';
import {
  A_AUTH,
  A_CLSE,
  A_CNXN,
  A_OKAY,
  A_OPEN,
  A_WRTE,
  encode,
  MAX_PAYLOAD,
  MessageReader,
  parseBanner,
  VERSION,
  type AdbMessage,
} from './message';
import { base64Transport } from './transport';

const REMOTE = 77;
const settle = () => vi.advanceTimersByTimeAsync(0);
const failureOf = (work: Promise<unknown>) =>
  work.then(
    () => null,
    (error: unknown) => error,
  );
const signer = { publicKey: async () => 'KEY', sign: async (token: Uint8Array) => token.slice().reverse() };

/** A device that says only what the test makes it say, a few bytes at a time. */
function scripted(options?: ConnectOptions) {
  const toClient = new Inbox<Uint8Array>();
  const reader = new MessageReader();
  const heard: AdbMessage[] = [];
  const transport = {
    write: vi.fn(async (bytes: Uint8Array) => {
      reader.push(bytes);
      const message = reader.next();
      if (message) heard.push(message);
    }),
    read: () => toClient.take(2 ** 30, 'Test'),
    close: vi.fn(async () => toClient.end()),
  };
  const connecting = AdbClient.connect(transport, options);
  const raw = async (bytes: Uint8Array) => {
    await settle();
    for (let at = 0; at < bytes.length; at += 7) toClient.put(bytes.subarray(at, at + 7));
    await settle();
  };
  return {
    connecting,
    failure: failureOf(connecting),
    transport,
    raw,
    hangUp: () => toClient.end(),
    say: (cmd: number, arg0: number, arg1: number, text = '') =>
      raw(encode({ cmd, arg0, arg1, data: Buffer.from(text) })),
    heard: () => heard.splice(0).map((m) => [m.cmd, m.arg0, m.arg1, Buffer.from(m.data).toString('latin1')]),
  };
}

async function connected(maxData = 4096) {
  const device = scripted();
  await device.say(A_CNXN, VERSION, maxData, 'device::ro.product.model=X1\0\0');
  device.heard();
  return { device, client: await device.connecting };
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

describe('the handshake', () => {
  test('greets with the bytes that a device expects', async () => {
    const { transport } = scripted();
    await settle();
    expect(Buffer.from(transport.write.mock.calls[0]?.[0] ?? []).toString('hex')).toBe(
      '434e584e 00000001 00000400 07000000 32020000 bcb1a7b1 686f73743a3a00'.replaceAll(' ', ''),
    );
  });

  test('signs the first token, offers the key at the second and gives up at the third', async () => {
    const onAllowNeeded = vi.fn();
    const device = scripted({ signer, onAllowNeeded });
    for (let i = 0; i < 3; i++) await device.say(A_AUTH, 1, 0, 'abcdefghijklmnopqrstEXTRA');
    expect(device.heard().slice(1)).toEqual([
      [A_AUTH, 2, 0, 'tsrqponmlkjihgfedcba'],
      [A_AUTH, 3, 0, 'KEY\0'],
    ]);
    expect(await device.failure).toMatchObject({
      code: 'auth',
      message: 'The device wants a key it doesn’t know',
    });
    expect(onAllowNeeded).toHaveBeenCalledOnce();
    expect(device.transport.close).toHaveBeenCalled();
  });

  test.each([
    ['nothing', [], 8000],
    ['an AUTH of another type', [9], 8000],
    ['the offer of the key', [1, 1], 60_000],
  ])('after %s it waits its limit afresh', async (_, types, limit) => {
    const device = scripted({ signer });
    for (const type of types) {
      await vi.advanceTimersByTimeAsync(5000);
      await device.say(A_AUTH, type, 0, 'token');
    }
    await vi.advanceTimersByTimeAsync(limit - 1);
    expect(device.transport.close).not.toHaveBeenCalled();
    await vi.advanceTimersByTimeAsync(1);
    expect(await device.failure).toMatchObject({ code: 'timeout', message: 'Connecting: no answer in time' });
  });

  test.each([
    [0, 4096],
    [512, 1024],
    [MAX_PAYLOAD * 4, MAX_PAYLOAD],
  ])('a device limit of %i gives %i', async (limit, maxData) => {
    expect((await connected(limit)).client).toMatchObject({ maxData, model: 'X1' });
  });

  test.each([
    ['device::a=b:c=d;;e=', { a: 'b:c=d', e: '' }],
    ['device', {}],
  ])('reads the banner %s', (banner, props) => expect(parseBanner(banner).props).toEqual(props));

  test.each([
    ['Not an ADB message', Buffer.from('HTTP/1.1 400 Bad Request\r\n')],
    ['An ADB message is too long', concat(...[A_CNXN, 0, 0, MAX_PAYLOAD + 1, 0, ~A_CNXN].map(u32le))],
    ['An ADB message is damaged', concat(...[A_CNXN, 0, 0, 4, 5, ~A_CNXN, 6].map(u32le))],
  ])('ends with "%s"', async (message, bytes) => {
    const device = scripted();
    await device.raw(bytes);
    expect(await device.failure).toMatchObject({ code: 'protocol', message });
  });
});

describe('a shell command', () => {
  async function running(output: string) {
    const { device, client } = await connected();
    const result = client.shell('ls');
    const failure = failureOf(result);
    await device.say(A_OKAY, REMOTE, 1);
    await device.say(A_WRTE, REMOTE, 1, output);
    return { device, client, result, failure };
  }

  test.each([
    ['é\r\n__ORVO_RC=1\r\n__ORVO_RC=12\r\n', { out: 'é\n__ORVO_RC=1\n', code: 12 }],
    ['no marker\r\n', { out: 'no marker\r\n', code: -1 }],
    ['__ORVO_RC=$?', { out: '', code: -1 }],
  ])('reads %j', async (output, expected) => {
    const { device, result } = await running(output);
    await device.say(A_CLSE, REMOTE, 1);
    expect(await result).toEqual(expected);
    expect(device.heard()).toEqual([
      [A_OPEN, 1, 0, 'shell:ls ; echo "__ORVO_RC=$?"\0'],
      [A_OKAY, 1, REMOTE, ''],
    ]);
  });

  test('fails when the connection is lost, and so does every later one', async () => {
    const { device, client, failure } = await running('Succ');
    device.hangUp();
    expect(await failure).toMatchObject({ code: 'closed', message: 'The device closed the connection' });
    expect(await failureOf(client.shell('ls'))).toBe(await failure);
  });

  test('times out in silence and leaves the client alive', async () => {
    const { client, failure } = await running('…');
    await vi.advanceTimersByTimeAsync(120_000);
    expect(await failure).toMatchObject({ code: 'timeout', message: 'Reading: no answer in time' });
    expect(client.dead).toBeNull();
  });
});

describe('streams', () => {
  test('an open can be refused, go unanswered or break the connection', async () => {
    const { device, client } = await connected();
    const [refused, ignored] = [failureOf(client.open('a:')), failureOf(client.open('shell:b'))];
    await device.say(A_CLSE, 0, 1);
    await vi.advanceTimersByTimeAsync(10_000);
    device.transport.write.mockRejectedValue(new Error('EPIPE'));

    expect(await refused).toMatchObject({ code: 'refused', message: 'The device refused that service' });
    expect(await ignored).toMatchObject({ message: 'Opening shell: no answer in time' });
    expect(await failureOf(client.open('c:'))).toMatchObject({
      code: 'closed',
      message: 'The connection broke (EPIPE)',
    });
  });

  test('each slice waits for its OKAY, and closing twice says so once', async () => {
    const { device, client } = await connected(1024);
    const opening = client.open('sync:');
    await device.say(A_OKAY, REMOTE, 1);
    const stream = await opening;
    device.heard();

    const failure = failureOf(stream.write(Buffer.from('a'.repeat(1024) + 'b')));
    await settle();
    expect(device.heard()).toEqual([[A_WRTE, 1, REMOTE, 'a'.repeat(1024)]]);
    await device.say(A_OKAY, REMOTE, 1);
    stream.close();
    stream.close();
    await settle();
    expect(device.heard()).toEqual([
      [A_WRTE, 1, REMOTE, 'b'],
      [A_CLSE, 1, REMOTE, ''],
    ]);
    expect(await failure).toMatchObject({ code: 'closed', message: 'Closed' });
  });

  test('data for an unknown stream is answered with a close; a close is not', async () => {
    const { device } = await connected();
    await device.say(A_WRTE, 5, 9, 'x');
    await device.say(A_OKAY, 6, 9);
    await device.say(A_CLSE, 7, 9);
    expect(device.heard()).toEqual([
      [A_CLSE, 0, 5, ''],
      [A_CLSE, 0, 6, ''],
    ]);
  });

  test.each([
    [0, 'OKAY\0\0\0\0', 'SEND DONE QUIT', null],
    [0, 'FAIL\x04\0\0\0full', 'SEND DONE', 'The device refused the file: full'],
    [0, 'WHAT\0\0\0\0', 'SEND DONE', 'Unexpected answer to the file copy'],
    [1, '', 'SEND', 'The file ended early'],
  ])('a push of %i bytes answered %j sends %s', async (size, answer, requests, message) => {
    const { device, client } = await connected();
    const failure = failureOf(client.push('/a', 0o644, size, async () => new Uint8Array()));
    await device.say(A_OKAY, REMOTE, 1);
    await device.say(A_WRTE, REMOTE, 1, answer);
    for (const _ of requests.split(' ')) await device.say(A_OKAY, REMOTE, 1);

    const heard = device.heard();
    const written = heard.filter(([cmd]) => cmd === A_WRTE).map(([, , , data]) => String(data).slice(0, 4));
    expect(written.join(' ')).toBe(requests);
    expect(heard.at(-1)).toEqual([A_CLSE, 1, REMOTE, '']);
    expect(await failure).toEqual(message && expect.objectContaining({ message }));
  });
});

test('a frame that refuses a file is heard before the rest of it is sent', async () => {
  const { device, client } = await connected(MAX_PAYLOAD);
  const read = vi.fn(async (_offset: number, length: number) => new Uint8Array(length));
  const failure = failureOf(client.push('/a', 0o644, 10_000_000, read));
  await device.say(A_OKAY, REMOTE, 1);
  await device.say(A_OKAY, REMOTE, 1);
  await device.say(A_WRTE, REMOTE, 1, 'FAIL\x04\0\0\0full');
  await device.say(A_OKAY, REMOTE, 1);
  expect(await failure).toMatchObject({ message: 'The device refused the file: full' });
  expect(read).toHaveBeenCalledOnce();
});

test('the base64 transport asks again after an empty wait, until it is closed', async () => {
  const answers = ['', '', 'AQI='];
  const socket = { write: vi.fn(), read: async () => answers.shift() ?? '', close: vi.fn() };
  const transport = base64Transport(socket);
  expect(await transport.read()).toEqual(Uint8Array.of(1, 2));
  await transport.close();
  await transport.close();
  expect(await transport.read()).toBeNull();
  expect(socket.close).toHaveBeenCalledOnce();
});
