import { G, Path, type GProps } from 'react-native-svg';
import { HUE } from '@/foundation/ui/colors';
import { c } from '@/foundation/ui/theme';
import { ROUND_LINE } from '../kit/paper';
import { Paper } from '../surface/Paper';
import { LESSON_H, LESSON_SCALE, LESSON_W } from './guides';
import { guidesOf, type DrawingLesson } from './lessons';

const LESSON_BOX = { w: LESSON_W, h: LESSON_H };
const PALE = '#B8ADA2';

function Guides({ steps, ...line }: GProps & Pick<DrawingLesson, 'steps'>) {
  return (
    <G {...ROUND_LINE} {...line}>
      {guidesOf(steps).map((d) => (
        <Path key={d} d={d} />
      ))}
    </G>
  );
}

const sizeFor = (width: number) => ({ width, height: Math.round((width * LESSON_H) / LESSON_W) });

export function FinishedPicture({ lesson, width }: { lesson: DrawingLesson; width: number }) {
  return (
    <Paper box={LESSON_BOX} {...sizeFor(width)}>
      <Guides steps={lesson.steps} stroke={HUE.ink} strokeWidth={5} />
    </Paper>
  );
}

interface AtStep {
  lesson: DrawingLesson;
  step: number;
}

/** The picture so far, with this step's lines standing out. */
export function StepPicture({ lesson: { steps }, step, width }: AtStep & { width: number }) {
  return (
    <Paper box={LESSON_BOX} {...sizeFor(width)}>
      <Guides steps={steps.slice(0, step)} stroke={PALE} strokeWidth={5} />
      <Guides steps={steps.slice(step, step + 1)} stroke={c.tomato} strokeWidth={7} />
    </Paper>
  );
}

/** The picture so far, dashed, at the size of the board. */
export function TraceOutline({ lesson: { steps }, step }: AtStep) {
  return (
    <Guides
      steps={steps.slice(0, step + 1)}
      transform={`scale(${LESSON_SCALE})`}
      stroke={PALE}
      strokeWidth={3}
      strokeDasharray="6 8"
      opacity={0.7}
    />
  );
}
