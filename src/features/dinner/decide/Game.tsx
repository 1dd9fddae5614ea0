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
const LEAST_COLUMN = 440;

/** In a wide window every game gets the wheel's column, so that the chips beside it stay under the finger. */
export const gameColumnWidth = (windowHeight: number): number => Math.max(LEAST_COLUMN, windowHeight - 163);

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
