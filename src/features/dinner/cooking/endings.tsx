import { Text } from 'react-native';
import { router } from 'expo-router';
import { Row } from '@/foundation/ui/layout';
import { goHome } from '@/foundation/ui/navigation';
import { H } from '@/foundation/ui/text';
import { themed } from '@/foundation/ui/theme';
import { Empty, Muted } from '../kit/blocks';
import { DBtn } from '../kit/buttons';
import { asGrown } from '../kit/grown';
import { HEAD } from '../kit/look';
import type { CookingDish } from './records';

interface DoneProps {
  title: string;
  /** The dishes that are still being cooked. */
  others: CookingDish[];
  grown: boolean;
  onMade: () => void;
  onBackTo: (id: string) => void;
}

export function DonePanel({ title, others, grown, onMade, onBackTo }: DoneProps) {
  return (
    <Empty>
      <Text aria-hidden style={s.picture}>
        🍽️
      </Text>
      <H style={s.title}>{title} is done! 🎉</H>
      {grown && (
        <Muted style={s.words}>
          Tap We made it to note it in the recipe and take what you used out of the pantry.
        </Muted>
      )}
      <Row style={s.buttons}>
        {grown && <DBtn kind="green" label="We made it" onPress={asGrown(onMade)} />}
        {others.map((dish) => (
          <DBtn key={dish.id} label={`Back to ${dish.title}`} onPress={() => onBackTo(dish.id)} />
        ))}
        <DBtn label="⌂ Home" onPress={goHome} />
      </Row>
    </Empty>
  );
}

export function Nothing() {
  return (
    <Empty>
      <Text aria-hidden style={s.picture}>
        🥘
      </Text>
      <Muted style={s.words}>Nothing is cooking right now. Open a recipe and tap 🍳 Start cooking.</Muted>
      <DBtn kind="primary" label="Open Recipes" onPress={() => router.replace('/dinner/recipes')} />
    </Empty>
  );
}

const s = themed(() => ({
  picture: { marginTop: 40, fontSize: 96 },
  title: { ...HEAD, fontSize: 36, textAlign: 'center' },
  words: { fontSize: 18, lineHeight: 26, textAlign: 'center' },
  buttons: { justifyContent: 'center' },
}));
