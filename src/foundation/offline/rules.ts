import type { OutboxItem, PatchContext } from './records';
import { fieldsOf, type OfflineRule } from './rule';

export type Rules = ReturnType<typeof createRules>;

export function labelOf(rule: OfflineRule, body?: unknown): string {
  return typeof rule.label === 'string' ? rule.label : rule.label(fieldsOf(body));
}

/** Finds and applies the offline rules. Until the app starts and hands them over, no write can wait. */
export function createRules() {
  let rules: readonly OfflineRule[] = [];

  function findRule(method: string, path: string): { rule: OfflineRule; match: RegExpExecArray } | null {
    if (method.toUpperCase() !== 'POST') return null;
    for (const rule of rules) {
      const match = rule.re.exec(path);
      if (match) return { rule, match };
    }
    return null;
  }

  /** Whether a write makes an older one unnecessary, once it has gone through. */
  function replaces(item: OutboxItem, older: OutboxItem): boolean {
    const found = findRule(item.method, item.path);
    return (
      older.path === item.path &&
      older.household === item.household &&
      // What the older one creates is not there yet.
      !older.local &&
      !!found?.rule.replaces?.(fieldsOf(older.body), fieldsOf(item.body), older.person === item.person)
    );
  }

  return {
    /** The first rule that matches a path is the one that counts. */
    use(all: readonly OfflineRule[]) {
      rules = all;
    },

    findRule,
    replaces,

    /**
     * The outbox with a write at its end, less the same person's older writes that it makes unnecessary. Another
     * person's stay: this one may yet be refused.
     */
    enqueue: (list: OutboxItem[], item: OutboxItem): OutboxItem[] => [
      ...list.filter((older) => older.person !== item.person || !replaces(item, older)),
      item,
    ],

    /** A GET answer as it will be once the waiting writes have arrived. The given answer is left as it is. */
    overlay<Answer>(getPath: string, answer: Answer, items: OutboxItem[], context: PatchContext): Answer {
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
    },
  };
}
