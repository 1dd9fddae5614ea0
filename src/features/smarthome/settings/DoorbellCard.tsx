import { ChipRow } from '@/foundation/ui/ChipRow';
import { FlagChip } from '@/foundation/ui/FlagChip';
import { Card } from '@/foundation/ui/layout';
import { H, P } from '@/foundation/ui/text';
import type { HaItem, HaState } from '../entities/records';
import { MAX_TRIGGERS, type DoorbellRule } from '../policy/records';
import { couldRing } from './choices';
import { EntityChips } from './EntityChips';
import { OneOrNone } from './OneOrNone';
import type { Family } from './saves';

interface Props {
  entities: HaState[];
  cameras: HaItem[];
  family: Family;
}

export function DoorbellCard({ entities, cameras, family: { choices, keyOf, keepFam } }: Props) {
  const rule = choices.doorbell;
  const keep = (change: Partial<DoorbellRule>) => keepFam({ doorbell: { ...rule, ...change } });
  const flag = (name: 'person' | 'motion' | 'screens' | 'kids', label: string) => (
    <FlagChip label={label} on={rule[name]} onPress={() => keep({ [name]: !rule[name] })} />
  );
  const candidates = entities.filter(couldRing);
  const cameraKeys = cameras.map(({ id, name }) => ({ id: keyOf(id), name }));

  return (
    <Card>
      <H>🔔 Doorbell pop-up</H>
      <P muted>
        When it rings, the door camera fills the kitchen screens for a minute, with a chime. A Google Nest
        doorbell: pick its “chime” event (Help: Google Nest doorbell).
      </P>
      <P bold>Doorbell (what rings it)</P>
      {candidates.length ? (
        <EntityChips
          entities={candidates}
          keyOf={keyOf}
          picked={rule.triggers}
          max={MAX_TRIGGERS}
          onChange={(triggers) => keep({ triggers })}
        />
      ) : (
        <P muted>No doorbell or camera events in Home Assistant yet.</P>
      )}
      <ChipRow>
        {flag('person', 'Person seen counts too')}
        {flag('motion', 'Any motion counts too')}
      </ChipRow>
      <OneOrNone
        title="Show camera"
        none="The doorbell’s own (Nest)"
        options={cameraKeys}
        value={rule.camera}
        onChange={(camera) => keep({ camera })}
      />
      <OneOrNone
        title="If that picture doesn’t come in 2 seconds, show"
        none="Nothing else"
        options={cameraKeys}
        value={rule.fallback}
        onChange={(fallback) => keep({ fallback })}
      />
      <P bold>Pops up on</P>
      <ChipRow spoken="Pops up on">
        {flag('screens', 'Kitchen screens')}
        {flag('kids', 'Kids’ phones')}
      </ChipRow>
    </Card>
  );
}
