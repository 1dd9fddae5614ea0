import { StyleSheet } from 'react-native';
import { Row } from '@/foundation/ui/layout';
import { Tag } from '../../kit/blocks';

export function Tags({ tags }: { tags: string[] }) {
  if (tags.length === 0) return null;
  return (
    <Row style={s.tags}>
      {tags.map((tag, place) => (
        <Tag key={place} t={tag} />
      ))}
    </Row>
  );
}

const s = StyleSheet.create({ tags: { gap: 4, marginTop: 2 } });
