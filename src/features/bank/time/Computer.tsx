import { useState } from 'react';
import { Btn } from '@/foundation/ui/Btn';
import { Columns } from '@/foundation/ui/Columns';
import { useTicker } from '@/foundation/ui/hooks/useTicker';
import { Row } from '@/foundation/ui/layout';
import { Section } from '@/foundation/ui/Section';
import { P } from '@/foundation/ui/text';
import { c } from '@/foundation/ui/theme';
import { Stepper } from '@/kits/money/Stepper';
import type { Act, TabProps } from '../account/act';
import { BigClock } from './BigClock';
import { adjustMinutes, grantFinish, startComputer, stopComputer } from './calls';
import { allowanceLine, LOW_MS, msLeft, runsOnItsOwn } from './clock';
import { PcLog } from './PcLog';
import type { ComputerTime } from './records';

export function Computer({ summary: { screen, person }, act, grownup }: TabProps) {
  if (!screen) return null;
  return (
    <>
      <Columns>
        <Clock screen={screen} act={act} />
        {grownup && <AddOrTake act={act} />}
      </Columns>
      {grownup && <PcLog kidId={person.id} />}
    </>
  );
}

function titleOf({ running, pc }: ComputerTime): string {
  if (!running) return 'Computer time';
  return pc ? '💻 On the computer' : 'Computer time is on';
}

function Clock({ screen, act }: { screen: ComputerTime; act: Act }) {
  const left = msLeft(screen, useTicker(runsOnItsOwn(screen)));
  return (
    <Section title={titleOf(screen)}>
      <BigClock ms={left} color={left > LOW_MS ? c.basil : c.tomato} />
      <P muted>{allowanceLine(screen)}</P>
      {screen.running && screen.pc && (
        <P muted>Hobri PC time keeps this clock: it counts only while someone is really using the PC.</P>
      )}
      <Row>
        {screen.running ? (
          <Btn
            kind="danger"
            label="Stop"
            onPress={() => act(stopComputer(), ({ mins }) => `Stopped: ${mins} minutes used.`)}
          />
        ) : (
          <Btn
            kind="primary"
            label="Start"
            disabled={screen.left <= 0}
            onPress={() => act(startComputer())}
          />
        )}
      </Row>
    </Section>
  );
}

function AddOrTake({ act }: { act: Act }) {
  const [mins, setMins] = useState(15);
  return (
    <Section title="Grown-ups: add or take minutes (today)">
      <Row>
        <Stepper value={mins} onChange={setMins} min={-240} max={240} step={5} suffix=" min" />
        <Btn
          kind="primary"
          label={mins < 0 ? 'Take' : 'Add'}
          disabled={mins === 0}
          onPress={() => act(adjustMinutes(mins), 'Done.')}
        />
        <Btn label="Just finish (10 min)" onPress={() => act(grantFinish(), '10 more minutes to finish.')} />
      </Row>
    </Section>
  );
}
