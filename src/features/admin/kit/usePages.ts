import { useState } from 'react';

export interface Page<Row> {
  rows: Row[];
  /** Where the older rows begin; empty on the last page. */
  next?: string | number | null;
}

export type PageMark = NonNullable<Page<unknown>['next']>;

/** A log that loads older pages on request. They are dropped when the newest page is reloaded. */
export function usePages<Row>(
  newest: Page<Row> | undefined,
  loadPage: (before: PageMark) => Promise<Page<Row>>,
) {
  const [grown, setGrown] = useState<Page<Row> & { from: Page<Row> }>();
  const shown = grown?.from === newest ? grown : newest;

  async function older(): Promise<void> {
    if (!newest || !shown?.next) return;
    const { rows, next } = await loadPage(shown.next);
    setGrown({ from: newest, rows: [...shown.rows, ...rows], next });
  }

  return { rows: shown?.rows, hasOlder: !!shown?.next, older, rewind: () => setGrown(undefined) };
}
