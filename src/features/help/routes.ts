import type { HelpTopic, RouteKey } from './records';

const isGroup = (segment: string) => segment.startsWith('(') && segment.endsWith(')');
const isDynamic = (key: RouteKey) => key.includes('[');

/** The key of the screen with these router segments. */
export function routeKey(segments: readonly string[]): RouteKey {
  const named = segments.filter((segment) => segment !== 'index' && !isGroup(segment));
  return `/${named.join('/') || 'index'}`;
}

/** The screen that a page offers to open. */
export function openRoute(topic: Pick<HelpTopic, 'routes' | 'open'>): RouteKey | undefined {
  const key =
    topic.routes.find((one) => !isDynamic(one) && one !== '/index' && one !== '/help') ?? topic.open;
  return key && !isDynamic(key) ? key : undefined;
}
