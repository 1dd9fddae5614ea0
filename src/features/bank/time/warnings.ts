import type { ComputerTimeKid } from './records';

export interface ComputerTimeWarning {
  /** Names the warning for one kid and one day. */
  key: string;
  text: string;
  /** A sound comes before the words. */
  ring: boolean;
}

const WARN_AT_MINUTES = 5;

/**
 * The warnings still to give. The caller adds each key to `seen` once it has given the warning; keys are
 * taken out here when minutes were added, so that both warnings can come again.
 */
export function warnings(kids: ComputerTimeKid[], seen: Set<string>, day: string): ComputerTimeWarning[] {
  const due: ComputerTimeWarning[] = [];
  for (const { id, name, running, left } of kids) {
    const soon = `${day}:${id}:5`;
    const up = `${day}:${id}:0`;
    if (running && left > WARN_AT_MINUTES) {
      seen.delete(soon);
      seen.delete(up);
    } else if (running && left > 0) {
      due.push({ key: soon, text: `5 minutes left, ${name}.`, ring: false });
    } else if (!running && left <= 0) {
      due.push({ key: up, text: `${name}’s computer time is up.`, ring: true });
    }
  }
  return due.filter(({ key }) => !seen.has(key));
}
