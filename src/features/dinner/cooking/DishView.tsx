import { useState } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';
import { Row } from '@/foundation/ui/layout';
import { Tap } from '@/foundation/ui/Tap';
import { H } from '@/foundation/ui/text';
import { themed } from '@/foundation/ui/theme';
import { WIDTH } from '@/foundation/ui/widths';
import { scaleLine } from '../kit/amounts/scaleLine';
import { Boxed, Muted, SectionTitle } from '../kit/blocks';
import { DBtn, TickBox } from '../kit/buttons';
import { dinnerPalette, HEAD } from '../kit/look';
import { useReadAloud } from '../kit/readAloud/useReadAloud';
import { ServingsBar } from '../kit/ServingsBar';
import { SureBtn } from '../kit/SureBtn';
import { AllSteps } from './AllSteps';
import { CurrentStep } from './CurrentStep';
import { onLastStep, type DishProps } from './handlers';

export function DishView({ dish, h }: DishProps) {
  const { width, height } = useWindowDimensions();
  const wide = width >= WIDTH.wide && width >= height;
  const ingredients = dish.ingredients.length > 0 && <IngredientTicks dish={dish} h={h} />;

  return (
    <>
      <Row>
        <View style={s.titles}>
          <H style={s.title}>{dish.title}</H>
          {!!dish.by && <Muted small>Started by {dish.by}</Muted>}
        </View>
        {!onLastStep(dish) && (
          <DBtn size={wide ? 'normal' : 'small'} label="✅ Done cooking" onPress={h.done} />
        )}
        <SureBtn
          size={wide ? 'normal' : 'small'}
          label="Stop cooking"
          question="Really stop?"
          onSure={h.stop}
        />
      </Row>
      <View style={wide ? s.columns : s.stack}>
        {wide && ingredients && <View style={s.narrowColumn}>{ingredients}</View>}
        <View style={[s.stack, wide && s.broadColumn]}>
          <Steps dish={dish} h={h} wide={wide} />
        </View>
        {!wide && ingredients}
      </View>
    </>
  );
}

function Steps({ dish, h, wide }: DishProps & { wide: boolean }) {
  const reading = useReadAloud();
  if (dish.steps.length === 0) {
    return (
      <>
        <Muted>This recipe has no steps written down.</Muted>
        <DBtn size="big" kind="green" label="✅ Done cooking" onPress={h.done} />
      </>
    );
  }
  return (
    <>
      <CurrentStep dish={dish} h={h} reading={reading} wide={wide} />
      <AllSteps dish={dish} h={h} reading={reading} />
    </>
  );
}

function IngredientTicks({ dish: { ingredients, servings, factor, ticked }, h }: DishProps) {
  const [tidy, setTidy] = useState(true);
  return (
    <Boxed style={s.ingredients}>
      <SectionTitle>Ingredients</SectionTitle>
      <ServingsBar
        written={servings}
        factor={factor}
        setFactor={(to) => h.change({ factor: to })}
        tidy={tidy}
        setTidy={setTidy}
      />
      <View>
        {ingredients.map((text, line) => {
          const on = ticked.includes(line);
          return (
            <Tap
              key={line}
              role="checkbox"
              on={on}
              onPress={() => h.change({ tick: { line, on: !on } })}
              style={s.line}
            >
              <TickBox on={on} />
              <Text style={[s.lineText, on && s.ticked]}>{scaleLine(text, factor, { tidy })}</Text>
            </Tap>
          );
        })}
      </View>
    </Boxed>
  );
}

const s = themed(() => {
  const p = dinnerPalette();
  return {
    titles: { flexGrow: 1, flexShrink: 1, minWidth: 240 },
    title: { ...HEAD, fontSize: 30 },
    stack: { gap: 12 },
    columns: { flexDirection: 'row', alignItems: 'flex-start', gap: 24 },
    narrowColumn: { flex: 2 },
    broadColumn: { flex: 3 },
    ingredients: { borderRadius: 20 },
    line: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44, paddingVertical: 4 },
    lineText: { flex: 1, minWidth: 0, fontSize: 19, color: p.ink },
    ticked: { textDecorationLine: 'line-through', color: p.faint },
  };
});
