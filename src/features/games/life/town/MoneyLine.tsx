import { Row } from '@/foundation/ui/layout';
import { c } from '@/foundation/ui/theme';
import { Line, Strong } from '../kit/text';
import type { LifePerson } from '../records';
import { fillPct, money } from '../rules/money';

export function MoneyLine({ p: { econ, wallet, jar, goal } }: { p: LifePerson }) {
  return (
    <Row aria-label="Money" style={{ columnGap: 18, rowGap: 0 }}>
      <Line>
        <Strong>👛 {money(econ, wallet)}</Strong>
      </Line>
      <Line>
        <Strong color={c.basil}>🐷 {money(econ, jar)}</Strong>
      </Line>
      {goal && (
        <Line>
          <Strong color={c.plum}>
            {goal.emoji} {fillPct(goal.saved, goal.price)}%
          </Strong>
        </Line>
      )}
    </Row>
  );
}
