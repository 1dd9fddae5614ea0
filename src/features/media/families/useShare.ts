import type { Loaded } from '@/foundation/ui/hooks/useLoad';
import { useSaveQueue } from '@/foundation/ui/hooks/useSaveQueue';
import { loadShare, type ConnectionsPage } from './calls';
import type { FullShare } from './records';

export type Family = ConnectionsPage['links']['families'][number];

function withShare(page: ConnectionsPage, familyId: string, change: Partial<FullShare>): ConnectionsPage {
  const families = page.links.families.map((family) =>
    family.id === familyId ? { ...family, share: { ...family.share, ...change } } : family,
  );
  return { ...page, links: { ...page.links, families } };
}

/** What one connected family sees of us. A tap shows at once, and goes back when the server refuses it. */
export function useShare(
  { id, share }: Family,
  { write, edit }: Pick<Loaded<ConnectionsPage>, 'write' | 'edit'>,
) {
  const { unsaved, enqueue } = useSaveQueue(share, () => loadShare(id));

  function change(to: Partial<FullShare>, send: () => Promise<unknown>, note: string) {
    async function save(saved: Partial<FullShare>) {
      await send();
      edit((page) => withShare(page, id, saved));
    }
    return write(() => enqueue(to, save), note);
  }

  return { share: { ...share, ...unsaved }, change };
}
