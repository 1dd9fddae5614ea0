import type { Later } from '@/foundation/ui/hooks/useLater';
import type { GameProps } from '@/kits/games/play/records';

/** What a game that is kept apart from React needs of its screen. */
export interface GamePorts {
  later: Later;
  say: (text: string) => void;
  onEnd: GameProps['onEnd'];
}
