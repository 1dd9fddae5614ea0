import { dayRule } from '@/foundation/offline/dayRule';
import { isLocal } from '@/foundation/offline/localIds';
import { asId, byId, fieldsOf, patchOf, type OfflineRule } from '@/foundation/offline/rule';
import { dueAt, payShown } from './board';
import type { BoardAnswer } from './records';

const CHORES = '/v1/chores';

/** Yesterday's ticks are over. */
export const CHORE_DAY = dayRule<BoardAnswer>(CHORES, ({ chores, lateFrom }, now) => ({
  chores: chores.map((chore) => ({
    ...chore,
    ...dueAt(now, chore, lateFrom),
    done_id: null,
    done_by: null,
    done_paid: null,
    done_late: false,
  })),
}));

export const CHORE_RULES: OfflineRule[] = [
  {
    re: /^\/v1\/chores\/([^/]+)\/done$/,
    label: 'Chore ticked',
    idOf: (answer) => asId(fieldsOf(answer).doneId),
    fake: (_match, _body, local) => ({ ok: true, doneId: local }),
    patch: patchOf<BoardAnswer>(CHORES, ({ chores, people, lateHalf }, { id, local, actor }) => {
      const chore = byId(chores, id);
      if (!chore || chore.done_id) return;
      Object.assign(chore, { done_id: local, done_by: actor, done_paid: undefined, done_late: chore.late });
      const person = byId(people, actor);
      if (person) person.tokens += payShown(chore, lateHalf);
    }),
    soAnyway: {
      path: CHORES,
      isSo: (board, id, personId) => byId((board as BoardAnswer | null)?.chores, id)?.done_by === personId,
    },
  },
  {
    re: /^\/v1\/chores\/done\/([^/]+)\/undo$/,
    label: 'Chore unticked',
    cancels: (match) => [match[1]].filter(isLocal),
    patch: patchOf<BoardAnswer>(CHORES, ({ chores, people, lateHalf }, { id }) => {
      const chore = chores.find(({ done_id }) => done_id === id);
      if (!chore) return;
      const person = byId(people, chore.done_by);
      if (person) person.tokens -= payShown(chore, lateHalf);
      chore.done_id = null;
      chore.done_by = null;
    }),
  },
];
