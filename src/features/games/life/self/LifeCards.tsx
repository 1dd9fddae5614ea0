import { useState } from 'react';
import { c } from '@/foundation/ui/theme';
import { BigButton } from '@/kits/games/views/BigButton';
import { Stage } from '../kit/layout';
import { Spoken } from '../kit/scenes';
import { SurpriseCard } from '../kit/SurpriseCard';
import { Emoji, Line } from '../kit/text';
import type { LifeSurprise } from '../records';
import { saySurprise } from '../rules/lines';
import { MoneyLine } from '../town/MoneyLine';
import type { PlaceProps } from '../town/place';

const WELCOME = 'Life cards! Sometimes surprises happen. Savings in your piggy jar help. Tap to draw a card.';

export function LifeCards({ p, voice, act, back }: PlaceProps) {
  const [drawn, setDrawn] = useState<LifeSurprise[]>([]);
  const last = drawn.at(-1);

  async function draw() {
    const answer = await act('surprise');
    if (answer?.card) setDrawn([...drawn, answer]);
  }

  return (
    <Spoken voice={voice} back={back} line={last ? saySurprise(p.econ, last) : WELCOME}>
      <MoneyLine p={p} />
      {last ? (
        <SurpriseCard key={drawn.length} s={last} econ={p.econ} />
      ) : (
        <Stage color={c.slate}>
          <Emoji size={110}>🔧</Emoji>
          <Line centred>{WELCOME}</Line>
        </Stage>
      )}
      <BigButton
        emoji="🃏"
        label={last ? 'Draw another card' : 'Draw a card'}
        color={c.slate}
        filled
        onPress={draw}
      />
    </Spoken>
  );
}
