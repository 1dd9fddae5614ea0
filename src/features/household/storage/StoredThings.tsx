import { t } from '@/foundation/language/t';
import { ChipRow } from '@/foundation/ui/ChipRow';
import { Input } from '@/foundation/ui/Field';
import { Card } from '@/foundation/ui/layout';
import { P } from '@/foundation/ui/text';
import { c } from '@/foundation/ui/theme';
import { Chip } from '../kit/list/Chip';
import { ChipChoices } from '../kit/list/ChipChoices';
import { PlaceCard, type ThingActions } from './PlaceCard';
import { KITCHEN, type StoragePage } from './records';
import { groupsOf, placeNames, type StorageFilter } from './shelves';
import { categoryChoices } from './words';

interface Props extends ThingActions {
  page: StoragePage;
  filter: StorageFilter;
  onFilter: (filter: StorageFilter) => void;
}

/** The filters, and the things that pass them. */
export function StoredThings({ page, filter, onFilter, ...actions }: Props) {
  const { category, place, search } = filter;
  const change = (fields: Partial<StorageFilter>) => onFilter({ ...filter, ...fields });
  const things = [...page.items, ...page.kitchen];
  const groups = groupsOf(things, filter);
  // The chosen place stays offered after its last thing is gone, so that the filter can still be cleared.
  const places = [...new Set([...placeNames(page), place])].filter(Boolean);

  return (
    <>
      <ChipRow oneLine>
        <Chip label={t('All')} color={c.slate} on={!category} onPress={() => change({ category: '' })} />
        <ChipChoices
          options={categoryChoices()}
          value={category}
          color={c.slate}
          onChange={(chosen) => change({ category: chosen === category ? '' : chosen })}
        />
      </ChipRow>
      {(places.length > 1 || !!place) && (
        <ChipRow oneLine>
          <Chip label={t('Every place')} color={c.sky} on={!place} onPress={() => change({ place: '' })} />
          <ChipChoices
            options={places.map((name) => [name, name === KITCHEN ? t(name) : name] as const)}
            value={place}
            color={c.sky}
            onChange={(chosen) => change({ place: chosen === place ? '' : chosen })}
          />
        </ChipRow>
      )}
      <Input
        inputMode="search"
        placeholder={t('Search…')}
        value={search}
        onChangeText={(search) => change({ search })}
      />
      {things.length === 0 && (
        <Card>
          <P muted>
            {t(
              actions.onEdit
                ? 'Nothing stored yet. Add things with “+ Add”: where they are kept, how many, and the date on them.'
                : 'Nothing stored yet.',
            )}
          </P>
        </Card>
      )}
      {things.length > 0 && groups.length === 0 && <P muted>{t('Nothing matches.')}</P>}
      {groups.map((group) => (
        <PlaceCard key={group.location} group={group} {...actions} />
      ))}
    </>
  );
}
