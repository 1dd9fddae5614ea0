import type { ReactNode } from 'react';
import { useNarrow } from '@/foundation/ui/hooks/useWidth';
import { P } from '@/foundation/ui/text';
import { scaledSize } from '@/foundation/ui/theme';
import { SayAgain } from '@/kits/games/views/BigButton';
import type { Voice } from '@/kits/games/voice/useVoice';
import { BigRow, Columns, Scene } from './layout';
import { useSayOnce } from './useSayOnce';

/** Two of these fit the line of even a small phone, unless its text is bigger. */
const HALF_A_PHONE = 147;

interface SpokenProps {
  voice: Voice;
  back: ReactNode;
  line: string;
  /** Say the line only on request, not when the view opens. */
  hushed?: boolean;
  /** Another button for the top row. */
  extra?: ReactNode;
  children: ReactNode;
}

/** A view that says its line, under a row with the way back and "Say it again". */
export function Spoken({ voice, back, line, hushed, extra, children }: SpokenProps) {
  useSayOnce(voice, line, !hushed);
  const narrow = useNarrow();
  const sayAgain = <SayAgain voice={voice} text={line} />;
  return (
    <Scene>
      {narrow ? (
        <Columns least={scaledSize(HALF_A_PHONE)}>
          {back}
          {sayAgain}
          {extra}
        </Columns>
      ) : (
        <BigRow>
          {back}
          {sayAgain}
          {extra}
        </BigRow>
      )}
      {children}
    </Scene>
  );
}

/** A place that has nothing to show yet. Its read may have failed, so the way back is always there. */
export function Waiting({ back, children }: { back: ReactNode; children: string }) {
  return (
    <Scene>
      <BigRow>{back}</BigRow>
      <P muted>{children}</P>
    </Scene>
  );
}
