import { useState } from 'react';
import { Btn } from '@/foundation/ui/Btn';
import { P } from '@/foundation/ui/text';
import { c } from '@/foundation/ui/theme';
import { withArticle } from '@/foundation/words';
import { BigButton } from '@/kits/games/views/BigButton';
import { Pop } from '@/kits/games/views/Pop';
import { payName } from '@/kits/money/names';
import { play } from '@/kits/speech/sounds';
import { useLifeStore } from '../calls';
import { Jar } from '../kit/Jar';
import { BigRow, Columns, Grid, Scene, Stage } from '../kit/layout';
import { PicCard } from '../kit/PicCard';
import { Spoken } from '../kit/scenes';
import { Emoji, Headline, Line } from '../kit/text';
import { useSayOnce } from '../kit/useSayOnce';
import type { LifeGoal, LifeItem } from '../records';
import { economyOf, money, turnsToGoal } from '../rules/money';
import type { PlaceProps } from '../town/place';
import { SAVING_STEPS, sayGoal, TURN, turns, turnsLeft } from './saving';

const CENTRED = { justifyContent: 'center' } as const;
const PICK = 'Pick something you want to save for.';

export function GoalPoster(props: PlaceProps) {
  const { p } = props;
  const wants = useLifeStore(p.person.id)?.items.filter(({ kind }) => kind === 'want') ?? [];
  const [choosing, setChoosing] = useState(!p.goal);
  const choose = () => setChoosing(true);
  return (
    <>
      {choosing && <Choosing {...props} wants={wants} onDone={() => setChoosing(false)} />}
      {!choosing &&
        (p.goal ? (
          <Poster {...props} goal={p.goal} onChoose={choose} />
        ) : (
          <NoGoal {...props} onChoose={choose} />
        ))}
    </>
  );
}

function NoGoal({ voice, back, onChoose }: PlaceProps & { onChoose: () => void }) {
  useSayOnce(voice, 'No goal yet.');
  return (
    <Scene>
      <BigRow>{back}</BigRow>
      <Stage color={c.plum}>
        <Emoji size={110}>🎯</Emoji>
        <BigButton emoji="🎯" label="Pick a goal" color={c.plum} filled onPress={onChoose} />
      </Stage>
    </Scene>
  );
}

interface PosterProps extends PlaceProps {
  goal: LifeGoal;
  onChoose: () => void;
}

function Poster({ p, voice, act, announce, back, goal, onChoose }: PosterProps) {
  const { econ, wallet } = p;
  const left = turnsLeft(goal);

  async function add(amount: number) {
    if (await act('move', { from: 'wallet', to: 'goal', amount })) play('chime');
  }

  async function claim() {
    const answer = await act('goal/claim');
    if (!answer) return;
    play('yay');
    const paid = answer.earned ? ` And ${withArticle(payName('learn', 1))} for your real bank!` : '';
    announce(`Hooray! You saved up and got ${goal.label}! Waiting and saving worked.${paid}`);
  }

  return (
    <Spoken voice={voice} back={back} line={sayGoal(econ, goal, p.goalDone)}>
      <Columns>
        <Stage color={c.plum}>
          <Jar
            saved={goal.saved}
            of={goal.price}
            emoji={goal.emoji}
            label={`${money(econ, goal.saved)} of ${money(econ, goal.price)}`}
            height={200}
          />
        </Stage>
        <Stage>
          <Headline>{goal.label}</Headline>
          <Line centred>
            Saving {money(econ, goal.perTurn)} each {TURN[economyOf(econ)]}
            {left > 0 && `: about ${left} more`}.
          </Line>
          <P muted>👛 Wallet: {money(econ, wallet)}</P>
          {p.goalDone ? (
            <Pop>
              <BigButton
                emoji="🎉"
                label={`Get my ${goal.label}!`}
                color={c.mustard}
                filled
                onPress={claim}
              />
            </Pop>
          ) : (
            <BigRow style={CENTRED}>
              {SAVING_STEPS[economyOf(econ)].slice(0, 3).map((step) => (
                <BigButton
                  key={step}
                  emoji="➕"
                  label={money(econ, step)}
                  disabled={wallet < step}
                  onPress={() => add(step)}
                />
              ))}
              <BigButton emoji="🔄" label="Change goal" color={c.slate} onPress={onChoose} />
            </BigRow>
          )}
        </Stage>
      </Columns>
    </Spoken>
  );
}

interface ChoosingProps extends PlaceProps {
  wants: LifeItem[];
  onDone: () => void;
}

function Choosing({ p: { econ }, voice, act, back, wants, onDone }: ChoosingProps) {
  const [want, setWant] = useState<LifeItem>();
  const line = want ? `${want.label}. How much do you want to save each ${TURN[economyOf(econ)]}?` : PICK;

  async function saveFor(item: LifeItem, perTurn: number) {
    await act('goal', { item: item.id, perTurn });
    onDone();
  }

  return (
    <Spoken key={want?.id} voice={voice} back={back} line={line}>
      {want ? (
        <Stage color={c.plum}>
          <Emoji size={110}>{want.emoji}</Emoji>
          <Headline>
            {want.label}: {money(econ, want.price)}
          </Headline>
          <Line>Save each {TURN[economyOf(econ)]}:</Line>
          <BigRow style={CENTRED}>
            {SAVING_STEPS[economyOf(econ)].map((step) => (
              <BigButton
                key={step}
                emoji="🎯"
                label={`${money(econ, step)} (${turns(econ, turnsToGoal(want.price, 0, step) ?? 0)})`}
                onPress={() => saveFor(want, step)}
              />
            ))}
          </BigRow>
          <Btn label="Pick something else" onPress={() => setWant(undefined)} />
        </Stage>
      ) : (
        <>
          <Headline>{PICK}</Headline>
          <Grid>
            {wants.map((item) => (
              <PicCard
                key={item.id}
                emoji={item.emoji}
                title={item.label}
                sub={money(econ, item.price)}
                color={c.plum}
                w={150}
                onPress={() => setWant(item)}
              />
            ))}
          </Grid>
        </>
      )}
    </Spoken>
  );
}
