import type { ReactNode } from 'react';
import { View } from 'react-native';
import { t } from '@/foundation/language/t';
import { Btn } from '@/foundation/ui/Btn';
import { Card, Row } from '@/foundation/ui/layout';
import { Rich } from '@/foundation/ui/Rich';
import { H, P } from '@/foundation/ui/text';
import { c, legible, themed } from '@/foundation/ui/theme';
import { areaOf } from './areas';
import { BarBtn } from './BarBtn';
import type { HelpTopic, HelpTopicId, RouteKey } from './records';
import { openRoute } from './routes';
import { useTopics } from './WithTopics';

interface Props {
  topic: HelpTopic;
  /** The screen that the reader came from, which the page does not offer to open. */
  here?: RouteKey;
  onSee: (id: HelpTopicId) => unknown;
  onOpen?: (route: RouteKey) => unknown;
}

export function HelpPage({ topic, here = '', onSee, onOpen }: Props) {
  const { topicById } = useTopics();
  const area = areaOf(topic);
  const route = openRoute(topic);
  const elsewhere = route !== here && !topic.routes.includes(here);
  const related = (topic.see ?? []).filter((id) => id !== topic.id).flatMap((id) => topicById(id) ?? []);

  return (
    <>
      <View style={s.head}>
        {area && (
          <P muted bold>
            {area.icon} {t(area.title)}
          </P>
        )}
        <H style={s.title}>{t(topic.title)}</H>
        <Rich text={topic.what} style={s.what} />
      </View>
      {route && onOpen && elsewhere && (
        <Row>
          <Btn
            kind="primary"
            label={`➜ ${t('Open {name}', { name: t(topic.title) })}`}
            onPress={() => onOpen(route)}
          />
        </Row>
      )}
      {topic.how.length > 0 && (
        <Section title="How do I…?">
          {topic.how.map(({ q, steps, unordered }) => (
            <Card key={q}>
              <Rich text={q} style={s.question} />
              {steps.map((step, i) => (
                <Line key={i} mark={unordered ? '•' : `${i + 1}.`} text={step} />
              ))}
            </Card>
          ))}
        </Section>
      )}
      <Bullets title="Who can do what" lines={topic.who} />
      <Bullets title="Tips" lines={topic.tips} />
      {related.length > 0 && (
        <Section title="See also">
          <Row>
            {related.map(({ id, title }) => (
              <BarBtn key={id} label={t(title)} onPress={() => onSee(id)} />
            ))}
          </Row>
        </Section>
      )}
    </>
  );
}

function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={s.section}>
      <H aria-level={3}>{t(title)}</H>
      {children}
    </View>
  );
}

function Bullets({ title, lines = [] }: { title: string; lines?: string[] }) {
  if (lines.length === 0) return null;
  return (
    <Section title={title}>
      {lines.map((line) => (
        <Line key={line} mark="•" text={line} />
      ))}
    </Section>
  );
}

function Line({ mark, text }: { mark: string; text: string }) {
  return (
    <View style={s.line}>
      <P style={s.mark}>{mark}</P>
      <Rich text={text} style={s.lineText} />
    </View>
  );
}

const s = themed(() => ({
  head: { gap: 6 },
  title: { fontSize: 30 },
  what: { fontSize: 17, lineHeight: 25 },
  section: { gap: 10, marginTop: 6 },
  question: { fontSize: 17, fontWeight: '700' },
  line: { flexDirection: 'row', gap: 6 },
  mark: { minWidth: 20, textAlign: 'center', fontWeight: '800', color: legible(c.sky) },
  lineText: { flex: 1 },
}));
