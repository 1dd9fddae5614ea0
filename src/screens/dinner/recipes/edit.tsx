import { RecipesScreen } from '@/features/dinner/recipes/list/RecipesScreen';
import { useParams } from '@/foundation/ui/hooks/useParams';

export default function EditRecipe() {
  const { id } = useParams<'id'>();
  return <RecipesScreen key={id} start={{ kind: 'form', id: id || undefined }} />;
}
