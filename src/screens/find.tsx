import { useEffect, useState } from 'react';
import type { FindKind } from '@/features/dinner/find/records';
import { Results } from '@/features/dinner/find/Results';
import { isEnough, useSearch } from '@/features/dinner/find/useSearch';
import { DinnerOverlays } from '@/features/dinner/kit/DinnerShell';
import { RecipeFlow } from '@/features/dinner/recipes/RecipeFlow';
import type { RecipeView } from '@/features/dinner/recipes/records';
import { t } from '@/foundation/language/t';
import { Btn } from '@/foundation/ui/Btn';
import { Field } from '@/foundation/ui/Field';
import { useParams } from '@/foundation/ui/hooks/useParams';
import { Card, Row } from '@/foundation/ui/layout';
import { Screen } from '@/foundation/ui/Screen';
import { Err, P } from '@/foundation/ui/text';
import { useTheme } from '@/foundation/ui/theme';

const KINDS = {
  recipe: { label: '🍲 Recipes', question: 'What recipe?', example: 'easy chicken curry' },
  video: { label: '▶️ Videos', question: 'What video?', example: 'how to fold a paper airplane' },
};

export default function Find() {
  useTheme();
  const { what, q = '' } = useParams<'what' | 'q'>();
  const asked: FindKind = what === 'video' ? 'video' : 'recipe';
  const [kind, setKind] = useState(asked);
  const [words, setWords] = useState(q);
  const [view, setView] = useState<RecipeView | null>(null);
  const { busy, error, answer, search, dropAnswer } = useSearch();

  const route = `${asked} ${q}`;
  const [followed, setFollowed] = useState(route);
  if (followed !== route) {
    setFollowed(route);
    setKind(asked);
    if (q.trim()) setWords(q);
  }
  useEffect(() => {
    if (q.trim()) void search(asked, q);
  }, [asked, q, search]);

  function switchTo(other: FindKind) {
    if (other === kind) return;
    setKind(other);
    dropAnswer();
    if (isEnough(words)) void search(other, words);
  }

  const shown = answer?.what === kind ? answer : undefined;
  return (
    <Screen title={t('Find')} top={<DinnerOverlays />}>
      <Card>
        <Row>
          {(['recipe', 'video'] as const).map((option) => (
            <Btn
              key={option}
              label={t(KINDS[option].label)}
              on={option === kind}
              onPress={() => switchTo(option)}
            />
          ))}
        </Row>
        <Field
          label={t(KINDS[kind].question)}
          placeholder={t(KINDS[kind].example)}
          maxLength={200}
          returnKeyType="search"
          value={words}
          onChangeText={setWords}
          onSubmitEditing={() => void search(kind, words)}
        />
        <Row>
          <Btn kind="primary" label={t('🔎 Find')} busy={busy} onPress={() => void search(kind, words)} />
        </Row>
        {busy && <P muted>{t('Searching the web… this can take half a minute.')}</P>}
        <Err msg={error} />
      </Card>
      {shown && <Results answer={shown} onSave={(url) => setView({ kind: 'form', shared: url })} />}
      {!shown && !busy && !error && (
        <P muted>
          {t('Find recipes or videos on the web. Tap a recipe to read it and save it to our recipes.')}
        </P>
      )}
      <RecipeFlow view={view} setView={setView} />
    </Screen>
  );
}
