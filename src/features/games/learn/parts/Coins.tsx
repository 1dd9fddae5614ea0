import { StyleSheet, Text, View } from 'react-native';
import { HUE } from '@/foundation/ui/colors';
import { Row } from '@/foundation/ui/layout';

/** By value in cents. The dime is smaller than the penny, as the real ones are. */
const COINS = new Map([
  [1, { label: '1¢', color: '#C77B4A', size: 54 }],
  [5, { label: '5¢', color: '#B9BCC0', size: 64 }],
  [10, { label: '10¢', color: '#D2D5D8', size: 50 }],
  [25, { label: '25¢', color: '#C9CCD0', size: 74 }],
]);
const UNKNOWN = { label: '?', color: '#ccc', size: 56 };

export function Coins({ coins }: { coins: readonly number[] }) {
  return (
    <Row style={s.row}>
      {coins.map((cents, i) => (
        <Coin key={i} cents={cents} />
      ))}
    </Row>
  );
}

export function Coin({ cents }: { cents: number }) {
  const { label, color, size } = COINS.get(cents) ?? UNKNOWN;
  return (
    <View style={[s.coin, { width: size, height: size, backgroundColor: color }]}>
      <Text style={s.label}>{label}</Text>
    </View>
  );
}

const s = StyleSheet.create({
  row: { justifyContent: 'center' },
  coin: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 999,
    borderWidth: 3,
    borderColor: '#8a8070',
  },
  label: { fontSize: 17, fontWeight: '800', color: HUE.ink },
});
