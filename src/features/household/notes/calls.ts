import { post } from '@/foundation/server/api';
import { path } from '@/foundation/server/path';
import { useSwr } from '@/foundation/ui/hooks/useLoad';
import type { NoteDraft, NotesPage } from './records';

export const useNotes = () => useSwr<NotesPage>('/v1/notes');

/** Works offline too. */
export const saveNote = ({ id, text, color, personId, pinned, archived }: NoteDraft) =>
  post('/v1/notes', { id, text, color, personId, pinned, archived });

export const deleteNote = (id: string) => post(path`/v1/notes/${id}/delete`);
export const restoreNote = (id: string) => post(path`/v1/notes/${id}/restore`);
