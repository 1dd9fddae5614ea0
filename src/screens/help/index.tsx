import { useState } from 'react';
import { router } from 'expo-router';
import { HelpIndex } from '@/features/help/HelpIndex';
import { HelpPage } from '@/features/help/HelpPage';
import type { HelpTopicId } from '@/features/help/records';
import { useTopics, WithTopics } from '@/features/help/WithTopics';
import { t } from '@/foundation/language/t';
import { useParams } from '@/foundation/ui/hooks/useParams';
import { Screen } from '@/foundation/ui/Screen';
import { useTheme } from '@/foundation/ui/theme';

/** Every page is a screen of its own, so Back leads to the one before, or to the index with its query. */
const read = (topic: HelpTopicId) => router.push({ pathname: '/help', params: { topic } });

export default function Help() {
  useTheme();
  return (
    <Screen title={t('❓ Help')}>
      <WithTopics>
        <PageOrIndex />
      </WithTopics>
    </Screen>
  );
}

function PageOrIndex() {
  const { topic: id = '' } = useParams<'topic'>();
  const topic = useTopics().topicById(id);
  const [q, setQ] = useState('');
  if (topic) return <HelpPage topic={topic} onSee={read} onOpen={(route) => router.push(route)} />;
  return <HelpIndex q={q} setQ={setQ} onPick={(picked) => read(picked.id)} />;
}
