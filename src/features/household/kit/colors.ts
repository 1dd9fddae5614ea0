import { DEEP, HUE, PALE } from '@/foundation/ui/colors';
import { darkNow } from '@/foundation/ui/theme';

const tint = (light: string, dark: string) => (darkNow() ? dark : light);

/** The colours of home care and the garden. A tint follows the theme at the moment it is read. */
export const hc = {
  late: HUE.danger,
  today: HUE.gold,
  edge: '#CDBFAF',
  get lateBg() {
    return tint('#FFF1EE', '#45241E');
  },
  get todayBg() {
    return tint('#FFF8E1', '#3F3418');
  },
  get soft() {
    return tint('#F6F0E8', DEEP.grey);
  },
  get frost() {
    return tint('#DCEBFF', '#1F3347');
  },
  get heat() {
    return tint('#FFE1D6', DEEP.red);
  },
  get water() {
    return tint('#FFF1C9', DEEP.yellow);
  },
  get ok() {
    return tint(PALE.mint, DEEP.green);
  },
} as const;
