import { t } from '@/foundation/language/t';
import { Loading } from './layout';
import { Err, P } from './text';

/** A screen's body until its first answer has come. */
export function NotLoaded({ error, spinner }: { error: string; spinner?: boolean }) {
  if (error) return <Err msg={error} />;
  return spinner ? <Loading /> : <P muted>{t('Loading…')}</P>;
}
