import { P } from '@/foundation/ui/text';
import { c } from '@/foundation/ui/theme';
import { dotted } from '@/foundation/words';
import type { LifeSurprise } from '../records';
import { economyOf, money } from '../rules/money';
import { PopCard } from './layout';
import { Emoji, Headline, Line, Strong } from './text';

function costLine(econ: string, { cost, fromJar, fromWallet, fromGoal }: LifeSurprise): string {
  return dotted(
    cost > 0 ? `It cost ${money(econ, cost)}` : `You got ${money(econ, -cost)}`,
    !!fromJar && `🐷 savings paid ${money(econ, fromJar)}`,
    !!fromWallet && `👛 wallet ${money(econ, fromWallet)}`,
    !!fromGoal && `🎯 goal ${money(econ, fromGoal)}`,
  );
}

interface Props {
  s: LifeSurprise;
  econ: string;
  /** Leaves out the cost line. In the family game the message already says the cost. */
  brief?: boolean;
}

export function SurpriseCard({ s, econ, brief }: Props) {
  return (
    <PopCard color={c.slate}>
      <Emoji>{s.card.emoji}</Emoji>
      <Headline>{s.card.title}</Headline>
      <Line centred>{s.card.say[economyOf(econ)]}</Line>
      {!brief && s.cost !== 0 && <Line centred>{costLine(econ, s)}</Line>}
      <Line centred>
        <Strong color={s.savingsHelped ? c.basil : undefined}>
          {s.savingsHelped && !brief ? `☂️ ${s.message}` : s.message}
        </Strong>
      </Line>
      {econ === 'real' && s.cost > 0 && <P muted>Game example: real costs vary.</P>}
    </PopCard>
  );
}
