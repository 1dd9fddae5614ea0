import { Text, View } from 'react-native';
import { useSheet } from '@/foundation/ui/hooks/useSheet';
import { useStable } from '@/foundation/ui/hooks/useStable';
import { c, legible, themed } from '@/foundation/ui/theme';
import { ListCard } from '../../kit/blocks';
import { dinnerPalette } from '../../kit/look';
import { initial, onOurServer } from '../../kit/pictures';
import { Plain } from '../../kit/text';
import { Thumb } from '../../kit/Thumb';
import { Tags } from '../list/Tags';
import type { SharedRecipe } from '../records';
import { SharedSheet } from './SharedSheet';

interface Props {
  shares: SharedRecipe[];
  onAnswered: (saved: boolean) => unknown;
}

/** The recipes that connected families sent, until a grown-up saves them or turns them down. */
export function SharedWithYou({ shares, onAnswered }: Props) {
  const sheet = useSheet<SharedRecipe>();
  const answered = useStable(onAnswered);

  function done(saved: boolean) {
    sheet.close();
    answered(saved);
  }

  return (
    <>
      {shares.map((share) => (
        <ListCard
          key={share.id}
          a11y={`Shared with you: ${share.title} from ${share.from}`}
          onPress={() => sheet.open(share)}
          style={s.card}
        >
          <Thumb image={onOurServer(share.image ?? '')} letter={initial(share.title)} />
          <View style={s.words}>
            <Text style={s.kicker}>📥 Shared with you</Text>
            <Plain bold>
              {share.title}
              <Text style={s.from}> from {share.from}</Text>
            </Plain>
            <Tags tags={share.tags.slice(0, 3)} />
          </View>
        </ListCard>
      ))}
      {sheet.subject && <SharedSheet share={sheet.subject} close={sheet.close} done={done} />}
    </>
  );
}

const s = themed(() => ({
  card: { borderColor: c.basil, backgroundColor: dinnerPalette().basilSoft },
  words: { flex: 1, gap: 3 },
  kicker: { fontSize: 13, fontWeight: '700', color: legible(c.basil) },
  from: { fontWeight: '400', color: c.muted },
}));
