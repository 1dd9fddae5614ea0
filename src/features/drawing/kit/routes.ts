import type { DrawingKind } from '../records';

const ROUTES: Record<DrawingKind, string> = { board: '/draw', color: '/draw/color', mind: '/draw/mind' };

export const isKnownKind = (kind: string): boolean => Object.hasOwn(ROUTES, kind);

/** The screen that edits a saved drawing. */
export function linkTo({ kind, id }: { kind: DrawingKind; id: string }) {
  return { pathname: isKnownKind(kind) ? ROUTES[kind] : ROUTES.board, params: { id } };
}
