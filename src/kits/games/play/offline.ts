import type { OfflineRule } from '@/foundation/offline/rule';

export const PLAY_RULES: OfflineRule[] = [
  { re: /^\/v1\/games\/play\/([^/]+)\/finish$/, label: 'Game result', fake: () => ({ later: true }) },
];
