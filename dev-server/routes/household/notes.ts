import { NOTE_COLORS } from '@/features/household/kit/noteColors';
import type { NoteDraft, NotesPage, StickyNote } from '@/features/household/notes/records';
import { Bin } from '../../core/bin';
import { DAY, iso } from '../../core/clock';
import { needPerson } from '../../core/guards';
import type { Household } from '../../core/household';
import { newId } from '../../core/ids';
import { find, needOneOf, needText } from '../../core/refuse';
import { get, post } from '../../core/route';
import { perHousehold } from '../../core/state';
import { DAD, MOM, NORA, THEO } from '../../demo';
import { needOwner } from './checks';

type Note = Omit<StickyNote, 'person'>;

function sampleNotes(household: Household): Note[] {
  const note = (daysAgo: number, color: string, text: string, more?: Partial<Note>): Note => ({
    id: newId('note'),
    text,
    color,
    person_id: null,
    pinned: false,
    archived: false,
    created_at: iso(household.now() - daysAgo * DAY),
    created_by: MOM.id,
    ...more,
  });
  return [
    note(20, 'blue', 'The plumber comes between 8 and 10.', { archived: true }),
    note(9, 'yellow', 'The spare key is with the Garcias next door.', { pinned: true }),
    note(3, 'green', 'Theo, your library books go back on Thursday.', { person_id: THEO.id }),
    note(2, 'orange', 'Soup is in the fridge.\nThree minutes in the microwave, lid on!', {
      created_by: DAD.id,
    }),
    note(1, 'pink', 'Can Priya sleep over on Friday? Pleeease 🙏', {
      person_id: MOM.id,
      created_by: NORA.id,
    }),
  ];
}

export const notesOf = perHousehold((household) => new Bin(household.isDemo ? sampleNotes(household) : []));

/** Pinned first, then newest first. */
export function notesPage(household: Household): NotesPage {
  const notes = notesOf(household).live.map((note) => ({
    ...note,
    person: household.nameOf(note.person_id),
  }));
  return { notes: notes.reverse().sort((a, b) => Number(b.pinned) - Number(a.pinned)) };
}

export const noteRoutes = [
  get('/v1/notes', ({ household }) => notesPage(household)),

  post('/v1/notes', (call) => {
    const writer = needPerson(call);
    const notes = notesOf(call.household);
    const { id, text, color = 'yellow', personId, pinned, archived } = call.body<NoteDraft>();
    const fields = {
      text: needText(text, 'Write something first.'),
      color: needOneOf(color, Object.keys(NOTE_COLORS), 'Pick one of the colors.'),
      person_id: personId ? find(call.household.people, personId, 'person').id : null,
      pinned: Boolean(pinned),
      archived: Boolean(archived),
    };
    if (!id)
      return {
        id: notes.add({ id: newId('note'), ...fields, created_at: iso(call.now), created_by: writer.id }).id,
      };

    const note = find(notes.live, id, 'note');
    needOwner(call, note.created_by);
    Object.assign(note, fields);
    return { id };
  }),

  post('/v1/notes/:id/delete', (call) => {
    const notes = notesOf(call.household);
    const note = find(notes.live, call.params.id, 'note');
    needOwner(call, note.created_by);
    notes.remove(note);
  }),

  post('/v1/notes/:id/restore', (call) => {
    const notes = notesOf(call.household);
    const note = find(notes.all, call.params.id, 'note');
    needOwner(call, note.created_by);
    notes.restore(note);
  }),
];
