import { useState } from 'react';
import { Btn } from '@/foundation/ui/Btn';
import { ChipRow } from '@/foundation/ui/ChipRow';
import { EmojiChips } from '@/foundation/ui/EmojiChips';
import { Card, Row } from '@/foundation/ui/layout';
import { P } from '@/foundation/ui/text';
import type { Story, StoryPage } from '../records';
import { PageCard } from './PageCard';
import { COVER_SCENES, LONGEST, MOST_PAGES, moved } from './story';
import { StoryField } from './StoryField';

/** The cover's card, and one for each page. */
export function StoryCards({ story, onChange }: { story: Story; onChange: (story: Story) => void }) {
  const [picking, setPicking] = useState<number | null>(null);
  const { pages } = story;
  const change = (fields: Partial<Story>) => onChange({ ...story, ...fields });

  /** Closes the emoji picker, which is tied to a position that another page may now hold. */
  function rearrange(next: StoryPage[]) {
    setPicking(null);
    change({ pages: next });
  }

  return (
    <>
      <Card>
        <StoryField
          label="Name of the story"
          placeholder="Our Trip to the Zoo"
          value={story.title}
          longest={LONGEST.title}
          onChange={(title) => change({ title })}
        />
        <StoryField
          label="What it’s about (optional)"
          placeholder="Being brave, a summer day…"
          value={story.about}
          longest={LONGEST.about}
          onChange={(about) => change({ about })}
        />
        <ChipRow label="Cover picture">
          <EmojiChips emoji={COVER_SCENES} value={story.scene} onChange={(scene) => change({ scene })} />
        </ChipRow>
        <P muted>Tip: the kids’ names make it their story.</P>
      </Card>
      {pages.map((page, i) => (
        <PageCard
          key={i}
          page={page}
          number={i + 1}
          picking={picking === i}
          onPick={() => setPicking(i)}
          onChange={(changed) => change({ pages: pages.map((other, n) => (n === i ? changed : other)) })}
          onMove={(step) => rearrange(moved(pages, i, step))}
          onRemove={pages.length > 1 ? () => rearrange(pages.filter((_, n) => n !== i)) : undefined}
        />
      ))}
      {pages.length < MOST_PAGES && (
        <Row>
          <Btn label="+ Add a page" onPress={() => rearrange([...pages, { scene: '', text: '' }])} />
        </Row>
      )}
    </>
  );
}
