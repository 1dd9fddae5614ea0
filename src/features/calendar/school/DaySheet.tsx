import { Text, View } from 'react-native';
import { Btn } from '@/foundation/ui/Btn';
import { Card } from '@/foundation/ui/layout';
import { Tap } from '@/foundation/ui/Tap';
import { P } from '@/foundation/ui/text';
import { c, legible, themed } from '@/foundation/ui/theme';
import { longDay } from '../kit/dayNames';
import { Sheet } from '../kit/Sheet';
import { DayOff, KidName, kidOf } from './dayParts';
import { eventLine } from './lines';
import { MenuItems } from './MenuItems';
import type { MenuShown } from './PrintedMenu';
import { MEALS, type KidMeals, type SchoolDay, type SchoolKid, type SchoolWeek } from './records';
import { hasContent } from './topCard';

interface Props {
  day: SchoolDay;
  week: SchoolWeek;
  onMenu: (menu: MenuShown) => void;
  onClose: () => void;
}

/** A day's events and whole menus. */
export function DaySheet({ day, week: { kids, menuNames }, onMenu, onClose }: Props) {
  const printedOf = (kid: SchoolKid) =>
    [...new Set(kid.meals.map(({ menu }) => menu))].filter((menu) => day.realMenu[menu]);
  return (
    <Sheet open title={longDay(day.day)} onClose={onClose}>
      <DayOff off={day.off} large />
      {day.events.map((event, i) => (
        <P key={i}>{eventLine(event)}</P>
      ))}
      {day.meals.map((meals) => (
        <MealsCard key={meals.personId} day={day} meals={meals} kid={kidOf(kids, meals)} onMenu={onMenu} />
      ))}
      {!hasContent(day) && <P muted>Nothing for this day.</P>}
      {kids.flatMap((kid) =>
        printedOf(kid).map((menu) => (
          <Btn
            key={`${kid.personId} ${menu}`}
            label={`📄 ${kid.name}: the whole month (${menuNames[menu] ?? menu})`}
            onPress={() => onMenu({ menu, day: day.day, zoom: false })}
          />
        )),
      )}
      <Btn label="OK" kind="primary" onPress={onClose} />
    </Sheet>
  );
}

function MealsCard({
  day,
  meals,
  kid,
  onMenu,
}: Pick<Props, 'day' | 'onMenu'> & { meals: KidMeals; kid?: SchoolKid }) {
  return (
    <Card>
      <KidName kid={kid} large />
      {MEALS.map(({ meal, emoji, name }) => {
        const served = meals[meal];
        if (!served) return null;
        const menu = kid?.meals.find((eaten) => eaten.meal === meal)?.menu;
        const printed = kid && menu && day.realMenu[menu];
        const block = (
          <View key={meal} style={s.meal}>
            <P bold>
              {emoji} {name}
              {!!printed && <Text style={s.hint}>{'  ·  tap to see the real menu'}</Text>}
            </P>
            <MenuItems items={served.items} />
          </View>
        );
        if (!printed) return block;
        const title = `${kid.name}’s ${name.toLowerCase()}`;
        return (
          <Tap key={meal} onPress={() => onMenu({ menu, day: day.day, zoom: true, title })}>
            {block}
          </Tap>
        );
      })}
    </Card>
  );
}

const s = themed(() => ({
  meal: { gap: 2 },
  hint: { fontSize: 14, fontWeight: '600', color: legible(c.sky) },
}));
