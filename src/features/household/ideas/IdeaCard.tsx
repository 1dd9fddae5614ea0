import { fmtDayAndTime } from '@/foundation/clock/familyTime';
import { Card, Row } from '@/foundation/ui/layout';
import { Pill } from '@/foundation/ui/Pill';
import { P } from '@/foundation/ui/text';
import { themed } from '@/foundation/ui/theme';
import { unbroken } from '@/foundation/words';
import type { Idea, IdeaState } from './records';
import { IDEA_STATES, stateLabel } from './states';

interface Props {
  idea: Idea;
  canMark: boolean;
  onMark: (state: IdeaState) => unknown;
  onRemove: () => unknown;
}

export function IdeaCard({ idea, canMark, onMark, onRemove }: Props) {
  const added = fmtDayAndTime(idea.createdAt);
  return (
    <Card aria-label={idea.text}>
      <P bold style={s.text}>
        {idea.text}
      </P>
      <P muted>
        {idea.via === 'voice' && '🗣️ '}
        {idea.who} · {added} · {unbroken(stateLabel(idea.state))}
      </P>
      {!!idea.note && <P>💬 {idea.note}</P>}
      {(canMark || idea.mineNow) && (
        <Row>
          {canMark &&
            IDEA_STATES.map(({ state, label }) => (
              <Pill key={state} label={label} on={state === idea.state} onPress={() => onMark(state)} />
            ))}
          <Pill label="Take it off" onPress={onRemove} />
        </Row>
      )}
    </Card>
  );
}

const s = themed(() => ({ text: { fontSize: 19, lineHeight: 25 } }));
