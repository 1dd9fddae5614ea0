import { cutText } from '@/foundation/cutText';
import { Chip } from '@/foundation/ui/Chip';
import { ChipRow } from '@/foundation/ui/ChipRow';
import { Card, Row } from '@/foundation/ui/layout';
import { H } from '@/foundation/ui/text';
import type { StoryPage } from '../records';
import { LONGEST, SCENES } from './story';
import { StoryField } from './StoryField';

interface Props {
  page: StoryPage;
  /** Counted from 1. */
  number: number;
  picking: boolean;
  onPick: () => void;
  onChange: (page: StoryPage) => void;
  onMove: (step: -1 | 1) => void;
  /** Left out for a story's only page. */
  onRemove?: () => void;
}

export function PageCard({ page, number, picking, onPick, onChange, onMove, onRemove }: Props) {
  const title = `Page ${number}`;
  const setScene = (scene: string) => onChange({ ...page, scene });

  return (
    <Card aria-label={title}>
      <Row>
        <H style={{ flex: 1 }}>{title}</H>
        <Chip small label="↑" spoken="Move up" onPress={() => onMove(-1)} />
        <Chip small label="↓" spoken="Move down" onPress={() => onMove(1)} />
        {onRemove && <Chip small label="Remove" onPress={onRemove} />}
      </Row>
      <StoryField
        label="Picture (emoji)"
        placeholder="🐢🌊"
        value={page.scene}
        longest={LONGEST.scene}
        onChange={setScene}
      />
      {picking ? (
        <ChipRow>
          {SCENES.map((emoji) => (
            <Chip
              key={emoji}
              small
              label={emoji}
              onPress={() => setScene(cutText(page.scene + emoji, LONGEST.scene))}
            />
          ))}
          <Chip small label="Clear" onPress={() => setScene('')} />
        </ChipRow>
      ) : (
        <ChipRow>
          <Chip small label="Pick emoji…" onPress={onPick} />
        </ChipRow>
      )}
      <StoryField
        label="Words"
        placeholder="Once upon a time…"
        multiline
        value={page.text}
        longest={LONGEST.text}
        onChange={(text) => onChange({ ...page, text })}
      />
    </Card>
  );
}
