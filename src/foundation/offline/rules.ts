import { isLocal } from './localIds';
import { markRung } from './patches/alarms';
import { saveProgress } from './patches/books';
import { saveCountdown, saveEvent } from './patches/calendar';
import { isTickedBy, tickChore, untickChore } from './patches/chores';
import { logInGarden } from './patches/garden';
import { checkJob, finishJob } from './patches/house';
import { addItem, changeItem, markReminded, removeItems, tickItem } from './patches/lists';
import { saveNote } from './patches/notes';
import type { Patch } from './patches/patch';
import { addShopping, tickShopping } from './patches/shopping';
import type { OutboxItem, PatchContext, WriteBody } from './records';

/** A write that works without a network. */
export interface OfflineRule {
  /** The whole POST path; an id in it is the one captured group. */
  re: RegExp;
  label: string | ((body: WriteBody) => string);
  /** Reads the id of the created thing from the server's answer. */
  idOf?: (answer: unknown) => string | undefined;
  /** What the screen is told while the write waits; `{ ok: true }` without one. */
  fake?: (match: RegExpExecArray, body: WriteBody, local: string, context: PatchContext) => unknown;
  patch?: Patch;
  /** The local ids that this write takes back. */
  cancels?: (match: RegExpExecArray, body: WriteBody) => string[];
  /**
   * Whether the answer of GET `path` shows that what was refused is so all the same: the person has done it again on
   * another screen. They are told nothing then.
   */
  soAnyway?: { path: string; isSo: (answer: unknown, id: string, personId: unknown) => boolean };
  /** Whether this write makes an older one to the same path unnecessary. */
  replaces?: (older: WriteBody, body: WriteBody) => boolean;
}

const LABEL_TEXT_LENGTH = 40;

/** The fields of a body or an answer; none when it is not an object. */
export function fieldsOf(value: unknown): WriteBody {
  return typeof value === 'object' && value !== null ? (value as WriteBody) : {};
}

const quoted = (text: unknown) => `“${typeof text === 'string' ? text.slice(0, LABEL_TEXT_LENGTH) : ''}”`;
const asId = (id: unknown) => (typeof id === 'string' || typeof id === 'number' ? String(id) : undefined);
const listOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

/** A write that is answered with the id of what it made or changed. */
const answersId: Pick<OfflineRule, 'idOf' | 'fake'> = {
  idOf: (answer) => asId(fieldsOf(answer).id),
  fake: (_match, body, local) => ({ id: body.id || local }),
};

/** True when the write sets all that the older one has set about the same thing. */
const setsAgain = (older: WriteBody, body: WriteBody) =>
  older.id === body.id && Object.keys(older).every((field) => field in body);

