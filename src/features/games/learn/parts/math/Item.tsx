import { StyleSheet, Text, View } from 'react-native';
import { HUE } from '@/foundation/ui/colors';
import { PALE_YELLOW } from '../../colors';
import type { PartFields } from '../../records';

/** Something for sale, with its price tag. */
export function Item({ emoji, name, price }: PartFields['item']) {
  return (
    <View style={s.row}>
      <Text role="img" aria-label={name} style={s.emoji}>
        {emoji}
      </Text>
      <View style={s.tag}>
        <Text style={s.price}>{price}¢</Text>
      </View>
    </View>
  );
}

const s = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  emoji: { fontSize: 96 },
  tag: {
    paddingHorizontal: 16,
    paddingVertical: 6,
    borderRadius: 16,
    borderWidth: 4,
    borderColor: HUE.tomato,
    backgroundColor: PALE_YELLOW,
  },
  price: { fontSize: 40, fontWeight: '900', color: HUE.ink },
});
