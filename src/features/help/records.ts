export type HelpTopicId = string;

/** A screen by its route file: "/admin", "/dinner/recipes/[id]", and "/index" for the start screen. */
export type RouteKey = string;

/** A group of the help index. */
export interface HelpArea {
  key: string;
  title: string;
  icon: string;
}

interface HelpQuestion {
  q: string;
  /** The steps are alternatives or separate hints, so they get bullets instead of numbers. */
  unordered?: boolean;
  steps: string[];
}

/** A help page. In `what`, `how`, `who` and `tips`, a run between two "**" shows bold. */
export interface HelpTopic {
  id: HelpTopicId;
  /** Offered only to the service's staff. */
  staff?: boolean;
  area: string;
  title: string;
  /** The screens whose "?" opens this page. */
  routes: RouteKey[];
  /** The screen to open when none of `routes` can be. */
  open?: RouteKey;
  what: string;
  how: HelpQuestion[];
  who?: string[];
  tips?: string[];
  see?: HelpTopicId[];
  /** More words to find the page by. */
  words: string;
}
