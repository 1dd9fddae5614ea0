import { useState } from 'react';
import { Text, View } from 'react-native';
import { Btn } from '@/foundation/ui/Btn';
import { Columns } from '@/foundation/ui/Columns';
import { Card, Row } from '@/foundation/ui/layout';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { Err, H, P } from '@/foundation/ui/text';
import { c, legible, themed } from '@/foundation/ui/theme';
import { Stepper } from '@/kits/money/Stepper';
import { amountOf } from '@/kits/money/words';
import type { TabProps } from '../account/act';
import { balanceOf } from '../account/sums';
import { Spark } from '../kit/Spark';
import { tradeShares, useMarket } from './calls';
import { costOf, holdingLine, MOST_SHARES, sellLabel, storyOf } from './prices';
import type { MarketStock, Side } from './records';

export function Market({ summary, act }: TabProps) {
  const { data: board, error, reload } = useMarket(summary.person.id);
  const { main } = summary.settings;
  // The board is loaded only once, but money may come in while it is open.
  const tokens = balanceOf(summary, 'token');
  if (!board) return <NotLoaded error={error} spinner />;

  async function trade(sym: string, side: Side, count: number) {
    if (await act(tradeShares(sym, side, count), side === 'buy' ? 'Bought!' : 'Sold!')) await reload();
  }

  return (
    <>
      <Err msg={error} />
      <P muted>
        Prices change once a day{board.maxMove != null && `, at most ${board.maxMove}% up or down`}. Buying
        costs the price rounded up; selling pays it rounded down. You have {amountOf(tokens, main)}.
      </P>
      <Columns>
        {board.stocks.map((stock) => (
          <StockCard
            key={stock.sym}
            stock={stock}
            tokens={tokens}
            money={main.name}
            onTrade={(side, count) => trade(stock.sym, side, count)}
          />
        ))}
      </Columns>
    </>
  );
}

interface CardProps {
  stock: MarketStock;
  tokens: number;
  money: string;
  onTrade: (side: Side, count: number) => unknown;
}

function moveOf(change: number) {
  if (change === 0) return { sign: '•', color: c.muted };
  return change > 0 ? { sign: '▲', color: legible(c.basil) } : { sign: '▼', color: legible(c.danger) };
}

function StockCard({ stock, tokens, money, onTrade }: CardProps) {
  const [count, setCount] = useState(1);
  const cost = costOf(stock.cents, count);
  const { sign, color } = moveOf(stock.change);
  return (
    <Card aria-label={stock.name}>
      <View style={s.head}>
        <H style={s.name}>{`${stock.emoji} ${stock.name}`}</H>
        <View style={s.quote}>
          <Text style={s.price}>{(stock.cents / 100).toFixed(2)}</Text>
          <Text style={[s.move, { color }]}>{`${sign} ${Math.abs(stock.change)}%`}</Text>
        </View>
      </View>
      <P muted>{storyOf(stock)}</P>
      <Spark points={stock.history.map(({ cents }) => cents)} color={stock.change < 0 ? c.danger : c.basil} />
      <P bold>{holdingLine(stock)}</P>
      <Stepper value={count} onChange={setCount} max={MOST_SHARES} />
      <Row>
        <Btn
          kind="primary"
          label={cost <= tokens ? `Buy (${cost})` : `Not enough ${money} yet (${cost})`}
          disabled={cost > tokens}
          onPress={() => onTrade('buy', count)}
        />
        <Btn
          label={sellLabel(stock, count)}
          disabled={count > stock.shares}
          onPress={() => onTrade('sell', count)}
        />
      </Row>
    </Card>
  );
}

const s = themed(() => ({
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { flex: 1 },
  quote: { alignItems: 'flex-end' },
  price: { fontSize: 22, fontWeight: '800', color: c.ink },
  move: { fontSize: 15, fontWeight: '800' },
}));
