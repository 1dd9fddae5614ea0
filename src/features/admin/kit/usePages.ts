import { useState } from 'react';

export interface Page<Row> {
  rows: Row[];
  /** Where the older rows begin; empty on the last page. */
  next?: string | number | null;
}

export type PageMark = NonNullable<Page<unknown>['next']>;

/** Puts the newest page above the older rows, unless so much has happened since that rows between them are missing. */
function joined<Row extends { id: string | number }>(newest: Page<Row>, older: Page<Row>): Page<Row> {
  const lastId = newest.rows.at(-1)?.id;
  const meet = older.rows.findIndex(({ id }) => id === lastId);
  return meet < 0 ? newest : { rows: [...newest.rows, ...older.rows.slice(meet + 1)], next: older.next };
}

/** A log that loads older pages on request. `rewind` drops them. */
export function usePages<Row extends { id: string | number }>(
  newest: Page<Row> | undefined,
  loadPage: (before: PageMark) => Promise<Page<Row>>,
) {
  const [grown, setGrown] = useState<Page<Row>>();
  const shown = newest && grown ? joined(newest, grown) : newest;

  async function older(): Promise<void> {
    if (!shown?.next) return;
    const { rows, next } = await loadPage(shown.next);
    // After a `rewind` meanwhile, the rows above may no longer be true.
    setGrown((now) => (now === grown ? { rows: [...shown.rows, ...rows], next } : now));
  }

  return { rows: shown?.rows, hasOlder: !!shown?.next, older, rewind: () => setGrown(undefined) };
}
