import { savePlace } from '@/features/admin/places/calls';
import { placeLabel } from '@/features/admin/places/placeLabel';
import type { HomePlace } from '@/features/admin/places/records';
import { Suggestions } from '@/features/admin/places/Suggestions';
import { LONGEST_ADDRESS, usePlaceSearch } from '@/features/admin/places/usePlaceSearch';
import { t } from '@/foundation/language/t';
import { Btn } from '@/foundation/ui/Btn';
import { Field } from '@/foundation/ui/Field';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { Err, P } from '@/foundation/ui/text';
import { useDraft } from './draft';

export function PlaceStep({ onDone }: { onDone: () => void }) {
  const { text, setText, results, suggestions, canSearch, search } = usePlaceSearch(useDraft().address);
  const { busy, error, run } = useAction();

  function type(address: string) {
    setText(address);
    useDraft.setState({ address });
  }

  async function pick(place: HomePlace) {
    if (await run(() => savePlace(place))) onDone();
  }

  return (
    <>
      <Field
        label={t('Street address, town and ZIP (or just the town)')}
        placeholder="12 Elm St, Salem, OR 97301"
        maxLength={LONGEST_ADDRESS}
        value={text}
        onChangeText={type}
        onSubmitEditing={() => run(search)}
      />
      <Suggestions list={suggestions} onPick={pick} />
      <Btn label={t('Search')} kind="primary" disabled={!canSearch} busy={busy} onPress={() => run(search)} />
      {results && (
        <P muted>
          {results.length > 0
            ? t('Tap yours:')
            : t('No place found. Try the town and state, or the ZIP code.')}
        </P>
      )}
      {results?.map((place, i) => (
        <Btn key={i} label={placeLabel(place)} disabled={busy} onPress={() => pick(place)} />
      ))}
      <Err msg={error} />
    </>
  );
}
