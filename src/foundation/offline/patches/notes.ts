import { byId, patchOf } from './patch';

interface Note {
  id: string;
  person_id: string | null;
  person: string | null;
  created_by: string | null;
  created_at: string;
}

interface NoteBody {
  id?: string;
  text?: string;
  color?: string;
  personId?: string | null;
  pinned?: boolean;
  archived?: boolean;
}

export const saveNote = patchOf<{ notes?: Note[] }, NoteBody>(
  '/v1/notes',
  ({ notes }, { body, local, author, madeAt }) => {
    if (!Array.isArray(notes)) return;
    const fields = {
      text: body.text ?? '',
      color: body.color ?? 'yellow',
      person_id: body.personId ?? null,
      pinned: Boolean(body.pinned),
      archived: Boolean(body.archived),
    };
    if (!body.id) {
      notes.unshift({ id: local, ...fields, person: null, created_by: author, created_at: madeAt });
      return;
    }
    const note = byId(notes, body.id);
    if (!note) return;
    // Only the server knows the name of the note's new person.
    if (note.person_id !== fields.person_id) note.person = null;
    Object.assign(note, fields);
  },
);
