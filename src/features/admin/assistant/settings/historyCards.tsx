import { fmtDayAndTime } from '@/foundation/clock/familyTime';
import { Btn } from '@/foundation/ui/Btn';
import { Row } from '@/foundation/ui/layout';
import { ListRow } from '@/foundation/ui/ListRow';
import { Section } from '@/foundation/ui/Section';
import { P } from '@/foundation/ui/text';
import { dotted } from '@/foundation/words';
import { clearHistory, deleteQuestion } from '../calls';
import type { AssistantUse } from '../records';
import { usageLine } from './rules';
import type { Settings } from './useAssistantSettings';

export function KeptCard({ kept, remove }: Pick<Settings, 'kept' | 'remove'>) {
  const deleteOne = (id: string) => remove('top', () => deleteQuestion(id), 'Deleted.');
  const deleteAll = () => remove('top', clearHistory, 'History deleted.');
  return (
    <Section title="Kept questions">
      {kept?.length === 0 && <P muted>Nothing kept yet.</P>}
      {kept?.map(({ id, at, who, question, answer }) => (
        <ListRow key={id} label={question} buttons={<Btn label="Delete" onPress={() => deleteOne(id)} />}>
          <P muted>{dotted(fmtDayAndTime(at), who)}</P>
          <P bold selectable>
            {question}
          </P>
          <P selectable>{answer}</P>
        </ListRow>
      ))}
      {!!kept?.length && (
        <Row>
          <Btn label="Delete all" kind="danger" onPress={deleteAll} />
        </Row>
      )}
    </Section>
  );
}

export function RecentCard({ recent }: { recent: AssistantUse[] }) {
  return (
    <Section title="Recent use">
      {recent.length === 0 && <P muted>Nobody asked anything yet.</P>}
      {recent.map((use) => (
        <P key={use.id} muted>
          {usageLine(use)}
        </P>
      ))}
    </Section>
  );
}
