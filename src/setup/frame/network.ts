import { range } from '@/foundation/range';
export const ADB_PORT = 5555;

const partsOf = (address: string) => address.split('.').map(Number);

export function isPrivateIPv4(address: string): boolean {
  if (!/^\d{1,3}(\.\d{1,3}){3}$/.test(address)) return false;
  const parts = partsOf(address);
  if (parts.some((part) => part > 255)) return false;
  const [first, second = 0] = parts;
  return first === 10 || (first === 172 && second >= 16 && second <= 31) || (first === 192 && second === 168);
}

/** The phone's neighbours. A network that is not a home's is never scanned. */
export function subnetHosts(myIp: string): string[] {
  if (!isPrivateIPv4(myIp)) return [];
  const parts = partsOf(myIp);
  const own = parts.pop();
  return range(254)
    .map((i) => i + 1)
    .filter((last) => last !== own)
    .map((last) => [...parts, last].join('.'));
}

export function byAddress(a: string, b: string): number {
  const valueOf = (address: string) => partsOf(address).reduce((value, part) => value * 256 + part, 0);
  return valueOf(a) - valueOf(b);
}
