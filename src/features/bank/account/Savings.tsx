import { useState } from 'react';
import { Btn } from '@/foundation/ui/Btn';
import { Row } from '@/foundation/ui/layout';
import { Section } from '@/foundation/ui/Section';
import { GrownupOk } from '@/kits/money/GrownupOk';
import type { Approval } from '@/kits/money/records';
import { Stepper } from '@/kits/money/Stepper';
import { amountOf } from '@/kits/money/words';
import type { TabProps } from './act';
import { putIn, setSavePct, takeOut } from './calls';
import { savingsLine, savingsTitle } from './savingsWords';

export function Savings(props: TabProps) {
  const { summary, act, grownup } = props;
  const { main, save } = summary.settings;
  const [amount, setAmount] = useState(1);
  const [asking, setAsking] = useState(false);
  const needsOk = !grownup && !summary.canTakeOut;

  async function moveOut(ok?: Approval) {
    if (await act(takeOut(amount, ok), `${amount} out of your ${save.name}.`)) setAsking(false);
  }

  return (
    <>
      <Section title={savingsTitle(save)} sub={savingsLine(save, main.name, summary.outDay)}>
        <Stepper value={amount} onChange={setAmount} max={10_000} />
        <Row>
          <Btn
            kind="primary"
            label={`Put ${amount} in`}
            onPress={() => act(putIn(amount), `${amount} into your ${save.name}!`)}
          />
          <Btn
            label={`Take ${amount} out${needsOk ? ' (grown-up)' : ''}`}
            onPress={() => (needsOk ? setAsking(true) : moveOut())}
          />
        </Row>
      </Section>
      {asking && (
        <GrownupOk
          title={`A grown-up says OK to take ${amount} out`}
          onOk={moveOut}
          onCancel={() => setAsking(false)}
        />
      )}
      <PayDay {...props} />
    </>
  );
}

function PayDay({ summary: { pay, savePct, settings }, act }: TabProps) {
  const [pct, setPct] = useState(savePct);
  const pot = settings.save.name;
  const line = pay
    ? `${amountOf(pay, settings.main)} every day. You choose how much goes straight into your ${pot}.`
    : 'No pay day set yet (a grown-up sets it).';
  return (
    <Section title="Pay day" sub={line}>
      <Row>
        <Stepper value={pct} onChange={setPct} min={0} max={100} step={10} suffix="%" />
        <Btn
          kind="primary"
          label="Save my choice"
          disabled={pct === savePct}
          onPress={() => act(setSavePct(pct), `${pct}% of each pay day goes to your ${pot}.`)}
        />
      </Row>
    </Section>
  );
}
