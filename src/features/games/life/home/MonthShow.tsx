import { useState } from 'react';
import { Card } from '@/foundation/ui/layout';
import { H, P } from '@/foundation/ui/text';
import { c } from '@/foundation/ui/theme';
import { BigButton } from '@/kits/games/views/BigButton';
import { play } from '@/kits/speech/sounds';
import { BillRow } from '../kit/BillRow';
import { CoinPile, FlyingCoin } from '../kit/coins';
import { Columns, PopCard, Reveal } from '../kit/layout';
import { Spoken } from '../kit/scenes';
import { Source } from '../kit/Source';
import { SurpriseCard } from '../kit/SurpriseCard';
import { Headline, Line, Strong } from '../kit/text';
import type { LifeMonth, LifePerson } from '../records';
import { detailed } from '../rules/bands';
import { billSteps, coinValue, dollars } from '../rules/money';
import { MoneyLine } from '../town/MoneyLine';
import type { PlaceProps } from '../town/place';
import { coinsLeft, lastStep, monthLine, nextLabel, PAY_DAY, WAY_OUT } from './monthLines';

interface Props extends Pick<PlaceProps, 'p' | 'voice' | 'go' | 'back'> {
  m: LifeMonth;
  onClose: () => void;
}

/** Walks through a month that the server has already played. */
export function MonthShow({ m, p, voice, go, back, onClose }: Props) {
  const [step, setStep] = useState(PAY_DAY);
  const over = step >= lastStep(m);

  function next() {
    setStep(step + 1);
    play('tick');
  }

  return (
    <Spoken voice={voice} back={back} line={monthLine(m, step, p.band)}>
      <Columns>
        <PayCard m={m} p={p} step={step} />
        {step > PAY_DAY && <Bills m={m} p={p} step={step} />}
      </Columns>
      {step >= m.bills.length && (
        <Columns>
          <PopCard color={m.left >= 0 ? c.basil : c.mustard}>
            <Headline>
              {m.left >= 0 ? `✅ Left over: ${dollars(m.left)}` : `☂️ Short: ${dollars(-m.left)}`}
            </Headline>
            {m.left < 0 && (
              <>
                <Line centred>{WAY_OUT}</Line>
                <BigButton
                  emoji="🏫"
                  label="Go to Career Street"
                  color={c.sky}
                  onPress={() => go('career')}
                />
              </>
            )}
            {m.interest > 0 && <Line centred>🏦 Interest on your jar: +{dollars(m.interest)}</Line>}
            <MoneyLine p={p} />
          </PopCard>
          {step > m.bills.length && m.surprise && <SurpriseCard s={m.surprise} econ="real" />}
        </Columns>
      )}
      {over ? (
        <BigButton emoji="📬" label="Another month" color={c.tomato} filled onPress={onClose} />
      ) : (
        <BigButton emoji="➡️" label={nextLabel(m, step)} filled onPress={next} />
      )}
    </Spoken>
  );
}

interface PartProps {
  m: LifeMonth;
  p: LifePerson;
  step: number;
}

function PayCard({ m, p, step }: PartProps) {
  const { gross, federal, state, fica, takeHome, year } = m.pay;
  return (
    <Card style={{ flexGrow: 1 }}>
      <H>📬 Month {p.month}: pay day!</H>
      {detailed(p.band) ? (
        <>
          <Line>
            Pay before taxes (gross): <Strong>{dollars(gross)}</Strong>
          </Line>
          <Line>
            −&nbsp;Federal income tax {dollars(federal)} · −&nbsp;Illinois tax {dollars(state)} ·
            −&nbsp;Social Security and Medicare {dollars(fica)}
          </Line>
          <Line>
            Take-home pay: <Strong color={c.basil}>{dollars(takeHome)}</Strong> (estimate, {year} tax rules,
            simplified)
          </Line>
        </>
      ) : (
        <>
          <Line>
            Your paycheck: <Strong>{dollars(takeHome)}</Strong> (each coin is ${coinValue(takeHome)}; taxes
            already taken out, an estimate)
          </Line>
          <CoinPile count={coinsLeft(m, step)} />
        </>
      )}
      <Source s={m.wage.source} built={m.built} estimate={m.wage.estimate} short={!detailed(p.band)} />
    </Card>
  );
}

function Bills({ m, p, step }: PartProps) {
  const paid = billSteps(m.pay.takeHome, m.bills).slice(0, step + 1);
  return (
    <Card style={{ flexGrow: 1 }}>
      <H>🧾 Bills</H>
      {paid.map(({ bill, after }, i) => (
        <Reveal key={bill.id}>
          <BillRow bill={bill} econ="real" end={<P muted>left {dollars(after)}</P>}>
            <Source s={bill.source} estimate={bill.estimate} short={!detailed(p.band)} />
          </BillRow>
          {i === step && <FlyingCoin go={step} />}
        </Reveal>
      ))}
    </Card>
  );
}
