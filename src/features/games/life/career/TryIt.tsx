import { useState } from 'react';
import { P } from '@/foundation/ui/text';
import { c } from '@/foundation/ui/theme';
import { withArticle } from '@/foundation/words';
import { BigButton, SayAgain } from '@/kits/games/views/BigButton';
import { Pop } from '@/kits/games/views/Pop';
import type { Voice } from '@/kits/games/voice/useVoice';
import { BigRow, Scene, Stage } from '../kit/layout';
import { Emoji, Headline } from '../kit/text';
import { useSayOnce } from '../kit/useSayOnce';
import type { LifeCareer } from '../records';
import { jobName } from '../rules/lines';
import { workDay } from './careerLines';

interface Props {
  career: LifeCareer;
  voice: Voice;
  onDone: () => void;
}

/** Acts out a day of work, a step at a time. */
export function TryIt({ career, voice, onDone }: Props) {
  const [step, setStep] = useState(0);
  const steps = workDay(career);
  const over = step >= steps.length;
  const opening = step === 0 ? `A day as ${withArticle(jobName(career))}. ` : '';
  const line = over ? 'You did a whole day of work! Great job.' : `${opening}${steps[step]}`;
  useSayOnce(voice, line);

  const next = over
    ? { emoji: '✅', label: 'Done', onPress: onDone }
    : { emoji: '➡️', label: 'Next', onPress: () => setStep(step + 1) };
  return (
    <Scene>
      <Stage color={c.mustard} style={{ minHeight: 380 }}>
        <Pop key={step}>
          <Emoji size={120}>{over ? '🎉' : career.emoji}</Emoji>
        </Pop>
        <Headline>{line}</Headline>
        <P muted>{`${Math.min(step + 1, steps.length)} / ${steps.length}`}</P>
      </Stage>
      <BigRow>
        <SayAgain voice={voice} text={line} />
        <BigButton {...next} filled wide />
      </BigRow>
    </Scene>
  );
}
