import type { Col } from './records';

export const COL_LOOKS: Record<Col, { name: string; color: string; empty: string }> = {
  todo: { name: 'To do', color: '#3A7CA5', empty: 'Nothing here.' },
  doing: { name: 'Doing', color: '#D99A1E', empty: 'Nothing here.' },
  done: { name: 'Done', color: '#2E7D4F', empty: 'Nothing done yet.' },
};
