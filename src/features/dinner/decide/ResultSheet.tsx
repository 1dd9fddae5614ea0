import { useState, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { familyToday } from '@/foundation/clock/familyTime';
import { Shield } from '@/foundation/ui/overlay/Shield';
import { c, legible, themed } from '@/foundation/ui/theme';
import { dotted, unbroken } from '@/foundation/words';
import { Muted } from '../kit/blocks';
import { DBtn } from '../kit/buttons';
import { Confetti } from '../kit/Confetti';
import { Cover } from '../kit/Cover';
import { dayLabel } from '../kit/days';
import { useGrown } from '../kit/grown';
import { isWebLink, mapsUrl } from '../kit/links';
import { dinnerPalette, HEAD } from '../kit/look';
import { openLink } from '../kit/openLink';
import { recipePic } from '../kit/pictures';
import { Sheet, useSheetWide } from '../kit/Sheet';
import { Plain } from '../kit/text';
import { WidePicture } from '../kit/Thumb';
import { VersionChips } from '../kit/VersionChips';
import { websiteOf } from '../places/addresses';
import { hoursToday } from '../places/openingHours';
import type { DinnerPlace } from '../places/records';
import type { Meal, RecipeSummary } from '../recipes/records';
import { PlanDays } from './PlanDays';
import type { SpinGame } from './records';
import type { Choices } from './useChoices';
import type { PickActions } from './usePick';

const HEADLINES: Record<Meal, string> = {
  breakfast: 'FOR BREAKFAST WE’RE MAKING',
  lunch: 'FOR LUNCH WE’RE MAKING',
  snack: 'FOR A SNACK WE’RE MAKING',
  dinner: 'TONIGHT WE’RE MAKING',
};

const AGAIN_LABELS: Partial<Record<SpinGame, string>> = { wheel: 'Spin again', slot: 'Pull again' };

interface Deciding {
  choices: Choices;
  pick: PickActions;
}

interface ResultProps extends Deciding {
  headline: string;
  name: string;
  facts: string;
  picture?: string;
  /** The meal that it would be planned as. */
  meal: Meal;
  /** Lines under the facts. */
  details?: ReactNode;
  /** Its own buttons. */
  children: ReactNode;
}

function ResultBody({ choices: { game, planDay }, pick, picture, ...shown }: ResultProps) {
  const grown = useGrown();
  const beside = useSheetWide() && !!picture;
  const align = !beside && s.centred;
  return (
    <View style={beside && s.halves}>
      {beside && (
        <View style={s.tallPicture}>
          <Cover address={picture} />
        </View>
      )}
      <View style={[s.column, beside && s.half]}>
        <Text style={[s.headline, align]}>{shown.headline}</Text>
        <Text role="heading" style={[s.name, align]}>
          {shown.name}
        </Text>
        {!beside && !!picture && <WidePicture image={picture} height={230} />}
        {!!shown.facts && <Muted style={align}>{shown.facts}</Muted>}
        {shown.details && <View style={[s.details, !beside && s.centredDetails]}>{shown.details}</View>}
        {planDay ? (
          <DBtn
            label={`Put it on ${dayLabel(planDay)}`}
            kind="primary"
            size="big"
            onPress={() => pick.plan(planDay)}
          />
        ) : (
          <DBtn label="Yes! Let’s eat this" kind="primary" size="big" onPress={pick.yes} />
        )}
        {shown.children}
        <DBtn label={AGAIN_LABELS[game] ?? 'Try again'} size="big" onPress={pick.again} />
        {!planDay && grown && (
          <>
            <Muted small style={s.centred}>
              Or plan it for
            </Muted>
            <PlanDays today={familyToday()} meal={shown.meal} onPlan={pick.plan} />
          </>
        )}
      </View>
    </View>
  );
}

function ResultSheet(props: ResultProps) {
  const [openedAt] = useState(Date.now);
  return (
    <Sheet
      label={props.name}
      onClose={props.pick.close}
      wideMax={props.picture ? undefined : 676}
      overlay={<Confetti seed={openedAt} />}
    >
      <ResultBody {...props} />
      <Shield layer="sheet" />
    </Sheet>
  );
}

interface RecipeProps extends Deciding {
  recipe: RecipeSummary;
  versions: RecipeSummary[];
  pantryCount: number;
  onRecipe: () => void;
}

export function RecipeResult({ recipe, versions, pantryCount, onRecipe, choices, pick }: RecipeProps) {
  const { id, title, time, servings, url, total, missing } = recipe;
  const pantryLine =
    missing.length > 0
      ? `Missing ${missing.length} of ${total} ingredients.`
      : '✓ We have everything for this.';
  const weighed = total > 0 && pantryCount > 0;

  const details = (versions.length > 1 || weighed) && (
    <>
      <VersionChips versions={versions} chosenId={id} onChoose={pick.show} />
      {weighed && <Plain>{pantryLine}</Plain>}
    </>
  );
  return (
    <ResultSheet
      choices={choices}
      pick={pick}
      headline={HEADLINES[choices.meal]}
      name={title}
      facts={dotted(time, servings && unbroken(`Serves ${servings}`))}
      picture={recipePic(recipe)}
      meal={choices.meal}
      details={details}
    >
      <DBtn label="See the recipe" size="big" onPress={onRecipe} />
      {isWebLink(url) && (
        <DBtn label="Open the original recipe" size="big" onPress={() => openLink(url, 'Original recipe')} />
      )}
      {missing.length > 0 && (
        <DBtn
          label={pantryCount > 0 ? 'Add what we need to the list' : 'Add ingredients to the shopping list'}
          size="big"
          onPress={pick.addMissing}
        />
      )}
    </ResultSheet>
  );
}

export function PlaceResult({ place, ...deciding }: Deciding & { place: DinnerPlace }) {
  const { name, cuisine, miles, hours, address, url } = place;
  const facts = dotted(cuisine, miles != null && `${miles} mi away`, hoursToday(hours), address);
  const website = websiteOf(url);
  return (
    <ResultSheet {...deciding} headline="TONIGHT WE’RE GOING TO" name={name} facts={facts} meal="dinner">
      <DBtn label="Directions" size="big" onPress={() => openLink(mapsUrl(place), 'Directions')} />
      {website && (
        <DBtn label="Website / menu" size="big" onPress={() => openLink(website, 'Website / menu')} />
      )}
    </ResultSheet>
  );
}

const s = themed(() => ({
  halves: { flexDirection: 'row', gap: 24 },
  tallPicture: {
    flex: 1,
    minHeight: 300,
    overflow: 'hidden',
    borderRadius: 18,
    backgroundColor: dinnerPalette().line2,
  },
  column: { width: '100%', maxWidth: 640, alignSelf: 'center', gap: 10 },
  half: { flex: 1 },
  centred: { textAlign: 'center' },
  headline: { fontSize: 13, fontWeight: '800', letterSpacing: 1.5, color: legible(c.tomato) },
  name: { ...HEAD, fontSize: 32, lineHeight: 36, color: c.ink },
  details: { gap: 10 },
  centredDetails: { alignItems: 'center' },
}));
