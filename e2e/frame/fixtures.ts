import type { Page } from '@playwright/test';
import { nodeCacheFiles } from '../../dev-server/frame/nodeCache';
import { nodeTcpSocket } from '../../dev-server/frame/nodeSocket';
import { pretendHome, type PretendHome } from '../../dev-server/frame/pretendFrame';
import type { CallNodePort } from '../../test/devices/browser/bridge';
import { test as base } from '../support/fixtures';

interface Fixtures {
  /** The Wi-Fi that the phone is on. */
  home: PretendHome;
  /** Opens the setup screen on a phone whose sockets and cache folder are real ones, in Node. */
  openSetup: (who: 'grownup' | 'nobody') => Promise<Page>;
}

export const test = base.extend<Fixtures>({
  build: 'simulated',

  home: async ({}, use) => {
    const home = pretendHome();
    await use(home);
    home.reset();
  },

  openSetup: async ({ open, home }, use, testInfo) => {
    const ports: Record<string, object> = {
      tcpSocket: nodeTcpSocket(home),
      cacheFiles: nodeCacheFiles(testInfo.outputPath('cache'), fetch),
    };
    const call: CallNodePort = (port, method, args) => Reflect.get(ports[port] ?? {}, method)(...args);
    await use((who) =>
      open(who, '/family/frame-setup', {
        permissions: ['clipboard-read', 'clipboard-write'],
        before: (page) => page.exposeFunction('callNodePort', call),
      }),
    );
  },
});
