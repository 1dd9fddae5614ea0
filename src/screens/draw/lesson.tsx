import { LessonBoard } from '@/features/drawing/lessons/LessonBoard';
import { lessonAt } from '@/features/drawing/lessons/lessons';
import { useParams } from '@/foundation/ui/hooks/useParams';
import { useTheme } from '@/foundation/ui/theme';

export default function Lesson() {
  useTheme();
  const lesson = lessonAt(useParams<'n'>().n);
  return <LessonBoard key={lesson.name} lesson={lesson} />;
}
