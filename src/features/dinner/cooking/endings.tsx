import type { ReactNode } from 'react';
import { Text, useWindowDimensions } from 'react-native';
import { router } from 'expo-router';
import { Row } from '@/foundation/ui/layout';
import { goHome } from '@/foundation/ui/navigation';
import { H } from '@/foundation/ui/text';
import { themed } from '@/foundation/ui/theme';
import { Empty, Muted } from '../kit/blocks';
import { DBtn } from '../kit/buttons';
import { HEAD } from '../kit/look';
import type { CookingDish } from './records';

/** Stands a little above the middle of the window. */
function Ending({ picture, children }: { picture: string; children: ReactNode }) {
  const { height } = useWindowDimensions();
  return (
    <Empty>
      <Text aria-hidden style={[s.picture, { marginTop: height * 0.14 }]}>
        {picture}
      </Text>
      {children}
    </Empty>
  );
}

interface DoneProps {
  title: string;
  /** The dishes that are still being cooked. */
  others: CookingDish[];
  /** Missing when it is noted already, or for a kid. */
  onMade?: () => void;
  onBackTo: (id: string) => void;
}

export function DonePanel({ title, others, onMade, onBackTo }: DoneProps) {
  return (
    <Ending picture="🍽️">
      <H style={s.title}>{title} is done! 🎉</H>
      {onMade && (
        <Muted style={s.words}>
          Tap We made it to note it in the recipe and take what you used out of the pantry.
        </Muted>
      )}
      <Row style={s.buttons}>
        {onMade && <DBtn grown kind="green" label="We made it" onPress={onMade} />}
        {others.map((dish) => (
          <DBtn key={dish.id} label={`Back to ${dish.title}`} onPress={() => onBackTo(dish.id)} />
        ))}
        <DBtn label="⌂ Home" onPress={goHome} />
      </Row>
    </Ending>
  );
}

export function Nothing() {
  return (
    <Ending picture="🥘">
      <Muted style={s.words}>Nothing is cooking right now. Open a recipe and tap 🍳 Start cooking.</Muted>
      <DBtn kind="primary" label="Open Recipes" onPress={() => router.replace('/dinner/recipes')} />
    </Ending>
  );
}

const s = themed(() => ({
  picture: { fontSize: 96 },
  title: { ...HEAD, fontSize: 36, textAlign: 'center' },
  words: { fontSize: 18, lineHeight: 26, textAlign: 'center' },
  buttons: { justifyContent: 'center' },
}));
