import type { StyleProp, ViewStyle } from 'react-native';
import { toggled } from '@/foundation/toggled';
import type { Meal } from '../recipes/records';
import { Chip, Chips } from './buttons';
import { MEALS } from './meals';
import { toast } from './toast';

interface Props {
  value: Meal[];
  onChange: (meals: Meal[]) => void;
  style?: StyleProp<ViewStyle>;
}

/** Chips for choosing one or more meals. The last chosen one can't be switched off. */
export function MealChips({ value, onChange, style }: Props) {
  function toggle(meal: Meal) {
    const chosen = toggled(value, meal);
    const inOrder = MEALS.map(({ key }) => key).filter((key) => chosen.includes(key));
    if (inOrder.length > 0) onChange(inOrder);
    else toast('Pick at least one meal.');
  }

  return (
    <Chips style={style}>
      {MEALS.map(({ key, label }) => (
        <Chip key={key} label={label} on={value.includes(key)} onPress={() => toggle(key)} />
      ))}
    </Chips>
  );
}
