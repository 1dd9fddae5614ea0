import { useState } from 'react';
import { View } from 'react-native';
import { Row } from '@/foundation/ui/layout';
import { P } from '@/foundation/ui/text';
import { dotted } from '@/foundation/words';
import { Muted, SectionTitle } from '../../kit/blocks';
import { DBtn } from '../../kit/buttons';
import { shortDay } from '../../kit/days';
import { versionsOf } from '../../kit/dishes';
import { cookedLine } from '../../kit/lines';
import type { Recipe, RecipeHistory } from '../records';

const FIRST_DAYS = 6;

export function History({ recipe }: { recipe: Recipe }) {
  const { id, history } = recipe;
  const versions = versionsOf(recipe);
  const [all, setAll] = useState(false);
  if (!history || history.times + history.dishTimes === 0) return null;
  const { times, last, dishTimes, dishLast, days } = history;
  const several = versions.length > 1;

  function dayLine({ day, made, recipeId, title }: RecipeHistory['days'][number]) {
    const version = versions.find((other) => other.id === recipeId)?.title ?? title;
    const which = recipeId === id ? `${version} (this one)` : version;
    return dotted(shortDay(day), made ? 'We made it' : 'Picked it', several && which);
  }

  return (
    <>
      <SectionTitle>When we had it</SectionTitle>
      <View>
        <P>{(several ? 'This version: ' : '') + (cookedLine(times, last) || 'Not yet')}</P>
        {several && <P>The whole dish: {cookedLine(dishTimes, dishLast)}</P>}
        {days.slice(0, all ? undefined : FIRST_DAYS).map((day, place) => (
          <Muted key={place}>{dayLine(day)}</Muted>
        ))}
      </View>
      {!all && days.length > FIRST_DAYS && (
        <Row>
          <DBtn size="small" label={`Show all ${days.length}`} onPress={() => setAll(true)} />
        </Row>
      )}
    </>
  );
}
