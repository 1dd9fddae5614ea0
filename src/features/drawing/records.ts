/** Points as one flat list: x, then y, for each. */
export type Points = readonly number[];

export interface Box {
  w: number;
  h: number;
}

type FreehandKind = 'pen' | 'marker' | 'eraser';
export type ShapeKind = 'line' | 'rect' | 'circle';

/** A freehand stroke through its points, or a shape between two corners. */
export interface StrokeItem {
  k: FreehandKind | ShapeKind;
  c: string;
  w: number;
  p: Points;
}

/** `p` is the card's top left corner. */
export interface NoteItem {
  k: 'note';
  c: string;
  t: string;
  p: Points;
}

/** `p` holds rectangles: left, top, right and bottom of each. */
interface FillItem {
  k: 'fill';
  c: string;
  p: Points;
}

export type BoardItem = StrokeItem | NoteItem | FillItem;

/** A crayon stroke, which shows only inside region `r`. */
export interface CrayonOp {
  r: number;
  c: string;
  w: number;
  p: Points;
}

export type ColourOp = CrayonOp | { r: number; c: string; f: 1 };

export interface MindNode {
  i: number;
  x: number;
  y: number;
  t: string;
  c: string;
}

export type MindLink = readonly [number, number];

export interface BoardData extends Box {
  kind: 'board';
  items: readonly BoardItem[];
}

export interface ColourData {
  kind: 'color';
  page: string;
  ops: readonly ColourOp[];
}

export interface MindData extends Box {
  kind: 'mind';
  nodes: readonly MindNode[];
  links: readonly MindLink[];
}

/** A drawing always travels whole. */
export type DrawingData = BoardData | ColourData | MindData;
export type DrawingKind = DrawingData['kind'];

export interface SavedDrawing<Data extends DrawingData = DrawingData> {
  id: string;
  kind: Data['kind'];
  title?: string | null;
  /** Null for the whole family. */
  person_id: string | null;
  canChange: boolean;
  data: Data;
}

export interface DrawingToSave {
  title: string;
  personId: string | null;
  data: DrawingData;
}

export interface GalleryItem {
  id: string;
  kind: DrawingKind;
  title: string;
  page?: string;
  person?: string | null;
  created_at: string;
  canDelete: boolean;
  preview: DrawingData;
}

export interface GalleryPage {
  drawings: GalleryItem[];
  total: number;
  max: number;
}
