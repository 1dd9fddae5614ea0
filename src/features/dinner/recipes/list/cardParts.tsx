import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { Row } from '@/foundation/ui/layout';
import { c, themed } from '@/foundation/ui/theme';
import { Tag } from '../../kit/blocks';

export function CardTitle({ children }: { children: ReactNode }) {
  return <Text style={s.title}>{children}</Text>;
}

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

const s = themed(() => ({
  title: { fontSize: 16.5, fontWeight: '700', color: c.ink },
  tags: { gap: 4, marginTop: 2 },
}));
