import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/foundation/language/t';
import { Btn } from '@/foundation/ui/Btn';
import { Card, Row } from '@/foundation/ui/layout';
import { useScrollTo } from '@/foundation/ui/scroll';
import { H } from '@/foundation/ui/text';
import { withEmoji } from '@/foundation/words';
import { kidsOf } from './board';
import { ChoreCard } from './ChoreCard';
import { LastTickBar } from './LastTickBar';
import type { Chore, ChoreBoard, Earner } from './records';
import type { Ticks } from './useTicks';

interface Props {
  board: ChoreBoard;
  ticks: Ticks;
  /** While this is false, the winner pick and the step card are hidden but keep their state. */
  ticking: boolean;
}

/** The last tick's undo bar, the winner pick and the step card. */
export function TickCards({ board, ticks, ticking }: Props) {
  const { last, race, card } = ticks;
  return (
    <>
      <LastTickBar
        last={last}
        ticking={ticking && board.chores.some((chore) => chore.today)}
        onUndo={ticks.undo}
      />
      {race && ticking && (
        <WinnerPick
          key={race.id}
          race={race}
          kids={kidsOf(board)}
          onPick={(kidId) => ticks.pickWinner(race, kidId)}
          onCancel={ticks.closeRace}
        />
      )}
      {card && (
        <View key={card.opening} style={!ticking && s.hidden}>
          <ChoreCard
            chore={card.chore}
            half={board.lateHalf}
            onDone={() => ticks.tick(card.chore, card.personId)}
            onClose={ticks.closeCard}
          />
        </View>
      )}
    </>
  );
}

interface PickProps {
  race: Chore;
  kids: Earner[];
  onPick: (kidId: string) => unknown;
  onCancel: () => void;
}

function WinnerPick({ race, kids, onPick, onCancel }: PickProps) {
  const { target, go } = useScrollTo();
  useEffect(go, [go]);
  return (
    <Card hot cardRef={target}>
      <H>{`🏁 ${t('Who won?')} ${withEmoji(race)}`}</H>
      <Row>
        {kids.map(({ id, name }) => (
          <Btn key={id} kind="primary" label={name} onPress={() => onPick(id)} />
        ))}
        <Btn label={t('Cancel')} onPress={onCancel} />
      </Row>
    </Card>
  );
}

const s = StyleSheet.create({ hidden: { display: 'none' } });
