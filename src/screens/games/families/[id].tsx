import { GamePage } from '@/features/games/families/GamePage';
import { useParams } from '@/foundation/ui/hooks/useParams';
import { useTheme } from '@/foundation/ui/theme';

export default function FamilyGame() {
  useTheme();
  const { id = '' } = useParams<'id'>();
  return <GamePage key={id} id={id} />;
}
