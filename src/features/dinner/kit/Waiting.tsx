import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { Empty, Muted } from './blocks';

/** A dinner page until its first answer has come. */
export function Waiting({ error, text }: { error: string; text?: string }) {
  return <Empty>{text && !error ? <Muted>{text}</Muted> : <NotLoaded error={error} />}</Empty>;
}
