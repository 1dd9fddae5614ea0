import type { LearnGameDef, LearnOption, LearnSettings } from './records';

/** A row of options that each set `name`, from pairs of a label and a value. */
export function optionsFor(name: string, pairs: [label: string, value: string | number][]): LearnOption[] {
  return pairs.map(([label, value]) => ({ label, value: { [name]: value } }));
}

export function threeLevels(easy: string, medium: string, hard: string): LearnOption[] {
  return optionsFor('level', [
    [`🙂 ${easy}`, 'easy'],
    [`🤔 ${medium}`, 'medium'],
    [`🔥 ${hard}`, 'hard'],
  ]);
}

/** What a game starts with: the first option of each row. */
export function startingSettings({ opts = [] }: LearnGameDef): LearnSettings {
  return Object.assign({}, ...opts.map(([first]) => first?.value));
}

export function defaultsOf(games: readonly LearnGameDef[]): Record<string, LearnSettings> {
  return Object.fromEntries(games.map((game) => [game.key, startingSettings(game)]));
}
