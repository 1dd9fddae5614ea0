import { execFileSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { describe, expect, onTestFinished, test } from 'vitest';
import {
  hideBars,
  installApk,
  isOwner,
  OLD_PHOTOS,
  oldPhotos,
  setHome,
  setOwner,
  startOrvo,
} from './commands';
import { pairLink } from './pairLink';

const answering = (out: string, code = 0) => ({ dead: null, shell: async () => ({ out, code }) });

test.each([
  [installApk, 'Failure [INSTALL_FAILED_INSUFFICIENT_STORAGE]', 0, 'The frame is out of space.'],
  [installApk, 'Failure [INSTALL_PARSE_FAILED_NO_SIGNATURES]', 1, 'A different copy of Hobri'],
  [installApk, 'Failure [INSTALL_FAILED_OLDER_SDK]', 1, 'This Hobri doesn’t fit this frame.'],
  [installApk, 'Successless', 0, 'The frame didn’t install Hobri.'],
  [setHome, 'UNKNOWN command', 0, 'Hobri couldn’t be made the home screen.'],
  [setHome, '', 1, 'Hobri couldn’t be made the home screen.'],
  [hideBars, '', -1, 'The system bars couldn’t be hidden.'],
  [setOwner, 'There are already some Accounts', 255, 'This frame has an account on it'],
  [setOwner, 'There are Several Users', 255, 'This frame already has another app in charge'],
  [setOwner, 'No', 255, 'Hobri couldn’t be put in charge of the frame.'],
  [(frame: Parameters<typeof startOrvo>[0]) => startOrvo(frame, ''), 'Error type 3', 0, 'Hobri didn’t start'],
])('refusal %# has its own words, with the frame’s as detail', async (step, out, code, message) => {
  await expect(step(answering(out, code))).rejects.toMatchObject({
    message: expect.stringContaining(message),
    detail: out,
  });
});

test.each([
  [`Device Owner:${' '.repeat(399)}ComponentInfo{com.pemrod.orvo/.A}`, true],
  [`Device Owner:${' '.repeat(400)}ComponentInfo{com.pemrod.orvo/.A}`, false],
  ['Device Owner:\n ComponentInfo{com.pemrod.orvo2/.A}', false],
  ['Active admins: ComponentInfo{com.pemrod.orvo/.A}', false],
])('ownership %#', async (out, owned) => expect(await isOwner(answering(out))).toBe(owned));

test.each([
  ['warning\n12\n', 12],
  ['', 0],
  ['grep: not found', 0],
])('a photo count of %j is %i', async (out, count) => expect(await oldPhotos(answering(out))).toBe(count));

test.each([
  ["Kid's room", 'Kid%27s%20room'],
  ['  ', 'Kitchen%20screen'],
  ['!()*~-_.', '%21%28%29%2A%7E-_.'],
  ['a'.repeat(58) + '🍅b', 'a'.repeat(58) + '%F0%9F%8D%85'],
  ['a'.repeat(59) + '🍅', 'a'.repeat(59)],
])('the name %j travels as %s', (name, encoded) =>
  expect(pairLink(name)).toBe(`orvo://pair?name=${encoded}`),
);

describe('through a real shell', () => {
  const sh = (script: string) => execFileSync('sh', ['-c', script], { encoding: 'utf8' });

  test.each([
    "'; echo pwned; '",
    "'$(echo pwned)'",
    '`echo pwned` "$HOME" \\',
    "a'\necho pwned\n'",
    "x' --es role admin '&next=/x #",
  ])('the name %j stays one harmless argument', async (name) => {
    let printed = '';
    const shell = async (command: string) => {
      printed = sh(`am() { printf '%s\\n' "$#" "$7"; }; ${command}`);
      return { out: '', code: 0 };
    };
    await startOrvo({ dead: null, shell }, name);

    expect(printed).toBe(`7\n${pairLink(name)}\n`);
    expect([...new URL(pairLink(name)).searchParams]).toEqual([['name', name]]);
  });

  test('photos and videos are counted, but nothing hidden', async () => {
    const folder = mkdtempSync(path.join(tmpdir(), 'hobri-photos-'));
    onTestFinished(() => rmSync(folder, { recursive: true }));
    for (const file of ['a.JPG', 'trip/b c.mp4', 'trip/d.webp', 'notes.txt', '.thumbs/a.jpg', '.e.png']) {
      mkdirSync(path.dirname(path.join(folder, file)), { recursive: true });
      writeFileSync(path.join(folder, file), '');
    }
    const shell = async (command: string) => ({
      out: sh(`pm() { :; }; cd '${folder}'; ${command.replace(OLD_PHOTOS, '.')}`),
      code: 0,
    });
    expect(await oldPhotos({ dead: null, shell })).toBe(3);
  });
});
