import { useState } from 'react';
import { useMe } from '@/foundation/session/useMe';
import { Row } from '@/foundation/ui/layout';
import { P } from '@/foundation/ui/text';
import { themed } from '@/foundation/ui/theme';
import { Muted } from '../kit/blocks';
import { DBtn, StepBtn } from '../kit/buttons';
import { asGrown, useGrown } from '../kit/grown';
import { firstMinutes, planLine, steppedMinutes } from './planWords';
import type { StepPlan } from './records';

interface Props {
  plan: StepPlan;
  /** Null goes back to the usual time. */
  onSet: (minutes: number | null) => unknown;
}

/** How long the step is planned to take, which a grown-up can change. */
export function PlanLine({ plan, onSet }: Props) {
  const grown = useGrown();
  const { role } = useMe();
  const [minutes, setMinutes] = useState<number | null>(null);
  const editing = minutes !== null && role === 'grownup';

  function set(to: number | null) {
    setMinutes(null);
    onSet(to);
  }

  return (
    <>
      <Row>
        <Muted style={s.line}>⏲️ {planLine(plan)}</Muted>
        {grown && !editing && (
          <DBtn size="small" label="✏️ Change time" onPress={asGrown(() => setMinutes(firstMinutes(plan)))} />
        )}
      </Row>
      {editing && (
        <Row>
          <StepBtn label="−" a11y="Less time" onPress={() => setMinutes(steppedMinutes(minutes, -1))} />
          <P bold aria-live="polite" style={s.value}>
            {minutes} min
          </P>
          <StepBtn label="+" a11y="More time" onPress={() => setMinutes(steppedMinutes(minutes, 1))} />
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
  value: { minWidth: 72, fontSize: 19, textAlign: 'center' },
}));
