import { useState } from 'react';
import { Btn } from '@/foundation/ui/Btn';
import { Choice } from '@/foundation/ui/Choice';
import { Row } from '@/foundation/ui/layout';
import { withEmoji } from '@/foundation/words';
import { Line, Strong } from '../kit/text';
import type { LifeCareer, LifeCareers, Titled } from '../records';

interface Props extends Pick<LifeCareers, 'careers' | 'industries'> {
  /** The chosen career's id, or the empty text. */
  value: string;
  onPick: (career: LifeCareer) => void;
}

const asOptions = <Row extends Titled>(rows: Row[]) => rows.map((row) => [row.id, withEmoji(row)] as const);

export function CareerPick({ careers, industries, value, onPick }: Props) {
  const [changing, setChanging] = useState(false);
  const [industry, setIndustry] = useState<string>();
  const chosen = careers.find(({ id }) => id === value);
  const offered = careers.filter((career) => career.industry === industry);
  const open = changing || !chosen;

  function pick(id: string) {
    const career = offered.find((one) => one.id === id);
    if (career) onPick(career);
    setIndustry(undefined);
    setChanging(false);
  }

  return (
    <>
      {chosen && (
        <Row>
          <Line>
            <Strong>✓ {withEmoji(chosen)}</Strong>
          </Line>
          {!open && <Btn label="Change job" onPress={() => setChanging(true)} />}
        </Row>
      )}
      {open && (
        <Choice
          options={asOptions(industries)}
          value={industry}
          onChange={(id) => setIndustry(id === industry ? undefined : id)}
        />
      )}
      {offered.length > 0 && (
        <Choice label="Pick one" options={asOptions(offered)} value={value} onChange={pick} />
      )}
    </>
  );
}
