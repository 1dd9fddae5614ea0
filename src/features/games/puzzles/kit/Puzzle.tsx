import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useMeasuredWidth } from '@/foundation/ui/hooks/useSize';
import { useSayOnChange } from '@/kits/games/voice/useSayOnChange';
import type { Voice } from '@/kits/games/voice/useVoice';
import { boardPx, RESERVE_WIDE, SIDE } from '../../kit/boardSize';
import { useWide } from '../../kit/useFit';
import { Layout } from './Layout';
import { SayLine } from './SayLine';

interface Wants {
  /** The board's largest side. */
  cap: number;
  /** The height kept free around the board in a narrow window. */
  narrowReserve: number;
  /** The width kept free beside the board in a wide window. */
  beside?: number;
}

/** The side of the board in `px`, and what `Puzzle` needs to measure the room for it. */
export function useRoom({ cap, narrowReserve, beside = SIDE }: Wants) {
  const { wide, width: windowWidth, height } = useWide();
  const { width, onLayout } = useMeasuredWidth();
  const free = wide && width > 0 ? width - beside : width;
  return { wide, windowWidth, onLayout, px: boardPx(free, height, wide, cap, RESERVE_WIDE, narrowReserve) };
}

interface Props {
  room: ReturnType<typeof useRoom>;
  voice: Voice;
  /** Shown, and said whenever it changes. */
  instruction: string;
  board: ReactNode;
  /** The tools. */
  children: ReactNode;
}

export function Puzzle({ room: { wide, onLayout }, voice, instruction, board, children }: Props) {
  useSayOnChange(voice, instruction);
  return (
    <View onLayout={onLayout}>
      <Layout wide={wide} say={<SayLine voice={voice} text={instruction} />} board={board} side={children} />
    </View>
  );
}
