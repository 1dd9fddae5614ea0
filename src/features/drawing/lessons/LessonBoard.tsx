import { useState } from 'react';
import { BoardEditor, type BoardHandle } from '../board/BoardEditor';
import { PictureButton } from '../export/buttons';
import { TB } from '../kit/tools';
import { useSaving } from '../kit/useSaving';
import { LESSON_H, LESSON_SCALE, LESSON_W } from './guides';
import type { DrawingLesson } from './lessons';
import { StepPanel, type LessonPlace } from './StepPanel';
import { TraceOutline } from './views';

const BOX = { w: LESSON_W * LESSON_SCALE, h: LESSON_H * LESSON_SCALE };

export function LessonBoard({ lesson }: { lesson: DrawingLesson }) {
  const [place, setPlace] = useState<LessonPlace>({ step: 0, finished: false });
  const [trace, setTrace] = useState(false);
  const saving = useSaving({ title: `My ${lesson.name.toLowerCase()}` });

  const buttons = ({ data, host }: BoardHandle) => (
    <>
      <TB label="Save" kind="primary" disabled={data.items.length === 0} onPress={saving.open} />
      <PictureButton host={host} box={data} title={lesson.name} />
    </>
  );

  return (
    <BoardEditor
      title={`${lesson.icon} ${lesson.name}`}
      box={BOX}
      notes={false}
      onChange={saving.changed}
      side={<StepPanel lesson={lesson} {...place} onChange={setPlace} />}
      extraTools={<TB label="👻 Trace" on={trace} onPress={() => setTrace(!trace)} />}
      guide={trace && <TraceOutline lesson={lesson} step={place.step} />}
      right={buttons}
      sheet={({ data }) => saving.sheet(data)}
    />
  );
}
