import { useState } from 'react';
import { Btn } from '@/foundation/ui/Btn';
import { Row } from '@/foundation/ui/layout';
import { ProgressBar } from '@/foundation/ui/ProgressBar';
import { Section } from '@/foundation/ui/Section';
import { P } from '@/foundation/ui/text';
import { themed } from '@/foundation/ui/theme';
import { withEmoji } from '@/foundation/words';
import type { MoneyName } from '@/kits/money/records';
import { Stepper } from '@/kits/money/Stepper';
import { amountOf } from '@/kits/money/words';
import { ListLine } from '../kit/ListLine';
import { buyMinutes } from '../time/calls';
import type { ComputerTime } from '../time/records';
import type { Act, TabProps } from './act';
import { buyReward, setGoal } from './calls';
import type { Reward } from './records';
import { balanceOf, goalPercent } from './sums';

interface Shopper {
  balance: number;
  act: Act;
}

export function Shop({ summary, act }: TabProps) {
  const { goal, rewards, screen, settings } = summary;
  const balance = balanceOf(summary, 'token');
  return (
    <>
      {goal ? (
        <Goal goal={goal} balance={balance} act={act} />
      ) : (
        <P muted>Pick a goal from the shop to save up for.</P>
      )}
      <Section title="Shop">
        {rewards.length === 0 && <P muted>Nothing in the shop yet (grown-ups add rewards in Chores).</P>}
        {rewards.map((reward) => (
          <ListLine key={reward.id} title={withEmoji(reward)} aside={String(reward.cost)}>
            {reward.id !== goal?.id && (
              <Btn
                label="Make it my goal"
                onPress={() => act(setGoal(reward.id), `Goal set: ${reward.title}`)}
              />
            )}
            <Btn
              kind="primary"
              label="Buy"
              disabled={balance < reward.cost}
              onPress={() =>
                act(buyReward(reward.id), `You bought ${withEmoji(reward)}! A grown-up will hand it over.`)
              }
            />
          </ListLine>
        ))}
      </Section>
      {screen && <MoreTime screen={screen} main={settings.main} balance={balance} act={act} />}
    </>
  );
}

function Goal({ goal, balance, act }: Shopper & { goal: Reward }) {
  const percent = goalPercent(balance, goal.cost);
  return (
    <Section title={`My goal: ${withEmoji(goal)}`}>
      <ProgressBar label="Saved so far" percent={percent} />
      <Row style={s.apart}>
        <P bold>
          {balance >= goal.cost
            ? 'You have enough!'
            : `${balance} of ${goal.cost}: ${goal.cost - balance} more to go.`}
        </P>
        <Btn label="No goal" onPress={() => act(setGoal(null))} />
      </Row>
    </Section>
  );
}

const MINUTE_STEP = 5;

function MoreTime({ screen, main, balance, act }: Shopper & { screen: ComputerTime; main: MoneyName }) {
  const { price, maxBuy, bought } = screen;
  const [mins, setMins] = useState(10);
  // Grown-ups have emptied the number, so there is nothing to buy.
  if (price == null || maxBuy == null) return null;

  return (
    <Section
      title="More computer time"
      sub={`${amountOf(price, main)} a minute, up to ${maxBuy} extra minutes a day (${bought} bought today).`}
    >
      <Row>
        <Stepper
          value={mins}
          onChange={setMins}
          min={MINUTE_STEP}
          max={Math.max(MINUTE_STEP, maxBuy)}
          step={MINUTE_STEP}
          suffix=" min"
        />
        <Btn
          kind="primary"
          label={`Buy for ${mins * price}`}
          disabled={bought + mins > maxBuy || balance < mins * price}
          onPress={() => act(buyMinutes(mins), `${mins} more minutes!`)}
        />
      </Row>
    </Section>
  );
}

const s = themed(() => ({
  apart: { justifyContent: 'space-between' },
}));
