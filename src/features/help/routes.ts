import type { HelpTopic, RouteKey } from './records';

const isGroup = (segment: string) => segment.startsWith('(') && segment.endsWith(')');

/** Opened bare, these screens can only refuse: they need what a link hands them. */
const REACHED_BY_LINK: readonly RouteKey[] = ['/web', '/connect', '/approve', '/ha-auth'];
const needsParameters = (key: RouteKey) => key.includes('[') || REACHED_BY_LINK.includes(key);

/** The key of the screen with these router segments. */
export function routeKey(segments: readonly string[]): RouteKey {
  const named = segments.filter((segment) => segment !== 'index' && !isGroup(segment));
  return `/${named.join('/') || 'index'}`;
}

/** The screen that a page offers to open. */
export function openRoute(topic: Pick<HelpTopic, 'routes' | 'open'>): RouteKey | undefined {
  const key =
    topic.routes.find((one) => !needsParameters(one) && one !== '/index' && one !== '/help') ?? topic.open;
  return key && !needsParameters(key) ? key : undefined;
}
