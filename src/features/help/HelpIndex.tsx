import { t } from '@/foundation/language/t';
import { useSession } from '@/foundation/session/session';
import { Input } from '@/foundation/ui/Field';
import { Card, Row } from '@/foundation/ui/layout';
import { Rich } from '@/foundation/ui/Rich';
import { Tap } from '@/foundation/ui/Tap';
import { H, P } from '@/foundation/ui/text';
import { c, themed } from '@/foundation/ui/theme';
import { areaOf, AREAS } from './areas';
import { BarBtn } from './BarBtn';
import type { HelpTopic } from './records';
import { useTopics } from './WithTopics';

type OnPick = (topic: HelpTopic) => unknown;

interface Props {
  /** The query lives with the caller, so that it survives while the index is hidden. */
  q: string;
  setQ: (q: string) => void;
  onPick: OnPick;
}

/** Every page by area, or what a search finds. */
export function HelpIndex({ q, setQ, onPick }: Props) {
  const { TOPICS, searchHelp } = useTopics();
  const staff = useSession().me?.staff;
  const offered = (topic: HelpTopic) => staff || !topic.staff;

  return (
    <>
      <H style={s.title}>{t('All help')}</H>
      <Input
        inputMode="search"
        value={q}
        onChangeText={setQ}
        placeholder={t('Search help')}
        autoCapitalize="none"
      />
      {q.trim() ? (
        <Found topics={searchHelp(q).filter(offered)} onPick={onPick} />
      ) : (
        <ByArea topics={TOPICS.filter(offered)} onPick={onPick} />
      )}
    </>
  );
}

function Found({ topics, onPick }: { topics: HelpTopic[]; onPick: OnPick }) {
  if (topics.length === 0) return <P muted>{t('No help matches that. Try another word.')}</P>;
  return topics.map((topic) => <TopicRow key={topic.id} x={topic} onPick={onPick} />);
}

function ByArea({ topics, onPick }: { topics: HelpTopic[]; onPick: OnPick }) {
  return AREAS.map(({ key, icon, title }) => {
    const pages = topics.filter((topic) => topic.area === key);
    if (pages.length === 0) return null;
    return (
      <Card key={key}>
        <H aria-level={3}>
          {icon} {t(title)}
        </H>
        <Row>
          {pages.map((page) => (
            <BarBtn key={page.id} label={t(page.title)} onPress={() => onPick(page)} />
          ))}
        </Row>
      </Card>
    );
  });
}

export function TopicRow({ x, onPick }: { x: HelpTopic; onPick: OnPick }) {
  return (
    <Tap pressedOpacity={0.8} onPress={() => onPick(x)}>
      <Card style={s.row}>
        <P numberOfLines={1} style={s.rowTitle}>
          {areaOf(x)?.icon} {t(x.title)}
        </P>
        <Rich text={x.what} style={s.rowText} />
      </Card>
    </Tap>
  );
}

const s = themed(() => ({
  title: { fontSize: 30 },
  row: { gap: 4 },
  rowTitle: { fontSize: 18, lineHeight: 24, fontWeight: '800' },
  rowText: { color: c.muted },
}));
