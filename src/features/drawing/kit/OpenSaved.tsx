import type { ReactNode } from 'react';
import { Redirect, useNavigation } from 'expo-router';
import { SOMETHING_WRONG } from '@/foundation/server/errors';
import { Loading } from '@/foundation/ui/layout';
import { loadDrawing } from '../calls';
import type { DrawingData, DrawingKind, SavedDrawing } from '../records';
import { isKnownKind, linkTo } from './routes';
import { toast } from './toast';
import { useOpened } from './useOpened';

export interface OpenDrawing<Data extends DrawingData = DrawingData> extends SavedDrawing<Data> {
  /** Switches to a copy that has just been saved, and shows `note` there. */
  openCopy: (id: string, note: string) => void;
}

type DataOf<Kind> = Extract<DrawingData, { kind: Kind }>;

interface Props<Kind extends DrawingKind> {
  id: string;
  /** What this screen edits. A drawing of another kind goes to its own screen. */
  kind: Kind;
  failed: (error: string) => ReactNode;
  children: (saved: OpenDrawing<DataOf<Kind>>) => ReactNode;
}

/** Loads a drawing of the gallery for an editor. Each id gets a new editor, with its own undo history. */
export function OpenSaved<Kind extends DrawingKind>(props: Props<Kind>) {
  const navigation = useNavigation<{ setParams: (params: { id: string }) => void }>();

  function openCopy(id: string, note: string) {
    navigation.setParams({ id });
    toast(note);
  }

  return <OneDrawing key={props.id} {...props} openCopy={openCopy} />;
}

function OneDrawing<Kind extends DrawingKind>(props: Props<Kind> & Pick<OpenDrawing, 'openCopy'>) {
  const { id, kind, failed, children, openCopy } = props;
  const opened = useOpened(() => loadDrawing(id));
  if (!opened) return <Loading />;
  if ('error' in opened) return failed(opened.error);

  const drawing = opened.data;
  if (drawing.kind === kind) return children({ ...(drawing as SavedDrawing<DataOf<Kind>>), openCopy });
  return isKnownKind(drawing.kind) ? <Redirect href={linkTo(drawing)} /> : failed(SOMETHING_WRONG);
}
