import { H, P } from '@/foundation/ui/text';
import { c } from '@/foundation/ui/theme';
import { useComparison } from '../calls';
import { Columns, Stage } from '../kit/layout';
import { Spoken, Waiting } from '../kit/scenes';
import { Source } from '../kit/Source';
import { Emoji, Headline, Line } from '../kit/text';
import type { CompareColumn } from '../records';
import { dollars, grouped } from '../rules/money';
import type { PlaceProps } from '../town/place';
import { sayComparison } from './careerLines';

const COLUMN = 280;

export function Compare({ p, voice, back, a, b }: PlaceProps & { a: string; b: string }) {
  const comparison = useComparison(p.person.id, a, b);
  if (!comparison?.example) return <Waiting back={back}>Comparing…</Waiting>;

  const { life, same, example, built } = comparison;
  return (
    <Spoken voice={voice} back={back} line={sayComparison(comparison, example)}>
      <H>Same life ({life})</H>
      <Columns least={COLUMN}>
        {same.map((column) => (
          <Job key={column.career.id} column={column} life={life} />
        ))}
      </Columns>
      <H>Higher pay, but higher costs</H>
      <Columns least={COLUMN}>
        <Job column={example.higher} life={example.higherLife} />
        <Job column={example.lower} life={example.lowerLife} />
      </Columns>
      {same.map(({ career, wage }) => (
        <Source
          key={career.id}
          s={wage.source}
          built={built}
          estimate={wage.estimate && `${career.title}: ${wage.estimate}`}
        />
      ))}
      <P muted>
        Take-home pay is an estimate: federal and state income tax and Social Security and Medicare,
        simplified.
      </P>
    </Spoken>
  );
}

function Job({ column: { career, pay, billsTotal, left }, life }: { column: CompareColumn; life: string }) {
  return (
    <Stage style={{ gap: 4 }}>
      <Emoji size={44}>{career.emoji}</Emoji>
      <H>{career.title}</H>
      <P muted>{life}</P>
      <Line centred>
        Pay ${grouped(pay.gross)} → take-home ${grouped(pay.takeHome)} (estimate)
      </Line>
      <Line>Bills ${grouped(billsTotal)}</Line>
      <Headline color={left >= 0 ? c.basil : c.danger}>Left: {dollars(left)}</Headline>
    </Stage>
  );
}
