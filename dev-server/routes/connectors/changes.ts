/*
 * Keeps a log of rows that were added for a household and lets a grown-up undo and redo each
 * addition. `addWithUndo` adds the row and logs a change whose `undo` and `redo` remember the bin
 * and the row. The routes find the change, check that it is in the right state, run it and only
 * then mark it.
 */
import type { ChangesAnswer, ConnectorChange } from '@/features/admin/connectors/records';
import type { Bin } from '../../core/bin';
import { HOUR } from '../../core/clock';
import { needGrownup } from '../../core/guards';
import type { Household } from '../../core/household';
import { newId } from '../../core/ids';
import { pageBefore } from '../../core/pages';
import { find, refuse } from '../../core/refuse';
import { get, post, type Call } from '../../core/route';
import { perHousehold } from '../../core/state';
import { DAD } from '../../demo';
import { signature } from '../admin/activity/log';
import { listsOf } from '../household/lists';

type Facts = Pick<ConnectorChange, 'summary' | 'at' | 'via' | 'who' | 'app'>;

interface Change extends ConnectorChange {
  undo(): void;
  redo(): void;
}

/** The change that added `row`. It can be undone only while the row is as the change left it. */
function addition<Row>(bin: Bin<Row>, row: Row, facts: Facts): Change {
  // Kept as text because the row itself is changed in place. Ticking an item later makes the two
  // differ.
  const asLeft = JSON.stringify(row);
  return {
    ...facts,
    id: newId('change'),
    state: 'done',
    can_undo: true,
    undo() {
      // Refuses also when the row has meanwhile been removed in some other way.
      if (!bin.live.includes(row) || JSON.stringify(row) !== asLeft)
        refuse(409, 'That was changed again since, so it can’t be undone here.');
      bin.remove(row);
    },
    // Brings back the very object that `undo` removed, which the identity check there needs if the
    // change is undone a second time.
    redo: () => bin.restore(row),
  };
}

const changesOf = perHousehold((household): Change[] => {
  const { items } = listsOf(household);
  const soap = household.isDemo && items.all.find(({ text }) => text === 'Dish soap');
  const facts = {
    summary: 'Added “Dish soap” to Groceries',
    at: household.now() - 11 * HOUR,
    who: DAD.name,
    app: 'Claude',
  };
  return soap ? [addition(items, soap, facts)] : [];
});

/** Adds the row, and enters that in the change log. */
export function addWithUndo<Row>(
  household: Household,
  bin: Bin<Row>,
  row: Row,
  facts: Facts,
): ConnectorChange {
  // The row is added first, so the snapshot is taken of the row as the bin returned it.
  const change = addition(bin, bin.add(row), facts);
  changesOf(household).push(change);
  return change;
}

/**
 * The common gate for undo and redo. Undoing a change twice is answered with 409 and “That is
 * already undone.”
 */
function changeIn(call: Call<'id'>, state: Change['state']): Change {
  needGrownup(call);
  const change = find(changesOf(call.household), call.params.id, 'change');
  return change.state === state ? change : refuse(409, `That is already ${change.state}.`);
}

export const changeRoutes = [
  get('/v1/connector/changes', (call): ChangesAnswer => {
    needGrownup(call);
    const { rows, next } = pageBefore(changesOf(call.household), call.query.before);
    return { changes: rows, next };
  }),

  post('/v1/connector/changes/:id/undo', (call) => {
    const change = changeIn(call, 'done');
    // This can refuse, so the state is set afterwards and a refused change stays done.
    change.undo();
    change.state = 'undone';
    change.undone_by = signature(call.grant);
  }),

  post('/v1/connector/changes/:id/redo', (call) => {
    const change = changeIn(call, 'undone');
    change.redo();
    change.state = 'done';
    change.undone_by = null;
  }),
];
