import { Btn } from '@/foundation/ui/Btn';
import { Row } from '@/foundation/ui/layout';
import { Section } from '@/foundation/ui/Section';
import { H, P } from '@/foundation/ui/text';
import { FieldRow } from '../../kit/FieldRow';
import type { SettingsForm } from './useSettingsForm';

const CAP_DIGITS = 5;

export function WhoCard({ form, savedCap }: { form: SettingsForm; savedCap: number }) {
  const { kidsCanAsk, keepHistory, usedThisMonth, serverReady } = form.shown;

  const toggle = (on: boolean, label: string, onPress: () => unknown) => (
    <Row>
      <Btn label={label} on={on} disabled={!serverReady} onPress={onPress} />
    </Row>
  );

  return (
    <Section
      title="4. Who can ask"
      sub="Grown-ups can always ask and make changes. Kids, and the kitchen screen without a grown-up’s turn, can only ask questions (no changes), with simpler answers."
    >
      {toggle(kidsCanAsk, kidsCanAsk ? '✅ Kids can ask' : 'Kids can’t ask', form.toggleKids)}
      <FieldRow
        label="Questions a month (the whole family)"
        keyboardType="number-pad"
        maxLength={CAP_DIGITS}
        value={form.capText}
        onChangeText={form.typeCap}
      >
        {form.capChanged && (
          <>
            <Btn label="Save limit" kind="primary" disabled={!serverReady} onPress={form.saveCap} />
            <Btn label="Undo" onPress={form.undoCap} />
          </>
        )}
      </FieldRow>
      <P
        muted
      >{`Used this month: ${usedThisMonth} of ${savedCap}. This protects your bill. There is also a limit of 10 questions a minute.`}</P>
      <H aria-level={3}>History</H>
      {toggle(keepHistory, keepHistory ? '✅ Keep history' : 'Don’t keep history', form.toggleKeep)}
      <P muted>
        Off: Hobri keeps only who asked, when, and how much it used, never the words. On: questions and
        answers are kept here for grown-ups (turning it off deletes them).
      </P>
    </Section>
  );
}
