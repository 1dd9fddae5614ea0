import { toggled } from '@/foundation/toggled';
import { Btn } from '@/foundation/ui/Btn';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { useSaveQueue } from '@/foundation/ui/hooks/useSaveQueue';
import { Row } from '@/foundation/ui/layout';
import { Section } from '@/foundation/ui/Section';
import { Err } from '@/foundation/ui/text';
import { plural } from '@/foundation/words';
import { loadBirthdays, saveReminders } from './calls';
import { MOST_REMINDERS, REMIND_DAYS, type BirthdaysInfo } from './records';

type Reminded = Pick<BirthdaysInfo, 'remind'>;

export function Reminders({ saved, onSaved }: { saved: number[]; onSaved: (remind: number[]) => void }) {
  const { error, setError, run } = useAction();
  const { unsaved, enqueue } = useSaveQueue<Reminded>({ remind: saved }, loadBirthdays);
  const { remind = saved } = unsaved;

  const send = ({ remind: chosen = [] }: Partial<Reminded>) =>
    saveReminders(chosen).then(() => onSaved(chosen));

  function toggle(days: number) {
    const chosen = toggled(remind, days);
    if (chosen.length > MOST_REMINDERS) setError(`Up to ${MOST_REMINDERS} reminders.`);
    else void run(() => enqueue({ remind: chosen }, send));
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
            onPress={() => toggle(days)}
          />
        ))}
      </Row>
      <Err msg={error} />
    </Section>
  );
}
