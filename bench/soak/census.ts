import fs from 'node:fs';
import type { Page } from '@playwright/test';

declare global {
  var liveObjectUrls: Set<string>;
}

/** As on a frame. Otherwise the heap also holds machine code, which piles up for hours as functions get hot. */
export const INTERPRET_ONLY = '--js-flags=--no-opt --no-maglev --no-sparkplug';

/** An init script. */
export function trackObjectUrls(): void {
  const live = (globalThis.liveObjectUrls = new Set());
  const { createObjectURL, revokeObjectURL } = URL;
  URL.createObjectURL = (source) => {
    const address = createObjectURL(source);
    live.add(address);
    return address;
  };
  URL.revokeObjectURL = (address) => {
    live.delete(address);
    revokeObjectURL(address);
  };
}

export type Census = Awaited<ReturnType<typeof takeCensus>>;

/** What the page holds after a collection. Detached nodes have left the page, but something still holds them. */
export async function takeCensus(page: Page) {
  const devTools = await page.context().newCDPSession(page);
  // The first collection frees the script's hold on nodes, the second the nodes.
  await devTools.send('HeapProfiler.collectGarbage');
  await devTools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await devTools.send('Runtime.getHeapUsage');
  const { nodes, jsEventListeners } = await devTools.send('Memory.getDOMCounters');
  await devTools.detach();
  const counted = await page.evaluate(() => {
    const walker = document.createTreeWalker(document);
    let attached = 1;
    while (walker.nextNode()) attached++;
    return { attached, timers: fastClock.timers(), objectUrls: liveObjectUrls.size };
  });
  return { heap: usedSize, detached: nodes - counted.attached, listeners: jsEventListeners, ...counted };
}

/** For the Memory panel of Chromium's developer tools, which shows what holds a detached node. */
export async function keepHeapSnapshot(page: Page, file: string): Promise<void> {
  const devTools = await page.context().newCDPSession(page);
  const chunks: string[] = [];
  devTools.on('HeapProfiler.addHeapSnapshotChunk', ({ chunk }) => chunks.push(chunk));
  await devTools.send('HeapProfiler.takeHeapSnapshot');
  await devTools.detach();
  fs.writeFileSync(file, chunks.join(''));
}
