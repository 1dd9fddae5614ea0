import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Row } from './layout';

interface Props {
  /** The width that each child needs. */
  least?: number;
  /** Makes the columns of a line equally high. */
  level?: boolean;
  children: ReactNode;
}

/** Its children stand side by side where there is room, and else one under another. */
export function Columns({ least = 340, level, children }: Props) {
  return (
    <Row style={[s.row, { alignItems: level ? 'stretch' : 'flex-start' }]}>
      {Children.map(
        children,
        (child) => child && <View style={[s.column, { flexBasis: least }]}>{child}</View>,
      )}
    </Row>
  );
}

const s = StyleSheet.create({
  row: { gap: 14 },
  column: { flexGrow: 1, flexShrink: 1, gap: 14 },
});
