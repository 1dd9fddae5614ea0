import { useState } from 'react';
import { useMe } from '@/foundation/session/useMe';
import { Row } from '@/foundation/ui/layout';
import { PageNotLoaded } from '@/foundation/ui/NotLoaded';
import { Outcome } from '@/foundation/ui/Outcome';
import { HeaderBtn, Screen } from '@/foundation/ui/Screen';
import { Settling } from '@/foundation/ui/Settling';
import { c } from '@/foundation/ui/theme';
import { oreEmoji, useMoneyName } from '@/kits/money/names';
import { Market } from '../market/Market';
import { Money } from '../kit/Money';
import { Tabs } from '../kit/Tabs';
import { Computer } from '../time/Computer';
import { Reading } from '../time/Reading';
import { History } from './History';
import { PinOwed } from './PinOwed';
import type { BankSummary } from './records';
import { Savings } from './Savings';
import { Shop } from './Shop';
import { balanceOf } from './sums';
import { useAccount } from './useAccount';
import { Wallet } from './Wallet';

const TABS = [
  { key: 'wallet', label: 'Wallet', Panel: Wallet },
  { key: 'savings', label: 'Savings', Panel: Savings },
  { key: 'shop', label: 'Shop', Panel: Shop },
  { key: 'computer', label: 'Computer', Panel: Computer },
  { key: 'reading', label: 'Reading', Panel: Reading },
  { key: 'market', label: 'Market', Panel: Market },
  { key: 'history', label: 'History', Panel: History },
] as const;

export type BankTab = (typeof TABS)[number]['key'];

function isOffered(tab: BankTab, { screen, reading, features }: BankSummary): boolean {
  if (tab === 'computer') return !!screen;
  if (tab === 'reading') return !!reading;
  return tab !== 'market' || !!features.stock_market;
}

interface Props {
  kidId: string;
  start: BankTab;
  grownup?: boolean;
  onSwitch?: () => void;
  switchLabel?: string;
}

/** One person's bank. */
export function KidBank({ kidId, start, grownup = false, onSwitch, switchLabel = 'Other kid' }: Props) {
  const { me } = useMe();
  const { summary, error, note, act, clearOutcome } = useAccount(kidId);
  const [tab, setTab] = useState(start);
  useMoneyName();

  const right = onSwitch && <HeaderBtn label={switchLabel} onPress={onSwitch} />;
  if (!summary) {
    return (
      <Screen wide title="Bank" right={right}>
        <PageNotLoaded spinner error={error} />
      </Screen>
    );
  }

  function open(next: BankTab) {
    setTab(next);
    clearOutcome();
  }

  const { main, save } = summary.settings;
  const tabs = TABS.filter(({ key }) => isOffered(key, summary));
  const Panel = tabs.find(({ key }) => key === tab)?.Panel;
  return (
    <Screen wide title={kidId === me?.id ? 'My bank' : `${summary.person.name}’s bank`} right={right}>
      <Row>
        <Money
          n={balanceOf(summary, 'token')}
          label={`${main.name} to spend`}
          emoji={oreEmoji('token')}
          color={c.mustard}
        />
        <Money n={balanceOf(summary, 'save')} label={save.name} emoji={oreEmoji('save')} color={c.basil} />
      </Row>
      {!grownup && <PinOwed kid={summary.person} />}
      <Tabs tabs={tabs.map(({ key, label }) => [key, label])} value={tab} onChange={open} />
      <Outcome error={error} note={note} />
      <Settling key={tab} movedBy={[error, note, summary.goal?.id]}>
        {Panel && <Panel summary={summary} act={act} grownup={grownup} />}
      </Settling>
    </Screen>
  );
}
