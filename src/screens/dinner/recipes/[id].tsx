import { RecipesScreen } from '@/features/dinner/recipes/list/RecipesScreen';
import { useParams } from '@/foundation/ui/hooks/useParams';

export default function RecipeLink() {
  const { id } = useParams<'id'>();
  return <RecipesScreen key={id} start={id ? { kind: 'detail', id } : undefined} />;
}
