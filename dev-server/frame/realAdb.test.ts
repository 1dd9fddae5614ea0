import { execFile, spawn, spawnSync, type ChildProcess } from 'node:child_process';
import { createPublicKey, randomBytes } from 'node:crypto';
import { once } from 'node:events';
import { mkdtemp, readFile, rm, writeFile } from 'node:fs/promises';
import { connect } from 'node:net';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { promisify } from 'node:util';
import { afterAll, beforeAll, describe, expect, onTestFinished, test, vi } from 'vitest';
import { adbPublicKey, parseAdbPublicKey } from '@/setup/frame/adb/keyFormat';
import { pretendFrame, type FrameOptions } from './pretendFrame';

// Our client and the pretend frame share their message code, so both are held against Android's own tool.
describe.skipIf(spawnSync('adb', ['version']).error)('against the adb program', () => {
  let folder: string;
  let env: NodeJS.ProcessEnv;
  let server: ChildProcess;

  const adb = async (...args: string[]) => (await promisify(execFile)('adb', args, { env })).stdout;

  async function connected(options: FrameOptions) {
    const frame = await pretendFrame(options);
    const serial = `127.0.0.1:${frame.port}`;
    onTestFinished(async () => {
      await adb('disconnect', serial);
      frame.close();
    });
    await adb('connect', serial);
    await adb('-s', serial, 'wait-for-device');
    return { frame, serial };
  }

  beforeAll(async () => {
    folder = await mkdtemp(path.join(tmpdir(), 'hobri-adb-'));
    const placeholder = await pretendFrame();
    const { port } = placeholder;
    placeholder.close();
    // A server, a key and a home of its own; and no looking for emulators or for devices on the network.
    env = {
      NODE_ENV: 'test',
      PATH: process.env.PATH,
      HOME: folder,
      TMPDIR: folder,
      ANDROID_ADB_SERVER_PORT: `${port}`,
      ADB_LOCAL_TRANSPORT_MAX_PORT: '0',
      ADB_MDNS: '0',
    };
    server = spawn('adb', ['nodaemon', 'server'], { env, stdio: 'ignore' });
    await vi.waitFor(() => once(connect(port, '127.0.0.1').end(), 'connect'), { timeout: 20_000 });
  }, 30_000);

  afterAll(async () => {
    if (server.kill('SIGKILL')) await once(server, 'exit');
    await rm(folder, { recursive: true });
  });

  test('adbPublicKey writes what adb keygen writes for the same key', async () => {
    const file = path.join(folder, 'key');
    await adb('keygen', file);
    const { n = '' } = createPublicKey(await readFile(file)).export({ format: 'jwk' });
    const modulus = BigInt(`0x${Buffer.from(n, 'base64url').toString('hex')}`);
    const theirs = await readFile(`${file}.pub`, 'utf8');

    expect(adbPublicKey(modulus, 65537, 'x')).toBe(`${theirs.split(' ')[0]} x`);
    expect(parseAdbPublicKey(theirs)).toEqual({ n: modulus, e: 65537 });
  });

  test('it reads the model, runs commands and pushes a file', async () => {
    const { frame, serial } = await connected({ model: 'Pretend' });
    expect(await adb('devices', '-l')).toContain('model:Pretend');
    expect(await adb('-s', serial, 'shell', 'nope ; echo "code $?"')).toBe(
      'sh: nope: not found\r\ncode 127\r\n',
    );

    const bytes = randomBytes(3_000_001);
    const file = path.join(folder, 'package');
    await writeFile(file, bytes);
    await adb('-s', serial, 'push', file, '/data/local/tmp/package');
    expect(frame.files.get('/data/local/tmp/package')?.bytes.equals(bytes)).toBe(true);
    await expect(adb('-s', serial, 'push', file, '/system/package')).rejects.toMatchObject({
      stdout: expect.stringContaining('Read-only file system'),
    });
  });

  test('its key is asked about once; after that its signature is enough', async () => {
    const askUser = vi.fn(() => true);
    const { frame } = await connected({ askUser });
    await connected({ askUser, allowedKeys: frame.allowedKeys });
    expect(askUser).toHaveBeenCalledOnce();
  });
});
