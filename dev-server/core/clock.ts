/** The server's time. It runs on from wherever it was set. */
export class Clock {
  private offset = 0;

  now(): number {
    return Date.now() + this.offset;
  }

  set(moment: number | string | Date): void {
    this.offset = new Date(moment).getTime() - Date.now();
  }

  advance(ms: number): void {
    this.offset += ms;
  }
}

export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

export const iso = (moment: number): string => new Date(moment).toISOString();
