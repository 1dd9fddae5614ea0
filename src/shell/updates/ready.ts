import { create } from 'zustand';

const useReady = create<{ apply?: () => void }>(() => ({}));

/** Marks a fetched update as ready. Only the first way to apply it is kept. */
export function updateReady(apply: () => void): void {
  useReady.setState((ready) => ({ apply: ready.apply ?? apply }));
}

export function applyUpdate(): void {
  useReady.getState().apply?.();
}

export function useUpdateReady(): boolean {
  return useReady((ready) => ready.apply !== undefined);
}
