import { useState } from 'react';
import { Row } from '@/foundation/ui/layout';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { P } from '@/foundation/ui/text';
import { dotted } from '@/foundation/words';
import { servingsOf } from '../../kit/amounts/amounts';
import { heldFactor } from '../../kit/amounts/servings';
import { Muted, SectionTitle } from '../../kit/blocks';
import { DBtn } from '../../kit/buttons';
import { useGrown } from '../../kit/grown';
import { cookedLine, nutriLine } from '../../kit/lines';
import { host, isWebLink } from '../../kit/links';
import { mealLabel, mealsOf } from '../../kit/meals';
import { openLink } from '../../kit/openLink';
import { recipePic } from '../../kit/pictures';
import { Sheet, SheetHead, useSheetRoomy } from '../../kit/Sheet';
import { WidePicture } from '../../kit/Thumb';
import { orToast } from '../../kit/toast';
import { changedToast } from '../changes/changedToast';
import { Note } from '../Note';
import type { Recipe } from '../records';
import { ShareRecipe } from '../sharing/ShareRecipe';
import type { FlowProps } from '../sheetProps';
import { SideBySide } from '../SideBySide';
import { useRecipe } from '../useRecipe';
import { DetailFooter } from './DetailFooter';
import { History } from './History';
import { Ingredients, Steps } from './method';
import type { DetailProps } from './props';
import { CheckNote, NewPicture, NoRecipeYet } from './unfinished';
import { VersionButtons, Versions } from './Versions';

interface Props extends FlowProps {
  id: string;
  /** How many to scale it for at first. */
  servings?: number;
}

function firstFactor(recipe: Recipe | undefined, servings: number | undefined): number {
  const base = servingsOf(recipe?.servings);
  return servings && base ? heldFactor(servings / base) : 1;
}

export function RecipeDetail({ id, servings, ...flow }: Props) {
  const grown = useGrown();
  const { recipe, error, reload } = useRecipe(id);
  const [chosenFactor, setFactor] = useState<number>();
  const [sharing, setSharing] = useState(false);
  const factor = chosenFactor ?? firstFactor(recipe, servings);

  const change: DetailProps['change'] = (send, text) =>
    orToast(async () => {
      const { changeId } = await send();
      changedToast(text, changeId, flow.showUndone);
      flow.onChanged();
      // The toast's Undo brings the sheet back.
      if (changeId) flow.close();
      else await reload();
    });

  if (recipe && sharing) return <ShareRecipe recipe={recipe} close={() => setSharing(false)} />;

  const detail = recipe && { recipe, grown, change, ...flow };
  return (
    <Sheet
      onClose={flow.close}
      footer={
        detail &&
        hasActions(detail) && <DetailFooter {...detail} factor={factor} share={() => setSharing(true)} />
      }
    >
      <SheetHead title={recipe?.title ?? 'Recipe'} onClose={flow.close} />
      {detail ? <Body {...detail} factor={factor} setFactor={setFactor} /> : <NotLoaded error={error} />}
    </Sheet>
  );
}

const hasActions = ({ recipe, grown }: DetailProps) =>
  grown || recipe.steps.length + recipe.ingredients.length > 0;

function Body({
  factor,
  setFactor,
  ...detail
}: DetailProps & { factor: number; setFactor: (factor: number) => void }) {
  const { recipe, grown } = detail;
  const { image, time, tags, history, url, notes } = recipe;
  const meals = mealsOf(recipe).map(mealLabel).join(' ');
  const nutrition = nutriLine(recipe.nutrition);
  const roomy = useSheetRoomy();
  return (
    <>
      {recipe.check ? <CheckNote {...detail} /> : <NoRecipeYet {...detail} />}
      {!!image && <WidePicture image={recipePic(recipe)} height={roomy ? 260 : 150} />}
      <Muted>{dotted(meals, time, tags.join(', '), cookedLine(history?.times, history?.last))}</Muted>
      {isWebLink(url) && <OriginalLink url={url} />}
      <Versions {...detail} />
      {!!nutrition && <Note tint="basilSoft" lead="Per serving:" text={` ${nutrition}`} />}
      <SideBySide>
        {recipe.ingredients.length > 0 && (
          <Ingredients recipe={recipe} factor={factor} setFactor={setFactor} />
        )}
        {recipe.steps.length > 0 && <Steps recipe={recipe} factor={factor} />}
      </SideBySide>
      {!!notes && (
        <>
          <SectionTitle>Notes</SectionTitle>
          <P>{notes}</P>
        </>
      )}
      <History recipe={recipe} />
      {grown && (
        <>
          <NewPicture {...detail} />
          <VersionButtons {...detail} />
        </>
      )}
    </>
  );
}

function OriginalLink({ url }: { url: string }) {
  const site = host(url) || 'web';
  return (
    <Row>
      <DBtn
        label={`Open the original recipe (${site})`}
        onPress={() => openLink(url, `Original recipe (${site})`)}
      />
    </Row>
  );
}
