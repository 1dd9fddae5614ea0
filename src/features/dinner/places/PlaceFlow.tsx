import { PlaceDetail } from './PlaceDetail';
import { PlaceForm } from './PlaceForm';
import type { PlaceView } from './records';

interface Props {
  view: PlaceView | undefined;
  setView: (view: PlaceView) => void;
  close: () => void;
  /** Called after a save, a delete and an undo. */
  onChanged: () => unknown;
}

/** The sheet of one place, or its form. */
export function PlaceFlow({ view, setView, ...flow }: Props) {
  if (!view) return null;
  if (view.kind === 'form') return <PlaceForm place={view.place} {...flow} />;
  return (
    <PlaceDetail place={view.place} onEdit={() => setView({ kind: 'form', place: view.place })} {...flow} />
  );
}
