import { LANGS, setDeviceLang, t, useDeviceLang, type Lang } from '@/foundation/language/t';
import { Choice } from '@/foundation/ui/Choice';
import { P } from '@/foundation/ui/text';

const CHOICES = LANGS.map(({ key, name }) => [key, name] as const);

export function Languages({ family, onFamily }: { family: string; onFamily: (lang: string) => unknown }) {
  return (
    <>
      <Choice label={t('Family language:')} options={CHOICES} value={family} onChange={onFamily} />
      <Choice<Lang | null>
        label={t('This device:')}
        options={[[null, t('Same as the family')], ...CHOICES]}
        value={useDeviceLang()}
        onChange={setDeviceLang}
      />
      <P muted>{t('Not every screen is translated yet; the rest stays in English.')}</P>
    </>
  );
}
