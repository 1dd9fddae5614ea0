import { memo } from 'react';
import { Text, View } from 'react-native';
import { same } from '@/foundation/ui/edit/cardEdit';
import { Tap } from '@/foundation/ui/Tap';
import { themed, useTheme } from '@/foundation/ui/theme';
import { Grid, ListCard, Muted } from '../kit/blocks';
import { Tick, XBtn } from '../kit/buttons';
import { asGrown } from '../kit/grown';
import { itemLine } from '../kit/lines';
import { dinnerPalette } from '../kit/look';
import type { ShoppingItem } from './records';
import type { LineActions } from './useLineActions';

interface Shared {
  grown: boolean;
  actions: LineActions;
}

function Line({ item, grown, actions }: Shared & { item: ShoppingItem }) {
  const { name, note, sources, checked, mine } = item;
  const remove = () => actions.remove(item);
  const words = (
    <>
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
    </>
  );
  return (
    <ListCard style={s.card}>
      <Tick
        on={checked}
        label={`${checked ? 'Uncheck' : 'Check off'} ${name}`}
        onPress={(on) => actions.tick(item, on)}
      />
      {grown ? (
        <Tap onPress={asGrown(() => actions.edit(item))} style={s.words}>
          {words}
        </Tap>
      ) : (
        <View style={s.words}>{words}</View>
      )}
      {(mine || grown) && (
        <XBtn label={`Remove ${name}`} size={32} onPress={mine ? remove : asGrown(remove)} />
      )}
    </ListCard>
  );
}

// Every load brings new records. Comparing them by `same` is far cheaper than drawing them again.
export const LineRow = memo(function LineRow({ items, ...shared }: Shared & { items: ShoppingItem[] }) {
  useTheme();
  return (
    <View style={s.row}>
      <Grid>
        {items.map((item) => (
          <Line key={item.id} item={item} {...shared} />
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
