import { toggled } from '@/foundation/toggled';
import { Btn } from '@/foundation/ui/Btn';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { useSaveQueue } from '@/foundation/ui/hooks/useSaveQueue';
import { Card, Row } from '@/foundation/ui/layout';
import { Err, H, P } from '@/foundation/ui/text';
import { loadGamesInfo } from '@/kits/games/calls';
import type { GamesPerson } from '@/kits/games/records';
import { saveReaders } from './calls';

const readersAmong = (people: GamesPerson[]) => ({
  readers: people.filter(({ role, reader }) => role === 'kid' && reader).map(({ id }) => id),
});

export function Readers({ people, onSaved }: { people: GamesPerson[]; onSaved: () => Promise<unknown> }) {
  const { error, run } = useAction();
  const saved = readersAmong(people);
  const { unsaved, enqueue } = useSaveQueue(saved, () =>
    loadGamesInfo().then((info) => readersAmong(info.people)),
  );
  const { readers } = { ...saved, ...unsaved };
  const kids = people.filter(({ role }) => role === 'kid');
  if (kids.length === 0) return null;

  const toggle = ({ id }: GamesPerson) =>
    run(() =>
      enqueue({ readers: toggled(readers, id) }, async (change) => {
        await saveReaders(change.readers ?? []);
        await onSaved();
      }),
    );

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
            label={`${readers.includes(kid.id) ? '📖' : '👂'} ${kid.name}`}
            on={readers.includes(kid.id)}
            onPress={() => toggle(kid)}
          />
        ))}
      </Row>
      <Err msg={error} />
    </Card>
  );
}
