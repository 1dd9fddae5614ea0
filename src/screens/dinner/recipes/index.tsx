import { RecipesScreen } from '@/features/dinner/recipes/list/RecipesScreen';

export default function Recipes() {
  return <RecipesScreen />;
}
