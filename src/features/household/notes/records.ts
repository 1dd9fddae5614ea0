export const MAX_NOTE_TEXT = 2000;

export interface StickyNote {
  id: string;
  text: string;
  /** A key of `NOTE_COLORS`. */
  color: string;
  /** Whom the note is for; null for everyone. */
  person_id?: string | null;
  person?: string | null;
  pinned: boolean;
  archived: boolean;
  created_at: string;
  created_by?: string | null;
}

/** The answer of GET /v1/notes, pinned notes first. */
export interface NotesPage {
  notes: StickyNote[];
}

/** What POST /v1/notes takes. */
export interface NoteBody {
  /** Left out for a new note. */
  id?: string;
  text: string;
  color: string;
  personId: string | null;
  pinned: boolean;
  archived: boolean;
}

export interface NoteDraft extends NoteBody {
  readOnly: boolean;
}
