import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Row } from '@/foundation/ui/layout';
import { c } from '@/foundation/ui/theme';
import { BigButton, SayAgain } from '@/kits/games/views/BigButton';
import { Help } from '@/kits/games/views/Help';
import type { Voice } from '@/kits/games/voice/useVoice';
import { TYPING_HELP } from './lessons';

export function Buttons({ children }: { children: ReactNode }) {
  return <Row style={s.buttons}>{children}</Row>;
}

export function Back({ onPress }: { onPress: () => void }) {
  return <BigButton emoji="⬅" label="Back" color={c.line} onPress={onPress} />;
}

/** The last row of every run. */
export function RunButtons({ voice, again, onExit }: { voice: Voice; again: string; onExit: () => void }) {
  return (
    <Buttons>
      <SayAgain voice={voice} text={again} />
      <Back onPress={onExit} />
      <Help lines={TYPING_HELP} />
    </Buttons>
  );
}

const s = StyleSheet.create({ buttons: { justifyContent: 'center', gap: 12 } });
