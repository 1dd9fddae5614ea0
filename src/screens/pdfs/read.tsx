import { useEffect, useState } from 'react';
import { PageReader } from '@/features/media/pdfs/PageReader';
import { canRenderPages, localCopy, openElsewhere, pickedAddress } from '@/features/media/pdfs/pdf';
import { t } from '@/foundation/language/t';
import { Btn } from '@/foundation/ui/Btn';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { useParams } from '@/foundation/ui/hooks/useParams';
import { NothingNow } from '@/foundation/ui/NothingNow';
import { Screen } from '@/foundation/ui/Screen';
import { P } from '@/foundation/ui/text';
import { useTheme } from '@/foundation/ui/theme';

export default function Reader() {
  const { id = '', uri = '', name } = useParams<'id' | 'uri' | 'name'>();
  return <Pdf key={`${id} ${uri}`} id={id} uri={uri} title={name || t('PDF')} />;
}

function Pdf({ id, uri, title }: { id: string; uri: string; title: string }) {
  useTheme();
  const [source, setSource] = useState<string>();
  const { run, error } = useAction();

  useEffect(() => {
    void run(async () => setSource(uri && !id ? pickedAddress(uri) : await localCopy(id)));
  }, [id, uri, run]);

  if (source && canRenderPages) return <PageReader title={title} source={source} />;
  return (
    <Screen title={title}>
      {!!error && <NothingNow alert emoji="📄" words={error} />}
      {!error && !source && <P muted>{t('Getting the PDF…')}</P>}
      {!error && !!source && (
        <NothingNow emoji="📄" words={t('This app can’t show PDF pages on this device yet.')}>
          <Btn
            kind="primary"
            label={t('Open in another app')}
            onPress={() => run(() => openElsewhere(source, title))}
          />
        </NothingNow>
      )}
    </Screen>
  );
}
