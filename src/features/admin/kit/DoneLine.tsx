import { P } from '@/foundation/ui/text';

/** Says what was just changed; nothing without a note. */
export function DoneLine({ note }: { note: string }) {
  if (!note) return null;
  return (
    <P bold role="status">
      ✅ {note}
    </P>
  );
}
