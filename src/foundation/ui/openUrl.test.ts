import { afterEach, expect, test, vi } from 'vitest';
import { openUrl } from './openUrl';

afterEach(() => void vi.unstubAllGlobals());

test.each([
  ['https://example.test/?next=javascript:x', true],
  ['mailto:gran@example.test', true],
  ['javascript:alert(1)', false],
  [' \u0001JaVa\tScript:alert(1)', false],
  ['data:text/html,<script>', false],
  ['vbscript:x', false],
])('%j is opened: %s', async (url, opened) => {
  const open = vi.fn();
  vi.stubGlobal('window', { open });
  expect(await openUrl(url)).toBe(opened);
  expect(open).toHaveBeenCalledTimes(opened ? 1 : 0);
});
