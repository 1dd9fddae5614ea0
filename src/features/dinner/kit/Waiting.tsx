import { NotLoaded, PageNotLoaded } from '@/foundation/ui/NotLoaded';
import { Empty } from './blocks';

/** A dinner page until its first answer has come. */
export function Waiting({ error, text }: { error: string; text?: string }) {
  if (error) return <PageNotLoaded error={error} />;
  return text ? (
    <Empty text={text} />
  ) : (
    <Empty>
      <NotLoaded />
    </Empty>
  );
}
