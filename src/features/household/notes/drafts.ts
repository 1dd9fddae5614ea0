import { mayChange, type Viewer } from '../kit/mayChange';
import type { NoteBody, NoteDraft, StickyNote } from './records';

export function newDraft(personId: string | null): NoteDraft {
  return { text: '', color: 'yellow', personId, pinned: false, archived: false, readOnly: false };
}

export function draftOf(note: StickyNote, viewer: Viewer): NoteDraft {
  return { ...savedBody(note), readOnly: !mayChange(viewer, note.created_by) };
}

export function savedBody({ id, text, color, person_id, pinned, archived }: StickyNote): NoteBody {
  return { id, text, color, personId: person_id ?? null, pinned, archived };
}

export function bodyOf({ id, text, color, personId, pinned, archived }: NoteDraft): NoteBody {
  return { id, text, color, personId, pinned, archived };
}
