import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTimeout } from '@/foundation/ui/hooks/useTimeout';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { dotted } from '@/foundation/words';
import { Empty, Grid, ListCard, Muted } from '../kit/blocks';
import { Star } from '../kit/buttons';
import { useGrown } from '../kit/grown';
import { SearchBox } from '../kit/inputs';
import { remember, remembered } from '../kit/memory';
import { initial } from '../kit/pictures';
import { Plain } from '../kit/text';
import { Thumb } from '../kit/Thumb';
import { hoursToday } from './openingHours';
import { passingPlaces, PLACE_DISTANCES, PLACE_SORTS, sortedPlaces, type PlaceSort } from './placeOrder';
import type { DinnerPlace } from './records';
import { Select } from './Select';

const FIRST_CARDS = 24;
const MORE_CARDS = 30;
const MORE_EVERY_MS = 60;

interface PlaceActions {
  onOpen: (place: DinnerPlace) => void;
  onStar: (place: DinnerPlace, on: boolean) => unknown;
}

function PlaceCard({ place, onOpen, onStar }: PlaceActions & { place: DinnerPlace }) {
  const { name, miles, hours, cuisine, price, address, favorite } = place;
  const facts = dotted(miles != null && `${miles} mi`, hoursToday(hours), cuisine, price, address);
  const star = <Star of={name} on={favorite} onPress={(lit) => onStar(place, lit)} />;
  return (
    <ListCard a11y={name} also={[facts]} onPress={() => onOpen(place)} end={star}>
      <Thumb letter={initial(name)} />
      <View style={s.words}>
        <Plain bold>{name}</Plain>
        {!!facts && (
          <Muted small numberOfLines={1}>
            {facts}
          </Muted>
        )}
      </View>
    </ListCard>
  );
}

/** How many cards to draw. A long list is drawn in steps, so that its top shows at once. */
function useCardLimit(wanted: number): number {
  const [limit, setLimit] = useState(FIRST_CARDS);
  useTimeout(() => setLimit(limit + MORE_CARDS), MORE_EVERY_MS, { on: wanted > limit, restartOn: limit });
  return limit;
}

function NoPlaces({ anyAtAll }: { anyAtAll: boolean }) {
  const none = useGrown() ? 'No places yet. Tap “+ Add” to add the places we like.' : 'No places yet.';
  return <Empty text={anyAtAll ? 'Nothing matches.' : none} />;
}

interface Props extends PlaceActions {
  places: DinnerPlace[] | undefined;
  error: string;
}

export function PlaceList({ places, error, ...actions }: Props) {
  const [search, setSearch] = useState('');
  const [sort, setSort] = useState(
    () => PLACE_SORTS.find(([key]) => key === remembered().psort)?.[0] ?? 'near',
  );
  const [reach, setReach] = useState(remembered().pmax);
  const shown = sortedPlaces(passingPlaces(places ?? [], search, reach), sort);
  const limit = useCardLimit(shown.length);

  function sortBy(psort: PlaceSort) {
    setSort(psort);
    remember({ psort });
  }

  function keepWithin(pmax: number) {
    setReach(pmax);
    remember({ pmax });
  }

  return (
    <>
      <SearchBox
        inputMode="search"
        placeholder="Search places, food types"
        value={search}
        onChangeText={setSearch}
      />
      <View style={s.selects}>
        <Select label="Sort" options={PLACE_SORTS} value={sort} onChange={sortBy} />
        <Select<number> label="Within" options={PLACE_DISTANCES} value={reach} onChange={keepWithin} />
      </View>
      {places ? (
        <>
          <Muted small>
            {shown.length < places.length && `${shown.length} of `}
            {places.length} places
          </Muted>
          {shown.length === 0 && <NoPlaces anyAtAll={places.length > 0} />}
          <Grid>
            {shown.slice(0, limit).map((place) => (
              <PlaceCard key={place.id} place={place} {...actions} />
            ))}
          </Grid>
        </>
      ) : (
        <NotLoaded error={error} />
      )}
    </>
  );
}

const s = StyleSheet.create({
  words: { flex: 1 },

  selects: { flexDirection: 'row', gap: 10 },
});
