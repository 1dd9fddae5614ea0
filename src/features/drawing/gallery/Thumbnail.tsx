import { memo, useEffect, useState } from 'react';
import { same } from '@/foundation/ui/edit/cardEdit';
import { whenIdle } from '@/native/idle';
import { workQueue } from '@/native/workQueue';
import { BoardPicture } from '../board/items';
import { pageByKey } from '../colouring/pages';
import { ColorPicture } from '../colouring/pageViews';
import { MindPicture } from '../mind/MindPicture';
import type { DrawingData } from '../records';

export const THUMBNAIL = { width: 240, height: 168 };

interface Props {
  data: DrawingData;
  pageKey?: string;
}

const inOrder = workQueue();

/** False until the pictures before this one are painted. Drawn all at once, large ones would hold up every tap. */
function useTurnToDraw(): boolean {
  const [mayDraw, setMayDraw] = useState(false);
  useEffect(() => {
    let wanted = true;
    void inOrder(async () => {
      if (!wanted) return;
      await whenIdle();
      setMayDraw(true);
    });
    return () => {
      wanted = false;
    };
  }, []);
  return mayDraw;
}

function Picture({ data, pageKey }: Props) {
  if (!useTurnToDraw()) return null;
  if (data.kind === 'mind') return <MindPicture data={data} {...THUMBNAIL} />;
  if (data.kind === 'board') return <BoardPicture data={data} {...THUMBNAIL} />;
  const page = pageByKey(pageKey);
  return page && <ColorPicture page={page} ops={data.ops} {...THUMBNAIL} />;
}

/** Loading the gallery again brings the same drawings as new records, which are not drawn again. */
export const Thumbnail = memo(
  Picture,
  (before, now) =>
    before.pageKey === now.pageKey && (before.data === now.data || same(before.data, now.data)),
);
