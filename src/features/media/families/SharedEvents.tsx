import { router } from 'expo-router';
import { Btn } from '@/foundation/ui/Btn';
import { Labelled } from '@/foundation/ui/Labelled';
import { Row } from '@/foundation/ui/layout';
import { Tap } from '@/foundation/ui/Tap';
import { P } from '@/foundation/ui/text';
import { c, legible } from '@/foundation/ui/theme';
import { withEmoji } from '@/foundation/words';
import { eventDetails } from './dates';
import type { ConnectedFamily, FamilySharedEvent } from './records';

interface Props {
  family: ConnectedFamily;
  /** All that the household shares; null when they could not be loaded. */
  events: FamilySharedEvent[] | null;
  busy: boolean;
  onStop: (event: FamilySharedEvent) => unknown;
}

const openInCalendar = ({ id, next, day }: FamilySharedEvent) =>
  router.push({ pathname: '/calendar', params: { event: id, day: next || day } });

export function SharedEvents({ family: { id, share }, events, busy, onStop }: Props) {
  if (!events) {
    return (
      share.calEvents && (
        <P muted>Pick which events they see in the calendar: an event → More → Share with.</P>
      )
    );
  }

  const theirs = events.filter(({ link }) => link === id);
  return (
    <Labelled label="📅 Events you share with them">
      {theirs.length === 0 && (
        <P muted>
          None yet. To share one: Calendar → + Add to calendar (or tap an event) → ▼ More → Share with.
        </P>
      )}
      {theirs.length > 0 && !share.calEvents && (
        <P muted>Calendar events are off, so they don’t see these now.</P>
      )}
      {theirs.map((event) => (
        <Row key={event.id} aria-label={event.title}>
          <Tap role="link" onPress={() => openInCalendar(event)} style={{ flex: 1 }}>
            <P bold style={{ color: legible(c.sky) }}>
              {withEmoji(event)}
            </P>
            <P muted={!event.next}>{eventDetails(event)}</P>
          </Tap>
          <Btn label="Stop sharing" disabled={busy} onPress={() => onStop(event)} />
        </Row>
      ))}
    </Labelled>
  );
}
