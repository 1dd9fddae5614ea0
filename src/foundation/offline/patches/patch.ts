import type { OutboxItem, PatchContext, WriteBody } from '../records';

/** Edits a copy of a GET answer in place, so that it shows a write that still waits. */
export type Patch = (
  getPath: string,
  answer: unknown,
  match: RegExpExecArray,
  body: WriteBody,
  item: OutboxItem,
  context: PatchContext,
) => void;

/** A waiting write, as a patch sees it. */
export interface Write<Body> {
  /** The id in the write's path. */
  id: string;
  body: Body;
  item: OutboxItem;
  /** The id of what the write creates. */
  local: string;
  /** When the write was made, as ISO text. */
  madeAt: string;
  /** Who made the write. */
  author: string | null;
  /** Whom the write is about: the person it names, else its author. */
  actor: string | null;
}

export interface Named {
  id: string;
  name: string;
}

/** A patch of one GET path. `Answer` and `Body` declare only the fields that it touches. */
export function patchOf<Answer, Body = WriteBody>(
  own: string | ((getPath: string, body: Body) => boolean),
  edit: (answer: Answer, write: Write<Body>) => void,
): Patch {
  return (getPath, answer, match, rawBody, item, context) => {
    const body = rawBody as Body;
    if (typeof own === 'string' ? getPath !== own : !own(getPath, body)) return;
    edit(answer as Answer, {
      id: decodeURIComponent(match[1] ?? ''),
      body,
      item,
      local: item.local ?? '',
      madeAt: new Date(item.at).toISOString(),
      author: context.personId,
      actor: typeof rawBody.personId === 'string' && rawBody.personId ? rawBody.personId : context.personId,
    });
  };
}

export function byId<Row extends { id: string }>(rows: Row[] | undefined, id: string | null | undefined) {
  return rows?.find((row) => row.id === id);
}

export function nameOf(rows: Named[] | undefined, id: string | null | undefined): string | null {
  return byId(rows, id)?.name ?? null;
}
