import { t } from '@/foundation/language/t';
import { Err, P } from './text';

/** A screen's body until its first answer has come. */
export function NotLoaded({ error }: { error: string }) {
  return error ? <Err msg={error} /> : <P muted>{t('Loading…')}</P>;
}
