import { StyleSheet, Text } from 'react-native';
import { Row } from '@/foundation/ui/layout';
import { scaledSize } from '@/foundation/ui/theme';
import { Pop } from '@/kits/games/views/Pop';
import { Shape } from '@/kits/games/views/Shape';
import { useWide } from '../../kit/useFit';
import { AnswerButton } from '../AnswerButton';
import { Flag } from '../geo/Flag';
import type { QuestionChoice } from '../records';
import { labelSize } from './labelSize';
import type { Picking } from './picking';

interface Props extends Picking {
  beingRead?: QuestionChoice;
}

export function ChoiceGrid({ choices, picked, right, wrong, disabled, onPick, beingRead }: Props) {
  function markOf(i: number) {
    if (i === right) return 'right';
    if (i === wrong) return 'wrong';
    return i === picked ? 'picked' : undefined;
  }

  return (
    <Row aria-label="Answers" style={s.grid}>
      {choices.map((choice, i) => (
        <AnswerButton
          key={i}
          label={choice.say || choice.label || choice.shape?.k}
          mark={markOf(i)}
          lit={choice === beingRead}
          disabled={disabled}
          onPress={() => onPick(i)}
          style={s.choice}
        >
          {(ink) => {
            const face = <Face choice={choice} ink={ink} />;
            return i === right ? <Pop style={s.popped}>{face}</Pop> : face;
          }}
        </AnswerButton>
      ))}
    </Row>
  );
}

function Face({ choice: { shape, flag, label }, ink }: { choice: QuestionChoice; ink: string }) {
  const { width } = useWide();
  if (shape) return <Shape {...shape} />;
  if (flag) return <Flag code={flag} width={150} />;
  return (
    <Text style={[s.label, { fontSize: scaledSize(labelSize(label, width)), color: ink }]}>{label}</Text>
  );
}

const s = StyleSheet.create({
  grid: { alignItems: 'stretch', gap: 12 },
  choice: { flexGrow: 1, flexBasis: '45%' },
  popped: { maxWidth: '100%' },
  label: { maxWidth: '100%', fontWeight: '800', textAlign: 'center' },
});
