import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Row } from '@/foundation/ui/layout';
import { useNarrow } from '@/foundation/ui/Screen';
import { Chip, Chips } from '../../kit/buttons';
import { SearchBox } from '../../kit/inputs';
import { MEALS } from '../../kit/meals';
import { toast } from '../../kit/toast';
import { FILTERS, type Filter, type Wanted } from './filters';

interface Props {
  wanted: Wanted;
  onChange: (patch: Partial<Wanted>) => void;
  keepsPantry: boolean;
}

export function FilterBar({ wanted: { search, filter, meal }, onChange, keepsPantry }: Props) {
  function choose(chosen: Filter) {
    if (chosen.needsPantry && !keepsPantry) toast('Add what you have in the Pantry first');
    onChange({ filter: chosen });
  }

  return (
    <>
      <SearchBox
        placeholder="Search recipes, ingredients, tags"
        inputMode="search"
        value={search}
        onChangeText={(text) => onChange({ search: text })}
      />
      <Row style={s.chips}>
        <ChipLine>
          {FILTERS.map((option) => (
            <Chip
              key={option.key}
              label={option.label}
              on={option === filter}
              onPress={() => choose(option)}
            />
          ))}
        </ChipLine>
        <ChipLine>
          <Chip label="Every meal" on={!meal} onPress={() => onChange({ meal: null })} />
          {MEALS.map(({ key, label }) => (
            <Chip
              key={key}
              label={label}
              on={key === meal}
              onPress={() => onChange({ meal: key === meal ? null : key })}
            />
          ))}
        </ChipLine>
      </Row>
    </>
  );
}

/** On a phone the chips slide sideways: wrapped, they would push the recipes out of sight. */
function ChipLine({ children }: { children: ReactNode }) {
  if (!useNarrow()) return <Chips>{children}</Chips>;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={s.line}
      contentContainerStyle={s.lineContent}
    >
      {children}
    </ScrollView>
  );
}

const s = StyleSheet.create({
  chips: { justifyContent: 'space-between' },
  line: { width: '100%' },
  lineContent: { gap: 6 },
});
