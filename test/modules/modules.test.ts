import { mkdir, mkdtemp, readdir, readFile, rm, writeFile } from 'node:fs/promises';
import { createServer, type AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { afterAll, beforeAll, describe, expect, test, vi } from 'vitest';
import type { FrameCalls } from '@/native/orvoDevice.types';
import type { PdfPagesModule } from '@/native/pdfPages.types';
import type { TcpSocket } from '@/native/tcpSocket.types';
import { KOTLIN_CLASSES, startHost } from './host';

interface Android {
  set(property: 'fixedVolume' | 'fullDisk', value: boolean): Promise<void>;
  /** Shares a text as an app does that adds something only it can read. */
  share(text: string): Promise<void>;
  /** Loads other scripts, and returns whether the window was then made anew. */
  reload(afterError: boolean): Promise<boolean>;
}

describe.skipIf(!KOTLIN_CLASSES)('the Android modules', () => {
  let home: string;
  let host: ReturnType<typeof startHost>;

  beforeAll(async () => {
    home = await mkdtemp(path.join(tmpdir(), 'hobri-frame-'));
    host = startHost(home);
  });
  afterAll(async () => {
    host.stop();
    await rm(home, { recursive: true });
  });

  test('the old frame’s photos are listed at once, and their digests follow', async () => {
    const { oldFramePhotos } = host.module<FrameCalls>('OrvoDevice');
    expect(await oldFramePhotos()).toEqual({ status: 'none', files: [] });

    const folder = path.join(home, 'CloudAlbum/cloud');
    await mkdir(path.join(folder, '2019/.thumbs'), { recursive: true });
    const photo = path.join(folder, '2019/Kid’s "day" #1.jpg');
    await writeFile(photo, 'hello');
    await writeFile(path.join(folder, '2019/.thumbs/1.jpg'), 'small');
    const found = { rel: '2019/Kid’s "day" #1.jpg', uri: pathToFileURL(photo).href, size: 5 };
    const md5 = '5d41402abc4b2a76b9719d911017c592';

    expect(await oldFramePhotos()).toMatchObject({ status: 'ok', files: [{ ...found, md5: '' }] });
    await vi.waitFor(async () =>
      expect(await oldFramePhotos()).toMatchObject({ files: [{ ...found, md5 }] }),
    );
  });

  test('a file that is no PDF, or is gone, says so and leaves the others readable', async () => {
    const { count } = host.module<PdfPagesModule>('PdfPages');
    const [pdf, page] = [path.join(home, 'manual.pdf'), path.join(home, 'sign-in.html')];
    await writeFile(pdf, '%PDF');
    await writeFile(page, '<html>');
    for (let times = 0; times < 3; times++) {
      expect(await count(pdf)).toBe(2);
      await expect(count(page)).rejects.toThrow('That file isn’t a PDF this app can read.');
    }
    await rm(pdf);
    await expect(count(pdf)).rejects.toThrow('That file isn’t open any more. Pick it again.');
  });

  test('a PDF’s pages are drawn again after Android emptied the cache, and never in part', async () => {
    const { render } = host.module<PdfPagesModule>('PdfPages');
    const pdf = path.join(home, 'manual.pdf');
    await writeFile(pdf, '%PDF');
    await render(pdf, 0, 400);
    await rm(path.join(home, 'cache'), { recursive: true });
    const image = fileURLToPath(await render(pdf, 1, 400));
    expect(await readFile(image, 'utf8')).toBe('picture');

    const { set } = host.module<Android>('Android');
    await set('fullDisk', true);
    await expect(render(pdf, 0, 400)).rejects.toThrow('There’s no room left on this device.');
    expect(await readdir(path.dirname(image))).toEqual([path.basename(image)]);
    await set('fullDisk', false);
  });

  test('a shared text arrives, whatever else the other app has put beside it', async () => {
    await host.module<Android>('Android').share('Soup 🍲');
    expect(await host.module<{ take(): Promise<string> }>('ShareIntent').take()).toBe('Soup 🍲');
  });

  test('a window that a bad update has left empty is made anew, and no other', async () => {
    const { reload } = host.module<Android>('Android');
    expect(await reload(false)).toBe(false);
    expect(await reload(true)).toBe(true);
  });

  test('a device with a fixed volume says that it wasn’t set', async () => {
    type Answers = { setVolume(stream: 'music', level: number): Promise<boolean> };
    const { setVolume } = host.module<Answers>('OrvoDevice');
    expect(await setVolume('music', 0.3)).toBe(true);
    await host.module<Android>('Android').set('fixedVolume', true);
    expect(await setVolume('music', 0.3)).toBe(false);
  });

  test('a file is read in ranges, up to its end', async () => {
    const { fileSize, readFile } = host.module<TcpSocket>('TcpSocket');
    const file = path.join(home, 'a b%.apk');
    await writeFile(file, '0123456789');
    const { href } = pathToFileURL(file);
    const read = async (offset: number) =>
      Buffer.from(await readFile(href, offset, 65_536), 'base64').toString();
    expect([await fileSize(href), await read(7), await read(99)]).toEqual([10, '789', '']);
  });

  test('a read waits its time and no longer, and ends when the socket is closed meanwhile', async () => {
    const sockets = host.module<TcpSocket>('TcpSocket');
    const server = createServer().listen(0, '127.0.0.1');
    await vi.waitFor(() => expect(server.listening).toBe(true));
    const id = await sockets.connect('127.0.0.1', (server.address() as AddressInfo).port, 400);
    expect(await sockets.read(id, 10, 50)).toBe('');

    const reading = sockets.read(id, 10, 60_000);
    await sockets.close(id);
    expect(await reading).toBeNull();
    server.close();
    await expect(sockets.write(id, 'AAAA')).rejects.toThrow(/^The socket is closed$/);
  });
});
