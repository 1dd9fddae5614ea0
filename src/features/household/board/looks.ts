import { HUE } from '@/foundation/ui/colors';
import type { Col } from './records';

export const COL_LOOKS: Record<Col, { name: string; color: string; empty: string }> = {
  todo: { name: 'To do', color: HUE.sky, empty: 'Nothing here.' },
  doing: { name: 'Doing', color: HUE.mustard, empty: 'Nothing here.' },
  done: { name: 'Done', color: HUE.basil, empty: 'Nothing done yet.' },
};
