import { useWindowDimensions } from 'react-native';
import { BoardEditor } from '@/features/drawing/board/BoardEditor';
import { boxForWindow } from '@/features/drawing/board/box';
import { TB } from '@/features/drawing/kit/tools';
import { GamePanel } from '@/features/drawing/pictionary/GamePanel';
import { SetUp } from '@/features/drawing/pictionary/SetUp';
import { usePictionary } from '@/features/drawing/pictionary/usePictionary';
import { useTheme } from '@/foundation/ui/theme';
import { useMoneyName } from '@/kits/money/names';

export default function Pictionary() {
  useTheme();
  useMoneyName();
  const windowSize = useWindowDimensions();
  const table = usePictionary();
  const { game } = table;

  return (
    <BoardEditor
      // Each drawing gets a clean board.
      key={game ? `${table.playId} ${game.turn}` : 'set-up'}
      title="🎭 Pictionary"
      box={boxForWindow(windowSize)}
      fitEmpty
      notes={false}
      side={game ? <GamePanel game={game} table={table} /> : <SetUp table={table} />}
      right={() => game && <TB label="⏹ End game" onPress={table.quit} />}
    />
  );
}
