import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from '@/foundation/ui/theme';
import { ListCard, Muted } from '../../kit/blocks';
import { Star } from '../../kit/buttons';
import { cookedLine } from '../../kit/lines';
import { initial, recipePic } from '../../kit/pictures';
import { Plain } from '../../kit/text';
import { Thumb } from '../../kit/Thumb';
import type { RecipeSummary } from '../records';
import { Tags } from './Tags';
import { cardTags } from './filters';

interface Props {
  recipe: RecipeSummary;
  facts: string;
  onOpen: (recipe: RecipeSummary) => void;
  onStar: (recipe: RecipeSummary, on: boolean) => unknown;
}

export const RecipeCard = memo(function RecipeCard({ recipe, facts, onOpen, onStar }: Props) {
  useTheme();
  const { title, favorite, dishCooked, dishLastCooked } = recipe;
  const star = <Star of={title} on={favorite} onPress={(lit) => onStar(recipe, lit)} />;
  return (
    <ListCard a11y={title} also={[facts]} onPress={() => onOpen(recipe)} end={star}>
      <Thumb image={recipePic(recipe, true)} letter={initial(title)} />
      <View style={s.words}>
        <Plain bold>{title}</Plain>
        {!!facts && <Muted small>{facts}</Muted>}
        {dishCooked > 0 && <Muted small>{cookedLine(dishCooked, dishLastCooked)}</Muted>}
        <Tags tags={cardTags(recipe)} />
      </View>
    </ListCard>
  );
});

const s = StyleSheet.create({ words: { flex: 1, gap: 1 } });
