import { router } from 'expo-router';
import { LoneBtn } from '@/foundation/ui/LoneBtn';
import { ask } from '@/foundation/ui/overlay/ask';
import { toast } from '@/foundation/ui/overlay/toast';
import { Section } from '@/foundation/ui/Section';
import { P } from '@/foundation/ui/text';
import { c } from '@/foundation/ui/theme';
import type { CardProps } from '../kit/cardProps';
import { ChipChoice } from '../kit/ChipChoice';
import { AccountProblems } from './AccountProblems';
import { saveSetting } from './calls';
import { REMIND_ALL_CHOICES, type CalendarSettings } from './records';

interface Props extends CardProps {
  settings: CalendarSettings | undefined;
}

const WRITE_CHOICES = [
  [true, 'Allow changes to outside calendars'],
  [false, 'Show only (never change them)'],
] as const;

export function RemindersCard({ settings, write }: Props) {
  async function choose(remindAll: number) {
    if (!(await write(() => saveSetting({ remindAll })))) return;
    const label = REMIND_ALL_CHOICES.find(([minutes]) => minutes === remindAll)?.[1];
    toast(remindAll ? `Reminders ${label} before 🔔` : 'Only events with their own reminder 🔔');
  }

  return (
    <Section title="Reminders">
      <P muted>
        Remind before every event that has a time (on every calendar, also outside ones). The kitchen screen
        rings; phones show it while Hobri is open. Events can still have their own reminder.
      </P>
      <ChipChoice options={REMIND_ALL_CHOICES} value={settings?.remindAll} color={c.plum} onChange={choose} />
    </Section>
  );
}

export function OutsideWritesCard({ settings, write }: Props) {
  async function choose(allowWrite: boolean) {
    if (
      !allowWrite &&
      !(await ask('Turn off changes to outside calendars? Changes not sent yet are dropped.'))
    )
      return;
    if (await write(() => saveSetting({ allowWrite })))
      toast(allowWrite ? 'Hobri may change two-way calendars' : 'Outside calendars are show-only now');
  }

  return (
    <Section title="iPhone and Google calendars">
      <P muted>
        Connect iCloud (iPhone) or Google calendars. Events made or changed in Hobri can go back to the phone.
      </P>
      <LoneBtn
        label="📱 iPhone and Google calendars"
        kind="primary"
        onPress={() => router.push('/calendar/sync')}
      />
      <AccountProblems />
      <ChipChoice options={WRITE_CHOICES} value={settings?.allowWrite} color={c.plum} onChange={choose} />
    </Section>
  );
}
