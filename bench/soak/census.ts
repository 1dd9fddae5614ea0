import fs from 'node:fs';
import path from 'node:path';
import type { CDPSession, Page } from '@playwright/test';
import { untilSaved } from '../../e2e/support/saved';
import { medianOf } from '../browser';

declare global {
  var liveObjectUrls: Set<string>;
}

/** As on a frame. Otherwise the heap also holds machine code, which piles up for hours as functions get hot. */
export const INTERPRET_ONLY = '--js-flags=--no-opt --no-maglev --no-sparkplug';

const COLLECTIONS = 4;
const TIMER_COUNTS = 5;
const BETWEEN_COUNTS_MS = 2000;

interface Tree {
  nodeName: string;
  attributes?: string[];
  children?: Tree[];
}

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

/**
 * Chromium keeps pictures for some minutes after their last use, and each of the stand-in's is a document with
 * nodes and a listener. One that the app still holds stays.
 */
async function emptyPictureCache(devTools: CDPSession) {
  await devTools.send('Network.enable');
  await devTools.send('Network.setCacheDisabled', { cacheDisabled: true });
  await devTools.send('Network.setCacheDisabled', { cacheDisabled: false });
}

/** Up to eight sound players are kept for the next tap. How many of them are taken is chance. */
const isSpare = ({ nodeName, attributes = [] }: Tree) => nodeName === 'AUDIO' && !attributes.includes('src');

/**
 * Nodes that have left the page, but that something still holds. Chromium's own count of nodes won't do: it
 * includes the insides of pictures and players, and a node for each attribute that Playwright has read.
 */
async function countDetached(devTools: CDPSession): Promise<number> {
  const { detachedNodes } = await devTools.send('DOM.getDetachedDomNodes');
  return countNodes(detachedNodes.map(({ treeNode }) => treeNode).filter((tree) => !isSpare(tree)));
}

const countNodes = (trees: Tree[]): number =>
  trees.reduce((count, { children = [] }) => count + 1 + countNodes(children), 0);

/** The middle one of several counts, since any one may fall between a layout and its timer. */
const countTimers = (page: Page) =>
  medianOf(TIMER_COUNTS, () =>
    page.evaluate((ms) => fastClock.runTo(Date.now() + ms).then(fastClock.timers), BETWEEN_COUNTS_MS),
  );

/** What the page holds after a collection. No timer fires between the collection and the counts. */
export async function takeCensus(page: Page) {
  await page.evaluate(() => fastClock.pause());
  await untilSaved(page);
  const devTools = await page.context().newCDPSession(page);
  await emptyPictureCache(devTools);
  // Each collection frees the next link: the script's hold, the nodes, their pictures, the pictures' nodes.
  for (let round = 0; round < COLLECTIONS; round++) await devTools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await devTools.send('Runtime.getHeapUsage');
  const { documents, jsEventListeners } = await devTools.send('Memory.getDOMCounters');
  const detached = await countDetached(devTools);
  await devTools.detach();
  const counted = await page.evaluate(() => {
    const walker = document.createTreeWalker(document);
    let attached = 1;
    while (walker.nextNode()) attached++;
    return { attached, objectUrls: liveObjectUrls.size };
  });
  const timers = await countTimers(page);
  return { heap: usedSize, detached, documents, listeners: jsEventListeners, timers, ...counted };
}

/** For the Memory panel of Chromium's developer tools, which shows what holds a detached node. */
export async function keepHeapSnapshot(page: Page, file: string): Promise<void> {
  const devTools = await page.context().newCDPSession(page);
  const chunks: string[] = [];
  devTools.on('HeapProfiler.addHeapSnapshotChunk', ({ chunk }) => chunks.push(chunk));
  await devTools.send('HeapProfiler.takeHeapSnapshot');
  await devTools.detach();
  fs.mkdirSync(path.dirname(file), { recursive: true });
  fs.writeFileSync(file, chunks.join(''));
}
