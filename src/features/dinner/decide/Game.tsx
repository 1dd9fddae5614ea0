import { useWide } from '../kit/look';
import { BoxGame } from '../spin/BoxGame';
import { MemoryGame } from '../spin/MemoryGame';
import type { SpinProps } from '../spin/records';
import { ScratchGame } from '../spin/ScratchGame';
import { SlotGame } from '../spin/SlotGame';
import { VersusGame } from '../spin/VersusGame';
import { Wheel } from '../spin/Wheel';
import type { SpinGame } from './records';

const PAGE_MARGINS = 32;
const LARGEST_NARROW = 420;

/** The width of a game's column in a wide window. Without a game it holds the empty state. */
export function gameColumnWidth(game: SpinGame | undefined, windowHeight: number): number {
  if (game === 'wheel') return windowHeight - 163;
  return game === undefined || game === 'scratch' || game === 'box' ? windowHeight - 150 : 440;
}

interface Props extends SpinProps {
  game: SpinGame;
  avoidId: string | undefined;
  again: number;
}

export function Game({ game, avoidId, again, ...spin }: Props) {
  const { wide, width, height } = useWide();
  const narrowSize = Math.min(width - PAGE_MARGINS, LARGEST_NARROW);
  switch (game) {
    case 'wheel':
      return <Wheel {...spin} size={wide ? height - 175 : narrowSize} avoidId={avoidId} again={again} />;
    case 'slot':
      return <SlotGame {...spin} width={narrowSize} again={again} />;
    case 'memory':
      return <MemoryGame {...spin} />;
    case 'versus':
      return <VersusGame {...spin} />;
    case 'scratch':
      return <ScratchGame {...spin} wide={wide} />;
    case 'box':
      return <BoxGame {...spin} />;
  }
}
