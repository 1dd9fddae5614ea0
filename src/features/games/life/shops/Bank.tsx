import { StyleSheet, View } from 'react-native';
import { Card } from '@/foundation/ui/layout';
import { H, P } from '@/foundation/ui/text';
import { c } from '@/foundation/ui/theme';
import { BigButton } from '@/kits/games/views/BigButton';
import { play } from '@/kits/speech/sounds';
import { CoinPile } from '../kit/coins';
import { Jar } from '../kit/Jar';
import { BigRow, Columns, Stage } from '../kit/layout';
import { Spoken } from '../kit/scenes';
import { Line, Strong } from '../kit/text';
import { dollars, economyOf, jarLine, money, sayMoney } from '../rules/money';
import type { PlaceProps } from '../town/place';

const STEPS = { small: [1, 5], real: [10, 100, 500] };

export function Bank({ p, voice, act, announce, back }: PlaceProps) {
  const { econ, wallet, jar, interest } = p;
  const full = jarLine(econ, p.lastMonth?.billsTotal);
  const line =
    `The bank. Your piggy jar has ${sayMoney(econ, jar)}. Your wallet has ${sayMoney(econ, wallet)}. ` +
    `Money in the jar is ready for surprises.${interest ? ' Each month, the bank adds a little interest.' : ''}`;

  async function move(to: 'jar' | 'wallet', amount: number) {
    const answer = await act('move', { from: to === 'jar' ? 'wallet' : 'jar', to, amount });
    if (!answer) return;
    play('chime');
    const held = sayMoney(econ, answer.jar);
    announce(to === 'jar' ? `Into the jar! Now it has ${held}.` : `Back to the wallet. The jar has ${held}.`);
  }

  return (
    <Spoken voice={voice} back={back} line={line}>
      <Columns>
        <Stage style={s.holdings}>
          <Jar saved={jar} of={full} label={`🐷 ${money(econ, jar)}`} />
          <View style={s.wallet}>
            <Line>
              <Strong>👛 Wallet: {money(econ, wallet)}</Strong>
            </Line>
            {econ === 'small' && <CoinPile count={wallet} size={26} />}
            <P muted>
              {econ === 'small'
                ? `The jar's line is ${full} coins.`
                : `The jar's line is 3 months of bills (${dollars(full)}): a good rainy-day fund.`}
            </P>
          </View>
        </Stage>
        <Card style={s.counter}>
          <H>Put in the jar</H>
          <BigRow>
            {STEPS[economyOf(econ)].map((step) => (
              <BigButton
                key={step}
                emoji="🐷"
                label={`+${money(econ, step)}`}
                disabled={wallet < step}
                onPress={() => move('jar', step)}
              />
            ))}
            <BigButton
              emoji="💰"
              label="All of it"
              filled
              disabled={wallet <= 0}
              onPress={() => move('jar', wallet)}
            />
          </BigRow>
          <H>Take out</H>
          <BigRow>
            {STEPS[economyOf(econ)].map((step) => (
              <BigButton
                key={step}
                emoji="👛"
                label={`−${money(econ, step)}`}
                color={c.slate}
                disabled={jar < step}
                onPress={() => move('wallet', step)}
              />
            ))}
          </BigRow>
        </Card>
      </Columns>
      {interest && <P muted>🏦 Interest: {interest.label}</P>}
    </Spoken>
  );
}

const s = StyleSheet.create({
  holdings: { flexDirection: 'row', gap: 24 },
  wallet: { flex: 1, maxWidth: 320, gap: 12 },
  counter: { flexGrow: 1, justifyContent: 'center' },
});
