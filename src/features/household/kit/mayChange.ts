import type { MeRecord } from '@/foundation/session/records';

export type Viewer = Pick<MeRecord, 'role' | 'me'>;

/** Grown-ups change everything, kids what is theirs, a kitchen screen nothing. */
export function mayChange(viewer: Viewer, ownerId: string | null | undefined): boolean {
  return viewer.role === 'grownup' || (viewer.role === 'kid' && !!ownerId && ownerId === viewer.me?.id);
}
