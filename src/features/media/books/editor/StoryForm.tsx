import { useEffect, useState } from 'react';
import { router } from 'expo-router';
import { same } from '@/foundation/ui/edit/cardEdit';
import { useUnsavedWith } from '@/foundation/ui/edit/useUnsaved';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { useFocused } from '@/foundation/ui/hooks/useFocused';
import { useTimeout } from '@/foundation/ui/hooks/useTimeout';
import { goBack } from '@/foundation/ui/navigation';
import { ask } from '@/foundation/ui/overlay/ask';
import { toast } from '@/foundation/ui/overlay/toast';
import { SheetButtons } from '@/foundation/ui/SheetButtons';
import { Err } from '@/foundation/ui/text';
import { deleteStory, restoreStory, saveStory } from '../calls';
import type { BookKey, Story } from '../records';
import { StoryCards } from './StoryCards';

/** The shelf opens only after Undo has stopped being offered. */
const BACK_TO_SHELF_MS = 8000;

/** `saved` is the story as the server has it under `id`, or a new story's start. */
export function StoryForm({ id, saved }: { id?: string; saved: Story }) {
  const [story, setStory] = useState(saved);
  const [deleted, setDeleted] = useState(false);
  const [savedKey, setSavedKey] = useState<BookKey>();
  const { run, error } = useAction();
  const focused = useFocused();
  const send = () => saveStory(saved, story, id);
  const letGo = useUnsavedWith(!same(story, saved), () => run(send));

  useTimeout(() => router.dismissTo('/books'), BACK_TO_SHELF_MS, { on: deleted && focused });

  // Open the reader only while this screen is on top, so that a slow save can't replace another screen.
  useEffect(() => {
    if (!savedKey || !focused) return;
    // Beneath the editor of a story that was there before, the reader still shows its old words.
    if (id && router.canDismiss()) router.dismiss();
    router.replace({ pathname: '/books/read', params: { key: savedKey } });
  }, [savedKey, focused, id]);

  async function saveAndRead() {
    const { key } = await send();
    letGo();
    setSavedKey(key);
  }

  function cancel() {
    letGo();
    goBack();
  }

  async function del(storyId: string) {
    if (!(await ask(`Delete “${story.title}”?`)) || !(await run(() => deleteStory(storyId)))) return;
    letGo();
    setDeleted(true);
    toast('Story deleted', () => restoreStory(storyId).then(() => toast('Back again 📖')));
  }

  return (
    <>
      <StoryCards story={story} onChange={setStory} />
      <Err msg={error} />
      <SheetButtons
        removeLabel="Delete"
        removeDisabled={deleted}
        onRemove={id ? () => del(id) : undefined}
        onCancel={cancel}
        onSave={() => run(saveAndRead)}
      />
    </>
  );
}
