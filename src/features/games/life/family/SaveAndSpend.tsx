import { Btn } from '@/foundation/ui/Btn';
import { Card, Row } from '@/foundation/ui/layout';
import { H, P } from '@/foundation/ui/text';
import { BigButton } from '@/kits/games/views/BigButton';
import { Jar } from '../kit/Jar';
import { BigRow, Columns, Reveal } from '../kit/layout';
import { Headline } from '../kit/text';
import { detailed, showsNumbers } from '../rules/bands';
import { economyOf, money } from '../rules/money';
import { HomeNumbers } from './HomeNumbers';
import type { FamilyPlayer, LifeFamilyMonth, Offer, TurnOptions } from './records';
import type { Spending } from './steps';

const JAR_AMOUNTS = { small: [1, 3, 5], real: [100, 500, 1000] };

interface Props {
  player: FamilyPlayer;
  month: LifeFamilyMonth;
  options: TurnOptions;
  spending: Spending;
  onChange: (spending: Spending) => void;
}

/** The last step of a turn. */
export function SaveAndSpend(props: Props) {
  const { player, options, spending, onChange } = props;
  const { econ, wallet, goal } = player;
  const change = (part: Partial<Spending>) => onChange({ ...spending, ...part });
  const spare = wallet - spending.toJar;
  const roomPrice = options.rooms.find(({ id }) => id === spending.room)?.price ?? 0;
  return (
    <Reveal>
      <Columns>
        <>
          <H>🐷 Save in the jar</H>
          <BigRow>
            {JAR_AMOUNTS[economyOf(econ)].map((amount) => {
              const on = amount === spending.toJar;
              const label = `${on ? '✓ ' : ''}${money(econ, amount)}`;
              return (
                <BigButton
                  key={amount}
                  emoji="🐷"
                  label={label}
                  filled={on}
                  disabled={wallet < amount}
                  onPress={() => change({ toJar: on ? 0 : amount })}
                />
              );
            })}
          </BigRow>
          <H>🎯 Goal</H>
          {goal ? (
            <Jar
              saved={goal.saved}
              of={goal.price}
              emoji={goal.emoji}
              label={`${goal.label}: ${money(econ, goal.saved)} of ${money(econ, goal.price)}`}
              height={110}
            />
          ) : (
            <Offers
              offers={options.goals}
              econ={econ}
              chosen={spending.goal}
              onChoose={(id) => change({ goal: id })}
            />
          )}
          <H>🏡 Fix up your home</H>
          <Offers
            offers={options.rooms}
            econ={econ}
            budget={spare}
            chosen={spending.room}
            onChoose={(room) => change({ room })}
          />
        </>
        {options.home?.down != null && <BuyHome {...props} {...options.home} down={options.home.down} />}
      </Columns>
      <Headline>👛 After this: {money(econ, Math.max(0, spare - roomPrice))}</Headline>
    </Reveal>
  );
}

interface OffersProps {
  offers: Offer[];
  econ: string;
  budget?: number;
  chosen?: string;
  onChoose: (id?: string) => void;
}

function Offers({ offers, econ, budget = Infinity, chosen, onChoose }: OffersProps) {
  return (
    <Row>
      {offers.map(({ id, emoji, label, price }) => (
        <Btn
          key={id}
          label={`${emoji} ${label} ${money(econ, price)}`}
          on={id === chosen}
          // A project that a later saving has made too dear can still be taken back.
          disabled={id !== chosen && price > budget}
          onPress={() => onChoose(id === chosen ? undefined : id)}
        />
      ))}
    </Row>
  );
}

type BuyProps = Props & NonNullable<TurnOptions['home']> & { down: number };

function BuyHome({ player: { econ, band, jar }, month, spending, onChange, down, canBuy, buy }: BuyProps) {
  const rent = month.bills.find(({ id }) => id === 'rent')?.amount ?? null;
  const { buyHome } = spending;
  return (
    <Card>
      <H>🏠 Buy a home?</H>
      <P>
        {buy?.closing ? 'Down payment and closing costs' : 'Down payment'}: {money(econ, down)} from the piggy
        jar ({money(econ, jar)} saved).
      </P>
      {buy && showsNumbers(band) && <HomeNumbers b={buy} rent={rent} detail={detailed(band)} />}
      {canBuy ? (
        <Btn
          label={buyHome ? '✓ Buying it!' : '🏡 Buy it'}
          on={buyHome}
          onPress={() => onChange({ ...spending, buyHome: !buyHome })}
        />
      ) : (
        <P muted>Keep saving in the jar to buy.</P>
      )}
    </Card>
  );
}
