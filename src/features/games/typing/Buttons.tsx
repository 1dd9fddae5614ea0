import { memo, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useStable } from '@/foundation/ui/hooks/useStable';
import { Row } from '@/foundation/ui/layout';
import { c, useTheme } from '@/foundation/ui/theme';
import { BigButton } from '@/kits/games/views/BigButton';
import { Help } from '@/kits/games/views/Help';
import type { Voice } from '@/kits/games/voice/useVoice';
import { payName, useMoneyName } from '@/kits/money/names';
import { TYPING_HELP } from './lessons';

export function Buttons({ children }: { children: ReactNode }) {
  return <Row style={s.buttons}>{children}</Row>;
}

export function Back({ onPress }: { onPress: () => void }) {
  return <BigButton emoji="⬅" label="Back" color={c.line} onPress={onPress} />;
}

/** "How to play", which names the family's own money. */
export function TypingHelp() {
  useMoneyName();
  return <Help lines={TYPING_HELP.map((line) => line.replace('{money}', () => payName('learn')))} />;
}

/** The buttons under every run. `again` changes with each key, so it is wrapped to avoid redrawing them. */
export function RunButtons({ voice, again, onExit }: { voice: Voice; again: string; onExit: () => void }) {
  const sayAgain = useStable(() => voice.say(again));
  return <SteadyButtons sayAgain={sayAgain} onExit={useStable(onExit)} />;
}

const SteadyButtons = memo(function SteadyButtons(props: { sayAgain: () => void; onExit: () => void }) {
  useTheme();
  return (
    <Buttons>
      <BigButton emoji="🔁" label="Say it again" color={c.sky} onPress={props.sayAgain} />
      <Back onPress={props.onExit} />
      <TypingHelp />
    </Buttons>
  );
});

const s = StyleSheet.create({ buttons: { justifyContent: 'center', gap: 12 } });
