import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/foundation/language/t';
import { ChipRow } from '@/foundation/ui/ChipRow';
import { Input } from '@/foundation/ui/Field';
import { Card } from '@/foundation/ui/layout';
import { LongScroll } from '@/foundation/ui/LongScroll';
import { pageColumn } from '@/foundation/ui/Screen';
import { P } from '@/foundation/ui/text';
import { c } from '@/foundation/ui/theme';
import { Chip } from '../kit/list/Chip';
import { ChipChoices } from '../kit/list/ChipChoices';
import { KITCHEN, type StoragePage } from './records';
import { groupsOf, placeNames, rowsOf, type StorageFilter } from './shelves';
import { ThingRow, type ThingActions } from './ThingRow';
import { categoryChoices } from './words';

interface Props extends ThingActions {
  page: StoragePage;
  filter: StorageFilter;
  onFilter: (filter: StorageFilter) => void;
  /** What scrolls along above the filters. */
  children: ReactNode;
}

/** The scrolling page: the filters, and the things that pass them. Of hundreds, only those in sight are drawn. */
export function StoredThings({ page, filter, onFilter, children, ...actions }: Props) {
  const { category, place, search } = filter;
  const change = (fields: Partial<StorageFilter>) => onFilter({ ...filter, ...fields });
  const things = [...page.items, ...page.kitchen];
  const groups = groupsOf(things, filter);
  // The chosen place stays offered after its last thing is gone, so that the filter can still be cleared.
  const places = [...new Set([...placeNames(page), place])].filter(Boolean);

  const head = (
    <View style={s.head}>
      {children}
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
    </View>
  );
  return (
    <LongScroll
      head={head}
      rows={rowsOf(groups)}
      drawRow={(row) => <ThingRow {...row} {...actions} />}
      foot={null}
      contentContainerStyle={pageColumn()}
    />
  );
}

const s = StyleSheet.create({ head: { gap: 14 } });
