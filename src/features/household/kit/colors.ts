import { darkNow } from '@/foundation/ui/theme';

const tint = (light: string, dark: string) => (darkNow() ? dark : light);

/** The colours of home care and the garden. A tint follows the theme at the moment it is read. */
export const hc = {
  late: '#C0392B',
  today: '#F2B134',
  edge: '#CDBFAF',
  get lateBg() {
    return tint('#FFF1EE', '#45241E');
  },
  get todayBg() {
    return tint('#FFF8E1', '#3F3418');
  },
  get soft() {
    return tint('#F6F0E8', '#231D18');
  },
  get frost() {
    return tint('#DCEBFF', '#1F3347');
  },
  get heat() {
    return tint('#FFE1D6', '#4A2A20');
  },
  get water() {
    return tint('#FFF1C9', '#43391B');
  },
  get ok() {
    return tint('#E3F2E8', '#1F3A2A');
  },
} as const;
