import { router } from 'expo-router';
import { AddLinkCard } from '@/features/media/pdfs/AddLinkCard';
import { addPdf, deletePdf, restorePdf, usePdfs } from '@/features/media/pdfs/calls';
import { canRenderPages, pickPdf } from '@/features/media/pdfs/pdf';
import { PdfCard } from '@/features/media/pdfs/PdfCard';
import type { PdfDoc, PdfLink } from '@/features/media/pdfs/records';
import { t } from '@/foundation/language/t';
import { messageOf } from '@/foundation/server/errors';
import { useMe } from '@/foundation/session/useMe';
import { Btn } from '@/foundation/ui/Btn';
import { useSheet } from '@/foundation/ui/hooks/useSheet';
import { Card, Row } from '@/foundation/ui/layout';
import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { Outcome } from '@/foundation/ui/Outcome';
import { toast } from '@/foundation/ui/overlay/toast';
import { Screen } from '@/foundation/ui/Screen';
import { Settling } from '@/foundation/ui/Settling';
import { P } from '@/foundation/ui/text';
import { useTheme } from '@/foundation/ui/theme';

export default function Pdfs() {
  useTheme();
  const grown = useMe().role === 'grownup';
  const { data, error, setError, write } = usePdfs();
  const form = useSheet<'link'>();
  const adding = !!form.subject;
  if (adding && !grown) form.close();

  const add = (link: PdfLink) => form.save(() => write(() => addPdf(link)));

  async function remove({ id, title }: PdfDoc) {
    if (await write(() => deletePdf(id))) toast(t('Removed “{what}”', { what: title }), () => restorePdf(id));
  }

  async function openFromDevice() {
    setError('');
    const picked = await pickPdf().catch((failure: unknown) => setError(messageOf(failure)));
    if (picked) router.push({ pathname: '/pdfs/read', params: { ...picked } });
  }

  return (
    <Screen title={t('PDFs')} top={<Outcome pinned error={error} />}>
      <Row>
        {grown && !adding && (
          <Btn kind="primary" label={t('+ Add a PDF link')} onPress={() => form.open('link')} />
        )}
        {canRenderPages && <Btn label={t('📂 Open a PDF on this device')} onPress={openFromDevice} />}
      </Row>
      {adding && <AddLinkCard onAdd={add} onCancel={form.close} />}
      {data ? (
        <Settling movedBy={[error, String(adding), ...data.docs.map(({ id }) => id)]}>
          {data.docs.map((doc) => (
            <PdfCard key={doc.id} doc={doc} onRemove={grown ? () => remove(doc) : undefined} />
          ))}
          {data.docs.length === 0 && (
            <Card>
              <P muted>
                {grown
                  ? t('No PDFs yet. Add a link to a manual or a school paper.')
                  : t('No PDFs yet. A grown-up can add some.')}
              </P>
            </Card>
          )}
        </Settling>
      ) : (
        <NotLoaded error={error} quiet />
      )}
    </Screen>
  );
}
