import { mayChange, type Viewer } from '../kit/mayChange';
import type { NoteDraft, StickyNote } from './records';

export function newDraft(personId: string | null): NoteDraft {
  return { text: '', color: 'yellow', personId, pinned: false, archived: false, readOnly: false };
}

export function draftOf(note: StickyNote, viewer: Viewer): NoteDraft {
  const { id, text, color, pinned, archived } = note;
  return {
    id,
    text,
    color,
    personId: note.person_id,
    pinned,
    archived,
    readOnly: !mayChange(viewer, note.created_by),
  };
}
