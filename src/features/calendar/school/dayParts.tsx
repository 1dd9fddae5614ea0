import { Text, View } from 'react-native';
import { personColor } from '@/foundation/ui/personColor';
import { c, legible, themed } from '@/foundation/ui/theme';
import { MEALS, type KidMeals, type SchoolKid } from './records';

export const kidOf = (kids: SchoolKid[], { personId }: KidMeals) =>
  kids.find((kid) => kid.personId === personId);

export function KidName({ kid, large }: { kid?: SchoolKid; large?: boolean }) {
  const color = legible(personColor(kid && { id: kid.personId, color: kid.color }));
  return <Text style={[s.text, s.bold, large && s.large, { color }]}>{kid?.name}</Text>;
}

/** A kid's name and main dishes. */
export function MealLine({ meals, kids, large }: { meals: KidMeals; kids: SchoolKid[]; large?: boolean }) {
  return (
    <View style={s.lines}>
      <KidName kid={kidOf(kids, meals)} large={large} />
      {MEALS.filter(({ meal }) => meals[meal]).map(({ meal, emoji }) => (
        <Text key={meal} numberOfLines={2} style={[s.text, large && s.large]}>
          {emoji} {meals[meal]?.main}
        </Text>
      ))}
    </View>
  );
}

/** What a `MealLine` shows, for a screen reader. */
export const mealWords = (meals: KidMeals, kids: SchoolKid[]) => [
  kidOf(kids, meals)?.name,
  ...MEALS.map(({ meal }) => meals[meal]?.main),
];

/** Nothing on a school day. */
export function DayOff({ off, large }: { off?: string | null; large?: boolean }) {
  if (!off) return null;
  return (
    <Text numberOfLines={large ? undefined : 2} style={[s.text, s.bold, s.off, large && s.large]}>
      🏠 {off}
    </Text>
  );
}

const s = themed(() => ({
  lines: { gap: 2 },
  text: { fontSize: 15, color: c.ink },
  large: { fontSize: 19 },
  bold: { fontWeight: '800' },
  off: { color: legible(c.basil) },
}));
