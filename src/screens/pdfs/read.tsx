import { useEffect, useState } from 'react';
import { PageReader } from '@/features/media/pdfs/PageReader';
import { canRenderPages, localCopy, openElsewhere, pickedAddress } from '@/features/media/pdfs/pdf';
import { t } from '@/foundation/language/t';
import { Btn } from '@/foundation/ui/Btn';
import { useAction } from '@/foundation/ui/hooks/useAction';
import { useParams } from '@/foundation/ui/hooks/useParams';
import { Card, Row } from '@/foundation/ui/layout';
import { Screen } from '@/foundation/ui/Screen';
import { Err, P } from '@/foundation/ui/text';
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
      {!!error && (
        <Card>
          <Err msg={error} />
        </Card>
      )}
      {!error && !source && <P muted>{t('Getting the PDF…')}</P>}
      {!error && !!source && (
        <Card>
          <P>{t('This app can’t show PDF pages on this device yet.')}</P>
          <Row>
            <Btn
              kind="primary"
              label={t('Open in another app')}
              onPress={() => run(() => openElsewhere(source))}
            />
          </Row>
        </Card>
      )}
    </Screen>
  );
}
