import { memo } from 'react';
import { Text, View } from 'react-native';
import { same } from '@/foundation/ui/edit/cardEdit';
import { themed, useTheme } from '@/foundation/ui/theme';
import { Grid, ListCard, Muted } from '../kit/blocks';
import { Tick, XBtn } from '../kit/buttons';
import { itemLine } from '../kit/lines';
import { dinnerPalette } from '../kit/look';
import { Editable } from '../kit/Tap';
import type { ShoppingItem } from './records';
import type { LineActions } from './useLineActions';

interface Props {
  items: ShoppingItem[];
  actions: LineActions;
}

function Line({ item, actions }: { item: ShoppingItem; actions: LineActions }) {
  const { name, note, sources, checked, mine } = item;
  return (
    <ListCard style={s.card}>
      <Tick
        on={checked}
        label={`${checked ? 'Uncheck' : 'Check off'} ${name}`}
        onPress={(on) => actions.tick(item, on)}
      />
      <Editable onPress={() => actions.edit(item)} style={s.words}>
        <Text style={[s.line, checked && s.bought]}>{itemLine(item)}</Text>
        {!!note && (
          <Muted small numberOfLines={1}>
            {note}
          </Muted>
        )}
        {!!sources && (
          <Muted small numberOfLines={1}>
            for {sources}
          </Muted>
        )}
      </Editable>
      <XBtn grown={!mine} label={`Remove ${name}`} size={32} onPress={() => actions.remove(item)} />
    </ListCard>
  );
}

// Every load brings new records. Comparing them by `same` is far cheaper than drawing them again.
export const LineRow = memo(function LineRow({ items, actions }: Props) {
  useTheme();
  return (
    <View style={s.row}>
      <Grid>
        {items.map((item) => (
          <Line key={item.id} item={item} actions={actions} />
        ))}
      </Grid>
    </View>
  );
}, same);

const s = themed(() => ({
  row: { paddingBottom: 10 },
  card: { flexGrow: 1 },
  words: { flex: 1, minHeight: 32, justifyContent: 'center' },
  line: { fontSize: 16, fontWeight: '700', color: dinnerPalette().ink },
  bought: { textDecorationLine: 'line-through', color: dinnerPalette().faint },
}));
