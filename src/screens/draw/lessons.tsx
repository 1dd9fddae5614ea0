import { router } from 'expo-router';
import { DrawShell } from '@/features/drawing/kit/DrawShell';
import { PictureCard, PictureCards } from '@/features/drawing/kit/PictureCards';
import { LESSONS } from '@/features/drawing/lessons/lessons';
import { FinishedPicture } from '@/features/drawing/lessons/views';
import { usePageWidth } from '@/foundation/ui/hooks/useWidth';
import { useTheme } from '@/foundation/ui/theme';
import { withArticle } from '@/foundation/words';

const FOUR_ABREAST = 900;
const PICTURE_WIDTH = 176;
/** What two cards side by side take of the page, besides their pictures. */
const AROUND_TWO = 64;

export default function Lessons() {
  useTheme();
  const pictureWidth = Math.min(PICTURE_WIDTH, Math.floor((usePageWidth() - AROUND_TWO) / 2));
  return (
    <DrawShell title="Learn to draw">
      <PictureCards maxWidth={FOUR_ABREAST}>
        {LESSONS.map((lesson, n) => (
          <PictureCard
            key={lesson.name}
            of={lesson}
            spoken={`Learn to draw ${withArticle(lesson.name)}`}
            onPress={() => router.push({ pathname: '/draw/lesson', params: { n } })}
          >
            <FinishedPicture lesson={lesson} width={pictureWidth} />
          </PictureCard>
        ))}
      </PictureCards>
    </DrawShell>
  );
}
