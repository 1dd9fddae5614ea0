import { StyleSheet } from 'react-native';
import { Card } from '@/foundation/ui/layout';
import { P } from '@/foundation/ui/text';
import { Columns } from '../kit/layout';
import { Line, Strong } from '../kit/text';
import type { BoardRow } from './records';
import { colorOf, goalScore } from './words';

export function Scoreboard({ board, current }: { board: BoardRow[]; current: string }) {
  return (
    <Columns least={165}>
      {board.map((row) => {
        const playing = row.personId === current;
        return (
          <Card key={row.personId} style={[s.card, playing && s.current, { borderColor: colorOf(row) }]}>
            <Line>
              <Strong color={colorOf(row)}>{playing ? `🎮 ${row.name}` : row.name}</Strong>
            </Line>
            <P>{`🎯 ${goalScore(row)}  ☂️ ${row.safety} mo`}</P>
            <P>{`😊 ${row.happy}  💛 ${row.help}  🏡 ${row.home}`}</P>
          </Card>
        );
      })}
    </Columns>
  );
}

const s = StyleSheet.create({
  card: { flexGrow: 1, gap: 2, padding: 10 },
  current: { padding: 7, borderWidth: 5 },
});
