import { Board, FamilyBoard } from '@/features/drawing/board/Board';
import { OpenSaved } from '@/features/drawing/kit/OpenSaved';
import { useParams } from '@/foundation/ui/hooks/useParams';
import { useTheme } from '@/foundation/ui/theme';

export default function Draw() {
  useTheme();
  const { id } = useParams<'id'>();
  if (!id) return <FamilyBoard />;
  return (
    <OpenSaved id={id} kind="board" failed={(error) => <Board error={error} />}>
      {(saved) => <Board start={saved.data} saved={saved} />}
    </OpenSaved>
  );
}
