import { useNarrow } from '@/foundation/ui/hooks/useWidth';
import { Row } from '@/foundation/ui/layout';
import { PageHead } from '../../kit/blocks';
import { DBtn } from '../../kit/buttons';
import { go } from '../../kit/go';

interface Props {
  grown: boolean;
  onAdd: () => void;
  onChanges: () => void;
}

export function Heading({ grown, onAdd, onChanges }: Props) {
  const narrow = useNarrow();
  const find = <DBtn size="small" label="🔎 Find on the web" onPress={() => go('/find?what=recipe')} />;
  if (!grown) return <PageHead title="Recipes">{find}</PageHead>;

  const changes = <DBtn grown size="small" label="🕘 Recent changes" onPress={onChanges} />;
  const add = <DBtn grown size="small" kind="primary" label="+ Add recipe" onPress={onAdd} />;
  // Left to wrap, the title and the three buttons would take three lines of a phone.
  return narrow ? (
    <>
      <PageHead title="Recipes">{add}</PageHead>
      <Row>
        {find}
        {changes}
      </Row>
    </>
  ) : (
    <PageHead title="Recipes">
      {find}
      {changes}
      {add}
    </PageHead>
  );
}
