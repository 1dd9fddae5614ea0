import { toggled } from '@/foundation/toggled';
import { Btn } from '@/foundation/ui/Btn';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { Row } from '@/foundation/ui/layout';
import { Section } from '@/foundation/ui/Section';
import { Err } from '@/foundation/ui/text';
import { plural } from '@/foundation/words';
import { saveReminders } from './calls';
import { MOST_REMINDERS, REMIND_DAYS } from './records';

export function Reminders({ remind, onSaved }: { remind: number[]; onSaved: () => Promise<void> }) {
  const { busy, error, setError, run } = useAction();

  function toggle(days: number) {
    const chosen = toggled(remind, days);
    if (chosen.length > MOST_REMINDERS) setError(`Up to ${MOST_REMINDERS} reminders.`);
    else void run(() => saveReminders(chosen).then(onSaved));
  }

  return (
    <Section
      title="🔔 Reminders"
      sub="A chip on the kitchen screens and a message to grown-ups’ phones this many days before each birthday."
    >
      <Row>
        {REMIND_DAYS.map((days) => (
          <Btn
            key={days}
            label={plural(days, 'day')}
            on={remind.includes(days)}
            // The list is written whole, so a second tap must wait for the first to show in it.
            disabled={busy}
            onPress={() => toggle(days)}
          />
        ))}
      </Row>
      <Err msg={error} />
    </Section>
  );
}
