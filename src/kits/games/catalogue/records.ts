/** Settings of a learning round. The server knows them by these names and values. */
export type LearnSettings = Record<string, string | number>;

export interface LearnOption {
  label: string;
  value: LearnSettings;
}

export interface GameMode {
  /** A label with 🤖 in it means playing against the computer. */
  label: string;
  value: string;
  /** Two or more people play on one screen. */
  two?: true;
  /** The most people in a `two` mode, where that is more than two. */
  max?: number;
}

/** A further setting of a play. Its first option is the default. */
export interface GameExtra {
  key: string;
  label?: string;
  options: { label: string; value: string }[];
}

/** A page of a reading game's lesson. */
export interface LessonPage {
  show: string;
  text: string;
  /** Spoken in place of `text`, where speech would misread that. */
  say?: string;
}

export interface LessonTap {
  ask: string;
  /** Each is an emoji, a blank and words. */
  options: string[];
  right: number;
}

/** A screen of a science or map lesson. */
export interface LessonScreen {
  pic: string;
  text: string;
  tap?: LessonTap;
}

export interface GameDef {
  /** Names the game in routes and to the server. */
  key: string;
  emoji: string;
  title: string;
  color: string;
  /** "How to play". The lines are read aloud, so they hold no markup. */
  help: string[];
  /** The menu that lists the game, in place of the games screen. */
  group?: 'math1' | 'reading';
}

export interface LearnGameDef extends GameDef {
  /** One row of options for each chooser. */
  opts?: LearnOption[][];
  /** Every question is read aloud, also to kids who can read. */
  speakAll?: true;
  race?: true;
  lesson?: LessonPage[];
}

export interface PlayGameDef extends GameDef {
  /** The first is the default. */
  modes: GameMode[];
  extras?: GameExtra[];
  /** The tile's second line. */
  tag?: string;
  /** It stands on the Learn tab, and pays the learning currency. */
  tab?: 'learn';
}
