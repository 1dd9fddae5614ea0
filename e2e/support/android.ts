import { test, type Page } from '@playwright/test';
import { nodeCacheFiles } from '../../dev-server/frame/nodeCache';
import type { CallNodePort } from '../../test/devices/browser/bridge';
import { androidState, type AndroidState } from '../../test/devices/browser/simulatedAndroid';
import type { FrameState } from '../../test/devices/browser/simulatedFrame';

/** For `open`'s `before`, on the simulated device: the Android app, on a frame when one is given. */
export function asAndroid(android: AndroidState = androidState(), frame?: FrameState) {
  return async (page: Page): Promise<void> => {
    const cacheFiles = nodeCacheFiles(test.info().outputPath('cache'), fetch);
    const call: CallNodePort = (_port, method, args) => Reflect.get(cacheFiles, method)(...args);
    await page.exposeFunction('callNodePort', call);
    await page.addInitScript((state) => void Object.assign(globalThis, state), {
      pretendAndroid: android,
      pretendFrame: frame,
    });
  };
}

export const androidOf = (page: Page) => page.evaluate(() => globalThis.pretendAndroid);
export const frameOf = (page: Page) => page.evaluate(() => globalThis.pretendFrame);
