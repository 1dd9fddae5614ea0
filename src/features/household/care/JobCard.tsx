import type { ComponentProps } from 'react';
import { Text, View } from 'react-native';
import { router } from 'expo-router';
import { useMe } from '@/foundation/session/useMe';
import { Btn } from '@/foundation/ui/Btn';
import { useNarrow } from '@/foundation/ui/hooks/useWidth';
import { Row } from '@/foundation/ui/layout';
import { Tap } from '@/foundation/ui/Tap';
import { c, themed } from '@/foundation/ui/theme';
import { hc } from '../kit/colors';
import { EdgeCard } from '../kit/EdgeCard';
import { Small } from '../kit/text';
import { awaitsCheck, checkNow, linkOf } from './jobs';
import type { HouseJob } from './records';
import { jobLines, jobTitle } from './words';

interface Props {
  job: HouseJob;
  onEdit: () => void;
  onDone: () => unknown;
  onLater: () => void;
  onCheck: (need: boolean) => unknown;
}

function colorsOf(job: HouseJob) {
  if (checkNow(job) || job.days === 0) return { edge: hc.today, bg: hc.todayBg };
  return job.days < 0 ? { edge: hc.late, bg: hc.lateBg } : {};
}

export function JobCard({ job, onEdit, onDone, onLater, onCheck }: Props) {
  const { role, features } = useMe();
  const grownup = role === 'grownup';
  const link = linkOf(job.link, features);
  return (
    <EdgeCard aria-label={job.title} style={s.card} {...colorsOf(job)}>
      <Tap disabled={!grownup} onPress={onEdit} style={s.about}>
        <Text aria-hidden style={s.emoji}>
          {job.emoji || '🏠'}
        </Text>
        <View style={s.words}>
          <Text style={s.title}>{jobTitle(job)}</Text>
          {jobLines(job, grownup).map((line, i) => (
            <Small key={i}>{line}</Small>
          ))}
        </View>
      </Tap>
      <Row style={s.buttons}>
        {checkNow(job) ? (
          <>
            <JobBtn label="👍 Not yet" onPress={() => onCheck(false)} />
            <JobBtn label="Yes, it needs it" kind="primary" onPress={() => onCheck(true)} />
          </>
        ) : (
          <>
            {link && <JobBtn label={link.label} onPress={() => router.push(link.route)} />}
            {role !== 'kid' && !awaitsCheck(job) && <JobBtn label="Later" onPress={onLater} />}
            <JobBtn label="✓ Done" kind="primary" onPress={onDone} />
          </>
        )}
      </Row>
    </EdgeCard>
  );
}

/** On a phone it is narrower, so that three stand side by side. */
function JobBtn(props: ComponentProps<typeof Btn>) {
  const narrow = useNarrow();
  return <Btn {...props} style={narrow && s.snug} />;
}

const s = themed(() => ({
  // The buttons stand beside the words where there is room, and under them on a phone.
  card: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'flex-end' },
  about: {
    flexGrow: 1,
    flexBasis: 280,
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
  },
  emoji: { fontSize: 34, color: c.ink },
  words: { flex: 1, gap: 2 },
  title: { fontSize: 18, fontWeight: '800', color: c.ink },
  buttons: { flexShrink: 1, justifyContent: 'flex-end', gap: 8 },
  snug: { paddingHorizontal: 12 },
}));
