import { Btn } from '@/foundation/ui/Btn';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { Card, Row } from '@/foundation/ui/layout';
import { Err, H, P } from '@/foundation/ui/text';
import type { GamesPerson } from '@/kits/games/records';
import { saveReaders } from './calls';

export function Readers({ people, onSaved }: { people: GamesPerson[]; onSaved: () => Promise<unknown> }) {
  const { busy, error, run } = useAction();
  const kids = people.filter(({ role }) => role === 'kid');
  if (kids.length === 0) return null;

  const toggle = (tapped: GamesPerson) =>
    run(async () => {
      const readers = kids.filter((kid) => (kid === tapped ? !kid.reader : kid.reader));
      await saveReaders(readers.map(({ id }) => id));
      await onSaved();
    });

  return (
    <Card>
      <H>Who can read?</H>
      <P muted>
        Kids who can’t read yet hear every question first, and the answers wait until it’s read. Answering
        faster than a question can be read is “rushing”: 3 times in a day loses a little brain and stops brain
        for the day.
      </P>
      <Row>
        {kids.map((kid) => (
          <Btn
            key={kid.id}
            label={`${kid.reader ? '📖' : '👂'} ${kid.name}`}
            on={!!kid.reader}
            // Each save sends the whole list, so a second one must not start from the old list.
            disabled={busy}
            onPress={() => toggle(kid)}
          />
        ))}
      </Row>
      <Err msg={error} />
    </Card>
  );
}
