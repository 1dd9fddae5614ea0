import { LoneBtn } from '@/foundation/ui/LoneBtn';
import { toast } from '@/foundation/ui/overlay/toast';
import { Section } from '@/foundation/ui/Section';
import { P } from '@/foundation/ui/text';
import type { CardProps } from '../kit/cardProps';
import { syncNow } from './calls';
import type { SyncOverview } from './records';

const stillWaiting = ({ accounts }: SyncOverview) =>
  accounts.some(({ calendars }) => calendars.some(({ notSynced }) => notSynced > 0));

interface Props extends CardProps {
  fresh: () => Promise<SyncOverview | undefined>;
}

export function TwoWayCard({ write, fresh }: Props) {
  async function sync() {
    const { ran } = await syncNow();
    const overview = await fresh();
    if (overview && stillWaiting(overview)) toast('Some changes still wait. Hobri keeps trying.');
    else toast(ran ? 'Synced' : 'Synced a moment ago. Try again in a minute.');
  }

  return (
    <Section title="How two-way works">
      <P muted>
        On a Two-way calendar, grown-ups can add, change and delete events in Hobri, and they go to the phone
        too. Kids can only look. Changes on the phone show in Hobri within about 5 minutes (or when the
        calendar opens).
      </P>
      <P muted>
        If an event was changed on the phone and in Hobri at the same time, the phone’s version wins and a
        note shows below.
      </P>
      <LoneBtn label="Sync now" onPress={() => write(sync)} />
    </Section>
  );
}
