import type { FrameCalls } from '@/native/orvoDevice.types';
import type { PdfPagesModule } from '@/native/pdfPages.types';
import type { ShareIntentModule } from '@/native/shareIntent.types';
import type { TcpSocket as Sockets } from '@/native/tcpSocket.types';

/** A device that belongs to nobody, with an old frame app's photo on it. */
export const OrvoDevice: FrameCalls = {
  elapsedRealtime: () => performance.now(),
  bootCount: () => 1,
  isDeviceOwner: () => false,
  setTime: async () => 'Android refused it',
  timeZone: () => 'America/Chicago',
  setTimeZone: async () => 'Android refused it',
  adbEnabled: () => false,
  setAdb: async () => {},
  release: async () => {},
  otherApps: async () => [{ label: 'Calendar', pkg: 'com.example.calendar' }],
  installApk: async () => 'Android refused it',
  oldFramePhotos: async () => ({
    status: 'ok',
    files: [{ rel: '2019/07/a.jpg', uri: 'file:///sdcard/a.jpg', md5: '', size: 5, mtime: 0 }],
  }),
  volume: () => 0.5,
  setVolume: () => true,
};

/** A phone without a Wi-Fi. */
export const TcpSocket: Partial<Sockets> = { localAddresses: async () => [] };

export const ShareIntent: Partial<ShareIntentModule> = { take: () => null };

export const PdfPages: PdfPagesModule = {
  count: async () => 2,
  render: async (_address, page) => `file:///cache/page-${page}.jpg`,
  name: async (address) => (address.includes('.downloads.') ? 'Oven manual.pdf' : null),
  release() {},
};
