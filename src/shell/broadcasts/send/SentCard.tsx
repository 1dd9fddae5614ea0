import { fmtAt } from '@/foundation/clock/familyTime';
import { Card } from '@/foundation/ui/layout';
import { H, P } from '@/foundation/ui/text';
import type { SentBroadcast } from '../records';

const MOST_SHOWN = 15;

export function SentCard({ history }: { history: SentBroadcast[] }) {
  return (
    <Card>
      <H>Sent lately</H>
      {history.length === 0 && <P muted>Nothing sent yet.</P>}
      {history.slice(0, MOST_SHOWN).map(({ id, at, from, toAll, toNames, urgent, text }) => (
        <P key={id} muted>
          {fmtAt(at, { weekday: 'short', hour: 'numeric', minute: '2-digit' })} · {from || 'Someone'} →{' '}
          {toAll ? 'everyone' : toNames.join(', ')}: <P bold>{urgent ? `❗ ${text}` : text}</P>
        </P>
      ))}
    </Card>
  );
}
