import type { Person } from '@/foundation/session/records';
import type { StickyNote } from './records';

export interface NoteFilter {
  personId: string | null;
  archive: boolean;
}

/** Keeps the server's order. Notes for everyone show under every person. */
export function shownNotes(notes: StickyNote[], { personId, archive }: NoteFilter): StickyNote[] {
  return notes.filter(
    (note) => note.archived === archive && (!personId || !note.person_id || note.person_id === personId),
  );
}

export function noNotesText({ personId, archive }: NoteFilter, people: Person[], mayWrite: boolean): string {
  if (archive) return 'Nothing archived.';
  if (personId) return `No notes for ${people.find(({ id }) => id === personId)?.name ?? 'them'} yet.`;
  return mayWrite ? 'No notes yet. Tap “+ New note”.' : 'No notes yet.';
}