/** In lookup order: "/v1/list-items/delete" must come before "/v1/list-items/{id}". */
export const RULES: readonly OfflineRule[] = [
  {
    re: /^\/v1\/chores\/([^/]+)\/done$/,
    label: 'Chore ticked',
    idOf: (answer) => asId(fieldsOf(answer).doneId),
    fake: (_match, _body, local) => ({ ok: true, doneId: local }),
    patch: tickChore,
    soAnyway: { path: '/v1/chores', isSo: isTickedBy },
  },
  {
    re: /^\/v1\/chores\/done\/([^/]+)\/undo$/,
    label: 'Chore unticked',
    cancels: (match) => [match[1]].filter(isLocal),
    patch: untickChore,
  },
  {
    re: /^\/v1\/lists\/([^/]+)\/items$/,
    label: (body) => `${quoted(body.text)} added`,
    ...answersId,
    patch: addItem,
  },
  {
    re: /^\/v1\/list-items\/([^/]+)\/tick$/,
    label: 'List item ticked',
    patch: tickItem,
    replaces: setsAgain,
  },
  { re: /^\/v1\/list-items\/([^/]+)\/reminded$/, label: 'Reminder rung', patch: markReminded },
  { re: /^\/v1\/alarms\/([^/]+)\/rang$/, label: 'Alarm rung', patch: markRung },
  {
    re: /^\/v1\/list-items\/delete$/,
    label: 'List items removed',
    cancels: (_match, body) => listOf(body.ids).filter(isLocal),
    patch: removeItems,
  },
  { re: /^\/v1\/list-items\/restore$/, label: 'List items brought back' },
  {
    re: /^\/v1\/list-items\/([^/]+)$/,
    label: 'List item changed',
    patch: changeItem,
    replaces: setsAgain,
  },
  {
    re: /^\/v1\/notes$/,
    label: (body) => (body.id ? 'Note changed' : 'Note added'),
    ...answersId,
    patch: saveNote,
    replaces: setsAgain,
  },
  { re: /^\/v1\/house\/jobs\/([^/]+)\/done$/, label: 'Home job done', patch: finishJob },
  { re: /^\/v1\/house\/jobs\/([^/]+)\/check$/, label: 'Home job checked', patch: checkJob },
  { re: /^\/v1\/garden\/log$/, label: 'Garden log', ...answersId, patch: logInGarden },
  {
    re: /^\/v1\/calendar\/events$/,
    label: (body) => `${quoted(body.title)} ${body.id ? 'changed' : 'added'}`,
    ...answersId,
    patch: saveEvent,
    // One day of a series that is changed becomes an event of its own.
    replaces: (older, body) => older.scope !== 'one' && body.scope !== 'one' && setsAgain(older, body),
  },
  {
    re: /^\/v1\/countdowns$/,
    label: (body) => `Countdown ${quoted(body.name)}`,
    ...answersId,
    patch: saveCountdown,
    replaces: setsAgain,
  },
  {
    re: /^\/v1\/dinner\/shopping$/,
    label: (body) => `${quoted(body.text)} on the shopping list`,
    idOf: (answer) => asId(listOf(fieldsOf(answer).ids)[0]),
    fake: (_match, _body, local) => ({ added: 1, ids: [local] }),
    patch: addShopping,
  },
  {
    re: /^\/v1\/dinner\/shopping\/([^/]+)\/check$/,
    label: 'Shopping item ticked',
    patch: tickShopping,
    replaces: setsAgain,
  },
  {
    re: /^\/v1\/books\/progress$/,
    label: 'Reading progress',
    // A finished book is counted by the server, so that write has to arrive.
    replaces: (older, body) => older.book === body.book && !older.finished,
    patch: saveProgress,
  },
  { re: /^\/v1\/games\/play\/([^/]+)\/finish$/, label: 'Game result', fake: () => ({ later: true }) },
];

export function findRule(method: string, path: string): { rule: OfflineRule; match: RegExpExecArray } | null {
  if (method.toUpperCase() !== 'POST') return null;
  for (const rule of RULES) {
    const match = rule.re.exec(path);
    if (match) return { rule, match };
  }
  return null;
}

export function labelOf(rule: OfflineRule, body?: unknown): string {
  return typeof rule.label === 'string' ? rule.label : rule.label(fieldsOf(body));
}

/** A GET answer as it will be once the waiting writes have arrived. The given answer is left as it is. */
export function overlay<Answer>(
  getPath: string,
  answer: Answer,
  items: OutboxItem[],
  context: PatchContext,
): Answer {
  let copy: Answer | undefined;
  for (const item of items) {
    const found = findRule(item.method, item.path);
    if (!found?.rule.patch) continue;
    try {
      copy ??= JSON.parse(JSON.stringify(answer)) as Answer;
      const personId = item.person ?? context.personId;
      found.rule.patch(getPath, copy, found.match, fieldsOf(item.body), item, { ...context, personId });
    } catch {
      // An answer of an unexpected shape is still worth showing.
    }
  }
  return copy ?? answer;
}

/** Whether a write makes an older one unnecessary. */
export function replaces(item: OutboxItem, older: OutboxItem): boolean {
  const found = findRule(item.method, item.path);
  return (
    older.path === item.path &&
    // Two kids reading the same book each keep their own page.
    older.person === item.person &&
    older.household === item.household &&
    // What the older one creates is not there yet.
    !older.local &&
    !!found?.rule.replaces?.(fieldsOf(older.body), fieldsOf(item.body))
  );
}

/** The outbox with a write at its end, less the older writes that it makes unnecessary. */
export const enqueue = (list: OutboxItem[], item: OutboxItem): OutboxItem[] => [
  ...list.filter((older) => !replaces(item, older)),
  item,
];
