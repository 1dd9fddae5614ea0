// The pages are bulky. Views reach this file only through `WithTopics`, which keeps it out of the start-up script.
import { HELP_CORE, HELP_DINNER, HELP_KIDS, HELP_MEDIA, HELP_ORGANISE } from './pages/sets';
import { help } from './pages/start';
import type { HelpTopic, HelpTopicId, RouteKey } from './records';
import { searchTopics } from './search';

/** The order here is the order within an area of the index, and of search results. */
export const TOPICS: readonly HelpTopic[] = [
  help,
  ...HELP_CORE,
  ...HELP_KIDS,
  ...HELP_DINNER,
  ...HELP_ORGANISE,
  ...HELP_MEDIA,
];

const byId = new Map(TOPICS.map((topic) => [topic.id, topic]));
const byRoute = new Map(TOPICS.flatMap((topic) => topic.routes.map((route) => [route, topic] as const)));

export function topicById(id: HelpTopicId): HelpTopic | undefined {
  return byId.get(id);
}

/** A screen without a page of its own gets the page about help. */
export function topicForRoute(route: RouteKey): HelpTopic {
  return byRoute.get(route) ?? help;
}

/** Staff pages are included; the views leave them out for everybody else. */
export function searchHelp(query: string): HelpTopic[] {
  return searchTopics(TOPICS, query);
}
