import { Row } from '@/foundation/ui/layout';
import { themed } from '@/foundation/ui/theme';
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
        <Chips>
          {FILTERS.map((option) => (
            <Chip
              key={option.key}
              label={option.label}
              on={option === filter}
              onPress={() => choose(option)}
            />
          ))}
        </Chips>
        <Chips>
          <Chip label="Every meal" on={!meal} onPress={() => onChange({ meal: null })} />
          {MEALS.map(({ key, label }) => (
            <Chip
              key={key}
              label={label}
              on={key === meal}
              onPress={() => onChange({ meal: key === meal ? null : key })}
            />
          ))}
        </Chips>
      </Row>
    </>
  );
}

const s = themed(() => ({ chips: { justifyContent: 'space-between' } }));
