import { afterEach, expect, test, vi } from 'vitest';
import { secureStore } from '@/native/secureStore';
import { home } from '../../../test/devices/node/tcpSocket';
import { adbOpen, connectFrame, findFrames } from './discovery';
import { isPrivateIPv4, subnetHosts } from './network';

afterEach(() => home.reset());

test('only home network addresses count as private', () => {
  const yes = ['10.0.0.1', '172.16.0.1', '172.31.255.255', '192.168.001.010'];
  const no = [
    '172.15.0.1',
    '172.32.0.1',
    '100.64.0.5',
    '192.168.1.256',
    '192.168.1',
    '10.0.0.1.1',
    '10.0.0.1\n',
  ];
  expect([...yes, ...no].filter(isPrivateIPv4)).toEqual(yes);
});

test.each([
  ['192.168.1.23', 253, '192.168.1.1', '192.168.1.254'],
  ['10.0.0.254', 253, '10.0.0.1', '10.0.0.253'],
  ['100.64.0.5', 0, undefined, undefined],
])('a phone at %s scans %i neighbours', (myIp, count, first, last) => {
  const hosts = subnetHosts(myIp);
  expect([hosts.length, hosts[0], hosts.at(-1)]).toEqual([count, first, last]);
  expect(hosts).not.toContain(myIp);
});

test('frames are listed in address order, without prompting anybody or staying connected', async () => {
  const askUser = vi.fn(() => true);
  const frames = [await home.addFrame('192.168.1.10'), await home.addFrame('192.168.1.9', { askUser })];
  await home.addFrame('192.168.2.5');

  expect(await findFrames()).toEqual({
    myIp: '192.168.1.23',
    found: [
      { host: '192.168.1.9', model: '', needsAllow: true },
      { host: '192.168.1.10', model: 'JT156M-H01', needsAllow: false },
    ],
  });
  expect(askUser).not.toHaveBeenCalled();
  await vi.waitFor(() => expect(frames.map((frame) => frame.connections.size)).toEqual([0, 0]));
});

test('the phone’s key is made once, replacing an unreadable one, and is then known to the frame', async () => {
  await secureStore.set('orvo.adbkey', '{half');
  const frame = await home.addFrame('192.168.1.9', { askUser: () => true });
  const onAllowNeeded = vi.fn();
  for (let visit = 0; visit < 2; visit++) (await connectFrame('192.168.1.9', { onAllowNeeded })).close();

  expect(onAllowNeeded).toHaveBeenCalledOnce();
  expect(frame.allowedKeys).toEqual([expect.stringMatching(/^\S{700} orvo@phone$/)]);
});

test('the port check tells whether remote setup is open', async () => {
  const frame = await home.addFrame('192.168.1.9');
  expect(await adbOpen('192.168.1.9')).toBe(true);
  frame.close();
  expect(await adbOpen('192.168.1.9')).toBe(false);
});
