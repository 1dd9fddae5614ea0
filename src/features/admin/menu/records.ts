export const ADMIN_GROUPS = [
  { key: 'screens', title: '📺 Screens & phones' },
  { key: 'people', title: '👨‍👩‍👦 People' },
  { key: 'settings', title: '🏠 Family settings' },
  { key: 'areas', title: '🧩 Areas' },
  { key: 'helpers', title: '🤖 Helpers & AI' },
  { key: 'safety', title: '🛡️ Updates & safety' },
  { key: 'staff', title: '🛠 Hobri staff' },
] as const;

export type AdminGroup = (typeof ADMIN_GROUPS)[number];

/** A row of the admin menu. */
export interface AdminItem {
  id: string;
  group: AdminGroup['key'];
  label: string;
  sub: string;
  /** The route, including any query. */
  route: string;
  /** Done only on one's own phone. */
  own?: boolean;
  android?: boolean;
  /** Feature keys joined by "|": the row shows when any of them is on. */
  feature?: string;
  staff?: boolean;
  /** More words that find it. */
  words: string;
}
