import { useState } from 'react';
import { useMe } from '@/foundation/session/useMe';
import { Row } from '@/foundation/ui/layout';
import { PlusMinus } from '@/foundation/ui/Stepper';
import { themed } from '@/foundation/ui/theme';
import { Muted } from '../kit/blocks';
import { DBtn } from '../kit/buttons';
import { firstMinutes, planLine, steppedMinutes } from './planWords';
import type { StepPlan } from './records';

interface Props {
  plan: StepPlan;
  /** Null goes back to the usual time. */
  onSet: (minutes: number | null) => unknown;
}

/** How long the step is planned to take, which a grown-up can change. */
export function PlanLine({ plan, onSet }: Props) {
  const { role } = useMe();
  const [minutes, setMinutes] = useState<number | null>(null);
  const editing = minutes !== null;
  if (editing && role !== 'grownup') setMinutes(null);

  function set(to: number | null) {
    setMinutes(null);
    onSet(to);
  }

  return (
    <>
      <Row>
        <Muted style={s.line}>⏲️ {planLine(plan)}</Muted>
        {!editing && (
          <DBtn grown size="small" label="✏️ Change time" onPress={() => setMinutes(firstMinutes(plan))} />
        )}
      </Row>
      {editing && (
        <Row>
          <PlusMinus
            show={`${minutes} min`}
            spoken={['Less time', 'More time']}
            textWidth={72}
            onStep={(by) => setMinutes(steppedMinutes(minutes, by))}
          />
          <DBtn size="small" kind="primary" label="Save" onPress={() => set(minutes)} />
          {!!plan.set && <DBtn size="small" label="Use the usual time" onPress={() => set(null)} />}
          <DBtn size="small" label="Cancel" onPress={() => setMinutes(null)} />
        </Row>
      )}
    </>
  );
}

const s = themed(() => ({
  line: { flexShrink: 1 },
}));
