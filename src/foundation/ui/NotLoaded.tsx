import { t } from '@/foundation/language/t';
import { Loading } from './layout';
import { Err, P } from './text';

interface Props {
  error?: string | null;
  /** The page has an error line of its own, so a failure only ends the wait. */
  quiet?: boolean;
  spinner?: boolean;
}

/** A screen's body until its first answer has come. */
export function NotLoaded({ error, quiet, spinner }: Props) {
  if (error) return quiet ? null : <Err msg={error} />;
  return spinner ? <Loading /> : <P muted>{t('Loading…')}</P>;
}
