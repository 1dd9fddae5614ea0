import { useState } from 'react';
import { Card } from '@/foundation/ui/layout';
import { H, P } from '@/foundation/ui/text';
import { c } from '@/foundation/ui/theme';
import { BigButton, SayAgain } from '@/kits/games/views/BigButton';
import { play } from '@/kits/speech/sounds';
import { BigRow, Scene, Stage } from '../kit/layout';
import { Waiting } from '../kit/scenes';
import { Emoji, Headline, Line } from '../kit/text';
import { useSayOnce } from '../kit/useSayOnce';
import type { ItemKind, LifeItem, SortAnswer, SortMark } from '../records';
import { sortRound } from '../rules/sortRound';
import type { PlaceProps } from '../town/place';

const ROUND = 6;

interface Props extends Pick<PlaceProps, 'voice' | 'act'> {
  items: LifeItem[];
  onClose: () => void;
}

function sayMarks(marks: SortMark[]): string {
  const right = marks.filter((mark) => mark.right).length;
  return `You sorted them! ${right} of ${marks.length} match. Needs are things we must have, like food, a home and clothes. Wants are nice to have, like toys.`;
}

/** Needs or wants: six things to sort, which the server then marks. */
export function Sort({ items, voice, act, onClose }: Props) {
  const [things] = useState(() => sortRound(items, ROUND));
  // The last answer is never kept, so that it can be given again when sending fails.
  const [answers, setAnswers] = useState<SortAnswer[]>([]);
  const [sending, setSending] = useState(false);
  const [marks, setMarks] = useState<SortMark[]>();
  const thing = things[answers.length];
  const line = marks ? sayMarks(marks) : `${thing?.label}. Is it a need or a want?`;
  useSayOnce(voice, line, !!thing);

  const back = <BigButton emoji="🛒" label="Back to the store" filled onPress={onClose} />;
  if (!thing) return <Waiting back={back}>Nothing to sort yet.</Waiting>;

  const answer = async (as: ItemKind) => {
    const all = [...answers, { item: thing.id, as }];
    if (all.length < things.length) {
      setAnswers(all);
      play('tick');
      return;
    }
    setSending(true);
    setMarks((await act('sort', { answers: all }))?.marks);
    setSending(false);
  };

  return (
    <Scene>
      {marks ? (
        <Marks marks={marks} things={things} />
      ) : (
        <>
          <Stage color={c.mustard}>
            <Emoji size={140}>{thing.emoji}</Emoji>
            <Headline>{thing.label}</Headline>
          </Stage>
          <BigRow>
            <BigButton
              emoji="🍎"
              label="Need"
              wide
              filled
              disabled={sending}
              onPress={() => answer('need')}
            />
            <BigButton
              emoji="🎁"
              label="Want"
              color={c.plum}
              wide
              filled
              disabled={sending}
              onPress={() => answer('want')}
            />
          </BigRow>
        </>
      )}
      <BigRow>
        <SayAgain voice={voice} text={line} />
        {marks ? back : <Line>{`${answers.length + 1} / ${things.length}`}</Line>}
      </BigRow>
    </Scene>
  );
}

function Marks({ marks, things }: { marks: SortMark[]; things: LifeItem[] }) {
  return (
    <Card>
      <H>🧺 Needs and wants</H>
      {marks.map(({ item, kind, right }) => {
        const thing = things.find(({ id }) => id === item);
        return (
          <Line key={item}>
            {thing?.emoji} {thing?.label}: {kind === 'need' ? 'a need' : 'a want'} {right ? '✅' : '🤔'}
          </Line>
        );
      })}
      <P muted>
        Some things can be both: shoes are a need, fancy shoes can be a want. Talk about it together!
      </P>
    </Card>
  );
}
