import { useState } from 'react';
import { now } from '@/foundation/clock/clock';
import { fmtTime, isKnownZone } from '@/foundation/clock/familyTime';
import { Btn } from '@/foundation/ui/Btn';
import { Field } from '@/foundation/ui/Field';
import { Row } from '@/foundation/ui/layout';
import { Section } from '@/foundation/ui/Section';
import { P } from '@/foundation/ui/text';
import type { AdminProps } from '../kit/AdminScreen';
import { FieldRow } from '../kit/FieldRow';
import { useNameDraft } from '../kit/useNameDraft';
import { findZones, zoneName } from './zones';

export function FamilyName({ s, save }: AdminProps) {
  const draft = useNameDraft(s.name, (name) => save({ name }, 'Name saved.'));
  const [city, setCity] = useState('');
  const offers = findZones(s.zones, city);
  const timeThere = isKnownZone(s.tz) ? fmtTime(now(), {}, s.tz) : '';

  function pick(tz: string) {
    setCity('');
    return save({ tz }, `Time zone is now ${zoneName(tz)}.`);
  }

  return (
    <Section title="🏠 Family">
      <FieldRow label="Family name" maxLength={80} value={draft.text} onChangeText={draft.setText}>
        <Btn label="Save name" kind="primary" disabled={!draft.changed} onPress={draft.save} />
      </FieldRow>
      <P>
        Time zone: <P bold>{zoneName(s.tz)}</P> <P muted>(it’s {timeThere} there)</P>
      </P>
      <P muted>“Today” for chores, pay day, alarms and the calendar follows this.</P>
      <Field
        label="Change time zone (type a city)"
        inputMode="search"
        placeholder="Chicago, London, Sydney…"
        autoCapitalize="none"
        value={city}
        onChangeText={setCity}
      />
      {offers && (
        <Row>
          {offers.map((zone) => (
            <Btn key={zone} label={zoneName(zone)} onPress={() => pick(zone)} />
          ))}
          {offers.length === 0 && <P muted>No time zone matches that. Try the biggest city near you.</P>}
        </Row>
      )}
    </Section>
  );
}
