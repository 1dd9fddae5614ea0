import { createStore } from 'zustand/vanilla';
import { setMyPin } from '@/foundation/pins/calls';
import { SHORTEST_PIN } from '@/foundation/pins/pinLength';
import { byHand } from '@/foundation/server/byHand';
import { messageOf } from '@/foundation/server/errors';
import { forThisFamily, saveQueue } from '@/foundation/server/saveQueue';
import { mergeCard, same } from '@/foundation/ui/edit/cardEdit';
import { newest, overNewest } from '@/foundation/ui/edit/newest';
import { replay } from '@/foundation/ui/edit/replay';
import { digitsOf } from '@/foundation/words';
import { getSettings } from '@/kits/money/calls';
import { setMoneyLook } from '@/kits/money/names';
import type { DraftSettings, MoneySettings, SettingsAnswer } from '@/kits/money/records';
import { getKids } from '../account/calls';
import { postRow, postSettings, switchGrownups } from './calls';
import {
  BANK_CARDS,
  draftOf,
  keepShown,
  kidBody,
  withRow,
  type CardKey,
  type Change,
  type PersonRow,
} from './draft';

/** Where a note shows: under a card, or under one person's row. */
export type NotePlace = CardKey | 'theme' | 'defaults' | 'grownups' | 'pin' | `kid${string}`;

interface EditorState {
  saved: DraftSettings;
  edited: DraftSettings;
  grownups: boolean;
  savedRows: PersonRow[];
  rows: PersonRow[];
  pin: string;
  error: string;
  /** How the last write went. It stays until the next one. */
  note: { card: NotePlace; ok: boolean; text: string } | null;
}

export type Editor = ReturnType<typeof createEditor>;

const SAVED = '✓ Saved';

function changedRows({ rows, savedRows }: EditorState): PersonRow[] {
  return rows.filter(
    (row) => !savedRows.some((saved) => saved.id === row.id && same(kidBody(saved), kidBody(row))),
  );
}

export function isDirty(state: EditorState): boolean {
  return !same(state.edited, state.saved) || changedRows(state).length > 0 || state.pin !== '';
}

/** The bank settings in two copies, saved and edited. A write never carries another card's unsaved edits. */
export function createEditor(answer: SettingsAnswer, attempt = byHand) {
  const draft = (settings: MoneySettings) => draftOf(settings, answer.defaults);
  const opened = draft(answer.settings);
  const store = createStore<EditorState>(() => ({
    saved: opened,
    edited: opened,
    grownups: answer.grownups,
    savedRows: [],
    rows: [],
    pin: '',
    error: '',
    note: null,
  }));
  const { getState: get, setState: set } = store;
  const edit = (change: Change) => set({ edited: change(get().edited) });
  const inOrder = saveQueue();

  /** The record travels whole, so each post waits for the one before: two at once would undo each other. */
  function saveWith(change: Change): Promise<void> {
    set({ error: '' });
    const post = async () => {
      const found = await newest<MoneySettings>(get().saved, async () => (await getSettings()).settings);
      const shown = draft(found);
      const saved = change(shown);
      // Defaults that only fill the form are not sent, or a new theme would set what learning pays.
      await postSettings(replay<MoneySettings>(shown, saved, found));
      // What another phone has saved shows here, too, under this page's own edits.
      set((before) => ({ saved, edited: replay(before.saved, before.edited, saved) }));
      setMoneyLook(saved);
    };
    return inOrder(post);
  }

  async function noted(card: NotePlace, text: string, work: () => Promise<unknown>): Promise<void> {
    set({ note: null });
    try {
      await attempt(work);
      set({ note: { card, ok: true, text } });
    } catch (failure) {
      set({ note: { card, ok: false, text: messageOf(failure) } });
    }
  }

  async function inErrorLine(work: () => Promise<unknown>): Promise<boolean> {
    set({ error: '' });
    try {
      await attempt(work);
      return true;
    } catch (failure) {
      set({ error: messageOf(failure) });
      return false;
    }
  }

  async function fetchRows() {
    const { kids } = await getKids();
    set(({ rows, savedRows }) => ({ rows: keepShown(kids, rows), savedRows: keepShown(kids, savedRows) }));
  }

  async function sendRow(row: PersonRow) {
    const before = get().savedRows.find(({ id }) => id === row.id) ?? row;
    const find = async () => (await getKids()).kids.find(({ id }) => id === row.id);
    const saved = { ...row, ...(await overNewest(kidBody(before), kidBody(row), find)) };
    await postRow(saved);
    set(({ rows, savedRows }) => ({
      savedRows: withRow(savedRows, saved),
      rows: rows.map((shown) => (shown.id === row.id ? replay(row, shown, saved) : shown)),
    }));
  }

  async function sendPin() {
    await setMyPin(get().pin);
    set({ pin: '' });
  }

  return {
    store,
    edit,
    editRow: (row: PersonRow) => set({ rows: withRow(get().rows, row) }),
    typePin: (text: string) => set({ pin: digitsOf(text) }),
    loadRows: () => inErrorLine(fetchRows),
    undoCard: (card: CardKey) => edit((edited) => mergeCard(edited, get().saved, BANK_CARDS[card])),

    saveCard(card: CardKey) {
      const { edited, saved } = get();
      return noted(card, SAVED, () =>
        saveWith((current) => replay(saved, mergeCard(saved, edited, BANK_CARDS[card]), current)),
      );
    },

    /** A choice that saves at once, and shows only when it has been saved. */
    choose: (card: NotePlace, change: Change, text = SAVED) =>
      noted(card, text, async () => {
        await saveWith(change);
        edit(change);
      }),

    saveRow: (row: PersonRow) => noted(`kid${row.id}`, `✓ ${row.name} saved.`, () => sendRow(row)),
    savePin: () => noted('pin', '✓ Your PIN is set.', sendPin),

    flipGrownups() {
      const on = !get().grownups;
      const text = on
        ? '✓ On. Open yours in the bank with My bank.'
        : '✓ Off. Grown-ups’ banks are hidden (nothing is lost).';
      return noted('grownups', text, async () => {
        await switchGrownups(on);
        set({ grownups: on });
        await fetchRows();
      });
    },

    saveAll: () =>
      inErrorLine(async () => {
        const { edited, saved } = get();
        const toThisFamily = forThisFamily();
        if (!same(edited, saved)) await saveWith((current) => replay(saved, edited, current));
        for (const row of changedRows(get())) await toThisFamily(() => sendRow(row));
        if (get().pin.length >= SHORTEST_PIN) await toThisFamily(sendPin);
      }),
  };
}
