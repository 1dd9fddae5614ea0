import { firstLink, host } from '../../kit/links';

/** Each service with the hosts that are its own. */
const SERVICES: [name: string, hosts: RegExp][] = [
  ['TikTok', /(^|\.)tiktok\.com$/],
  ['Instagram', /(^|\.)instagram\.com$|^instagr\.am$/],
  ['Facebook', /(^|\.)facebook\.com$|^fb\.(watch|me)$/],
  ['YouTube', /(^|\.)youtube\.com$|^youtu\.be$/],
  ['Pinterest', /(^|\.)pinterest\.[a-z.]+$|^pin\.it$/],
];

/** Where a shared text comes from, going by its first link. */
export function sharedFrom(text: string): string {
  const site = host(firstLink(text));
  return SERVICES.find(([, hosts]) => hosts.test(site))?.[0] ?? (site || 'a post');
}
