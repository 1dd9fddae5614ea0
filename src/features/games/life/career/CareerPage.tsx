import { useState } from 'react';
import { Btn } from '@/foundation/ui/Btn';
import { Card, Row } from '@/foundation/ui/layout';
import { H, P } from '@/foundation/ui/text';
import { c } from '@/foundation/ui/theme';
import { dotted, withArticle, withEmoji } from '@/foundation/words';
import { BigButton } from '@/kits/games/views/BigButton';
import { BigRow, Columns, Stage } from '../kit/layout';
import { Spoken } from '../kit/scenes';
import { Source } from '../kit/Source';
import { Emoji, Headline, Line } from '../kit/text';
import type { LifeCareer, LifeCareers } from '../records';
import { detailed, showsNumbers } from '../rules/bands';
import { jobName } from '../rules/lines';
import type { PlaceProps } from '../town/place';
import { sayCareer, training } from './careerLines';
import { PayFacts } from './PayFacts';
import { TryIt } from './TryIt';

const YEARS_ESTIMATE = 'Years of school: a game estimate from the BLS categories.';

interface Props extends PlaceProps {
  career: LifeCareer;
  street: LifeCareers;
  onOpen: (career: LifeCareer) => void;
}

export function CareerPage({ p, voice, act, announce, back, career, street, onOpen }: Props) {
  const [trying, setTrying] = useState(false);
  const { band } = p;
  const { pay, ooh } = career;
  const related = career.related.flatMap((id) => street.careers.find((other) => other.id === id) ?? []);

  async function pick() {
    if (await act('career', { career: career.id }))
      announce(`You are ${withArticle(jobName(career))} now! Go home to work.`);
  }

  function endDay() {
    setTrying(false);
    void act('seen', { career: career.id, tried: true });
  }

  const page = (
    <Spoken voice={voice} back={back} line={sayCareer(career, band)}>
      <Columns>
        <Stage color={c.sky}>
          <Emoji>{career.emoji}</Emoji>
          <Headline role="heading" aria-level={2}>
            {career.title}
          </Headline>
          <Line centred>🛠️ {career.what}</Line>
          <Line centred>💛 {career.helps}</Line>
        </Stage>
        <Card style={{ flexGrow: 1, justifyContent: 'center' }}>
          {pay && <PayFacts pay={pay} band={band} />}
          {pay && showsNumbers(band) && (
            <Source s={pay.source} built={street.built} estimate={pay.estimate} short={!detailed(band)} />
          )}
          <Line>🎓 {dotted(showsNumbers(band) && career.education, training(career))}</Line>
          {ooh && detailed(band) && (
            <Source s={ooh} estimate={career.trainingYears > 0 ? YEARS_ESTIMATE : undefined} />
          )}
          <P muted>Every job matters. How much a job pays is not how much a person is worth.</P>
        </Card>
      </Columns>
      <BigRow>
        <BigButton emoji="🎬" label="Try it" color={c.mustard} wide onPress={() => setTrying(true)} />
        <BigButton
          emoji="💼"
          label={career.id === p.career?.id ? 'This is my job' : 'Pick this job'}
          filled
          wide
          onPress={pick}
        />
      </BigRow>
      {related.length > 0 && (
        <>
          <H>Jobs like this</H>
          <Row>
            {related.map((other) => (
              <Btn key={other.id} label={withEmoji(other)} onPress={() => onOpen(other)} />
            ))}
          </Row>
        </>
      )}
    </Spoken>
  );
  return trying ? <TryIt career={career} voice={voice} onDone={endDay} /> : page;
}
