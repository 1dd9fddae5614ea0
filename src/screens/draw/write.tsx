import { useState } from 'react';
import { BoardSurface } from '@/features/drawing/board/BoardSurface';
import { DrawShell } from '@/features/drawing/kit/DrawShell';
import { TB } from '@/features/drawing/kit/tools';
import { useSideBySide, useSideways } from '@/features/drawing/kit/useSideBySide';
import { WithPanel } from '@/features/drawing/kit/WithPanel';
import { INK } from '@/features/drawing/writing/attempt';
import { CharBar } from '@/features/drawing/writing/CharBar';
import { Guide, Pointers } from '@/features/drawing/writing/Guide';
import { SET_LABEL, SETS } from '@/features/drawing/writing/letters';
import { modelAt, type Place } from '@/features/drawing/writing/progress';
import { usePractice } from '@/features/drawing/writing/usePractice';
import { useWriter } from '@/features/drawing/writing/useWriter';
import { WRITING_BOX } from '@/features/drawing/writing/writingArea';
import { WritingPanel } from '@/features/drawing/writing/WritingPanel';
import { useTheme } from '@/foundation/ui/theme';
import { HEIGHT } from '@/foundation/ui/widths';

const PEN_SIZE = 35;

export default function Write() {
  useTheme();
  const { wide, width, height } = useSideBySide();
  const sideways = useSideways();
  // The paper is no wider than it is high, so a low window has more room beside it.
  const panelWidth = Math.min(360, (sideways ? 0.4 : 0.3) * width);
  const [place, setPlace] = useState<Place>({ set: 'upper', index: 0 });
  const model = modelAt(place);
  const writer = useWriter(setPlace);
  const practice = usePractice(model, (outcome) =>
    writer.count({ set: place.set, ch: model.ch, ...outcome }),
  );
  function choose(chosen: Place) {
    writer.begin();
    setPlace(chosen);
  }

  const { accepted, red } = practice.attempt;
  const guiding = { ch: model, next: accepted.length, demo: practice.demo };

  const sets = SETS.map((set) => (
    <TB
      key={set}
      label={SET_LABEL[set]}
      on={set === place.set}
      kind={set === place.set ? undefined : 'gold'}
      onPress={() => choose({ set, index: 0 })}
    />
  ));

  return (
    <DrawShell title="✍️ Writing" right={sets}>
      <WithPanel
        last
        bars={<CharBar place={place} rows={writer.rows} onPick={choose} />}
        panel={
          <WritingPanel
            place={place}
            practice={practice}
            writer={writer}
            wide={wide && height >= HEIGHT.roomy}
            onMove={choose}
          />
        }
        panelWidth={wide ? panelWidth : undefined}
      >
        <BoardSurface
          box={WRITING_BOX}
          items={red ? [...accepted, red] : accepted}
          tool="pen"
          color={INK}
          size={PEN_SIZE}
          enabled={practice.canWrite}
          onTouch={writer.begin}
          onAdd={practice.tryStroke}
          guide={<Guide {...guiding} />}
          over={<Pointers {...guiding} />}
        />
      </WithPanel>
    </DrawShell>
  );
}
