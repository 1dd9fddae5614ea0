import { useEffect, useState } from 'react';
import { t } from '@/foundation/language/t';
import { messageOf } from '@/foundation/server/errors';
import { Arrows } from '@/foundation/ui/Arrows';
import { Btn } from '@/foundation/ui/Btn';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { useNarrow } from '@/foundation/ui/hooks/useWidth';
import { HeaderBtn, Screen } from '@/foundation/ui/Screen';
import { MINUS_PLUS } from '@/foundation/ui/Stepper';
import { Err, P } from '@/foundation/ui/text';
import { ZOOMS } from './pageLayout';
import { PageList } from './PageList';
import { openElsewhere, pageCount, release } from './pdf';

/** Mount it afresh for another source. */
export function PageReader({ title, source }: { title: string; source: string }) {
  const narrow = useNarrow();
  const [count, setCount] = useState<number | null>(null);
  const [unreadable, setUnreadable] = useState('');
  const [step, setStep] = useState(0);
  const { run, error } = useAction();

  useEffect(() => {
    pageCount(source).then(setCount, (failure: unknown) =>
      setUnreadable(messageOf(failure, t('That file isn’t a PDF this app can read.'))),
    );
    return () => release(source);
  }, [source]);

  const elsewhere = t('Open in another app');
  const buttons = (
    <>
      <Arrows
        signs={MINUS_PLUS}
        spoken={[t('Zoom out'), t('Zoom in')]}
        size={36}
        atStart={step === 0}
        atEnd={step === ZOOMS.length - 1}
        onStep={(by) => setStep(step + by)}
      />
      {!narrow && <HeaderBtn label={elsewhere} onPress={() => run(() => openElsewhere(source, title))} />}
    </>
  );

  return (
    <Screen title={title} right={buttons} scroll={false} wide>
      <Err msg={error || unreadable} />
      {narrow && <Btn label={elsewhere} onPress={() => run(() => openElsewhere(source, title))} />}
      {count === null && !unreadable && <P muted>{t('Opening…')}</P>}
      {count !== null && <PageList source={source} count={count} zoom={ZOOMS[step] ?? 1} />}
    </Screen>
  );
}
