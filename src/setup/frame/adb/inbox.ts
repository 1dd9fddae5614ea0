import { within } from './errors';

/** What has arrived and not been taken yet, for one reader. */
export class Inbox<Item> {
  private readonly items: Item[] = [];
  private wake: (() => void) | null = null;
  private ended = false;
  private failure: Error | null = null;

  get holdsSome(): boolean {
    return this.items.length > 0;
  }

  put(item: Item): void {
    this.items.push(item);
    this.wake?.();
  }

  putBack(item: Item): void {
    this.items.unshift(item);
  }

  /** Nothing more will come. What is queued can still be taken; after that `failure`, if any, is thrown. */
  end(failure: Error | null = null): void {
    this.ended = true;
    this.failure = failure;
    this.wake?.();
  }

  /** The next item, or null after a normal end. `what` names the wait in its time-out. */
  async take(limitMs: number, what: string): Promise<Item | null> {
    if (!this.items.length && !this.ended) {
      await within(new Promise<void>((resolve) => (this.wake = resolve)), limitMs, what);
    }
    if (!this.items.length && this.failure) throw this.failure;
    return this.items.shift() ?? null;
  }
}
