import { View } from 'react-native';
import type { Person } from '@/foundation/session/records';
import { Row } from '@/foundation/ui/layout';
import { Section } from '@/foundation/ui/Section';
import { Err, P } from '@/foundation/ui/text';
import { themed } from '@/foundation/ui/theme';
import { listed } from '@/foundation/words';
import { ChipChoice } from '../../kit/ChipChoice';
import type { MealLayer } from '../../settings/records';
import { MEALS, type Meal, type SchoolDistrict } from '../records';

interface Props {
  kids: Person[];
  layers: MealLayer[];
  /** Those that have been read. */
  menus: string[];
  /** Those that are read from now on. */
  kept: string[];
  /** Gives the menus their labels. */
  district?: SchoolDistrict;
  onPick: (personId: string, meal: Meal, menu: string | undefined) => unknown;
}

const mealOf = (kid: Person, name = 'meal') => `${kid.name}’s ${name.toLowerCase()}`;

export function MealLayersCard({ kids, layers, menus, kept, district, onPick }: Props) {
  const lost = kids.flatMap((kid) =>
    layers
      .filter(({ personId, menu }) => personId === kid.id && !kept.includes(menu))
      .map(({ meal }) => mealOf(kid, MEALS.find((each) => each.meal === meal)?.name)),
  );
  if (menus.length === 0 && lost.length === 0) return null;
  const labelOf = (menu: string) => district?.menus.find(({ key }) => key === menu)?.label ?? menu;
  const options = [[undefined, 'None'] as const, ...menus.map((menu) => [menu, labelOf(menu)] as const)];
  const menuOf = (kid: Person, meal: Meal) =>
    layers.find((layer) => layer.personId === kid.id && layer.meal === meal)?.menu;

  return (
    <Section title="Who eats which school meal" sub="Shows on the School screen and as layers in Calendar.">
      {lost.length > 0 && (
        <Err
          msg={`The menu for ${listed(lost)} isn’t read any more, so it leaves the School screen. Pick the menus to read, tap Fetch now, and choose again here.`}
        />
      )}
      {menus.length > 0 &&
        kids.map((kid) => (
          <View key={kid.id} style={s.kid}>
            <P bold>{kid.name}</P>
            {MEALS.map(({ meal, emoji, name }) => (
              <Row key={meal} aria-label={mealOf(kid, name)} style={s.row}>
                <P style={s.meal}>
                  {emoji} {name}
                </P>
                <ChipChoice
                  options={options}
                  value={menuOf(kid, meal)}
                  onChange={(menu) => onPick(kid.id, meal, menu)}
                />
              </Row>
            ))}
          </View>
        ))}
    </Section>
  );
}

const s = themed(() => ({
  kid: { gap: 8, paddingTop: 6 },
  row: { gap: 6 },
  meal: { minWidth: 120 },
}));
