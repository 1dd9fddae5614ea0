import { useState } from 'react';
import { Btn } from '@/foundation/ui/Btn';
import { Field } from '@/foundation/ui/Field';
import { useAction, type Run } from '@/foundation/ui/hooks/useAction';
import { ListRow } from '@/foundation/ui/ListRow';
import { Section } from '@/foundation/ui/Section';
import { P } from '@/foundation/ui/text';
import { themed } from '@/foundation/ui/theme';
import { setFeature } from '../calls';
import type { FeatureOverride, StaffFamilyView } from '../records';

const LONGEST_REASON = 200;

function confirmation(enabled: boolean | null): string {
  if (enabled === null) return 'Back to its default for this family.';
  return `Switched ${enabled ? 'on' : 'off'} for this family.`;
}

export function FeaturesCard({ view: { family, features }, write }: { view: StaffFamilyView; write: Run }) {
  const [reason, setReason] = useState('');
  const switchTo = (key: string, enabled: boolean | null) =>
    write(() => setFeature(family.id, key, enabled, reason), confirmation(enabled));
  return (
    <Section title="🧩 Features">
      <Field
        label="Reason (optional, for switches)"
        maxLength={LONGEST_REASON}
        value={reason}
        onChangeText={setReason}
      />
      {features.map((feature) => (
        <Feature key={feature.key} feature={feature} onSwitch={(enabled) => switchTo(feature.key, enabled)} />
      ))}
    </Section>
  );
}

interface FeatureProps {
  feature: FeatureOverride;
  onSwitch: (enabled: boolean | null) => Promise<unknown>;
}

function Feature({ feature: { name, on, staff, reason }, onSwitch }: FeatureProps) {
  const { busy, run } = useAction();
  const press = (enabled: boolean | null) => () => run(() => onSwitch(enabled));
  const buttons = (
    <>
      <Btn label="On" on={staff === true} rapid={false} busy={busy} onPress={press(true)} />
      <Btn label="Off" on={staff === false} rapid={false} onPress={press(false)} />
      {staff != null && <Btn label="Default" onPress={press(null)} />}
    </>
  );
  return (
    <ListRow label={name} buttons={buttons}>
      <P bold>{`${on ? '✅' : '—'} ${name}`}</P>
      {staff != null && (
        <P muted style={s.small}>
          {reason ? `set by Hobri: ${reason}` : 'set by Hobri'}
        </P>
      )}
    </ListRow>
  );
}

const s = themed(() => ({ small: { fontSize: 14 } }));
