import { NotLoaded } from '@/foundation/ui/NotLoaded';
import { Empty } from './blocks';

/** A dinner page until its first answer has come. */
export function Waiting({ error, text }: { error: string; text?: string }) {
  return text && !error ? (
    <Empty text={text} />
  ) : (
    <Empty>
      <NotLoaded error={error} />
    </Empty>
  );
}
