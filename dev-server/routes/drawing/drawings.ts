import { LIMITS, numbersIn } from '@/features/drawing/kit/limits';
import { MAX_NODES } from '@/features/drawing/mind/edits';
import type {
  BoardData,
  DrawingData,
  DrawingToSave,
  GalleryItem,
  GalleryPage,
  SavedDrawing,
} from '@/features/drawing/records';
import { Bin } from '../../core/bin';
import { HOUR, iso } from '../../core/clock';
import { needUnlocked } from '../../core/guards';
import { newId } from '../../core/ids';
import { find, refuse } from '../../core/refuse';
import { get, post, type Call } from '../../core/route';
import { perHousehold } from '../../core/state';
import { sampleBoard, sampleDrawings } from './sampleDrawings';

export const MOST_KEPT = 200;
export const PAGE_SIZE = 20;
const LONGEST_TITLE = 60;

interface StoredDrawing extends DrawingToSave {
  id: string;
  createdAt: string;
}

/** Oldest first. */
export const drawingsOf = perHousehold((household) => {
  const samples = household.isDemo ? sampleDrawings() : [];
  return new Bin<StoredDrawing>(
    samples.map(({ hoursAgo, ...sample }) => ({
      ...sample,
      createdAt: iso(household.now() - hoursAgo * HOUR),
    })),
  );
});

export const familyBoardOf = perHousehold((household): { data: BoardData | null } => ({
  data: household.isDemo ? sampleBoard() : null,
}));

function needDrawing(data: DrawingData | undefined): DrawingData {
  const notOne = () => refuse(400, 'That isn’t a drawing.');
  const tooBig = () => refuse(413, 'That drawing is too big to keep.');
  if (data?.kind === 'mind') {
    if (!Array.isArray(data.nodes) || !Array.isArray(data.links)) return notOne();
    return data.nodes.length > MAX_NODES ? tooBig() : data;
  }
  const marks = data?.kind === 'board' ? data.items : data?.ops;
  if (!data || !Array.isArray(marks)) return notOne();
  return marks.length > LIMITS.items || numbersIn(marks) > LIMITS.numbers ? tooBig() : data;
}

/** A kid's drawing is always their own. */
function drawingIn(call: Call): DrawingToSave {
  const { title = '', personId = null, data } = call.body<DrawingToSave>();
  if (title.length > LONGEST_TITLE) refuse(400, 'That name is too long.');
  const drawer = call.role === 'kid' ? call.person?.id : personId;
  return {
    title: title.trim(),
    personId: drawer ? find(call.household.people, drawer, 'person').id : null,
    data: needDrawing(data),
  };
}

/** Grown-ups change any drawing, kids their own, and a kitchen screen outside a turn the family's. */
const mayChange = ({ role, person }: Call, { personId }: StoredDrawing) =>
  role === 'grownup' || personId === (person?.id ?? null);

function needOwn(call: Call<'id'>, among: StoredDrawing[]): StoredDrawing {
  const drawing = find(among, call.params.id, 'drawing');
  needUnlocked(call);
  return mayChange(call, drawing) ? drawing : refuse(403, 'Only a grown-up can change that one.');
}

function needRoom({ household }: Call): void {
  if (drawingsOf(household).live.length >= MOST_KEPT)
    refuse(400, 'The gallery is full. Delete a drawing first.');
}

function rowOf(call: Call, drawing: StoredDrawing): GalleryItem {
  const { id, title, personId, createdAt, data } = drawing;
  return {
    id,
    kind: data.kind,
    title,
    page: data.kind === 'color' ? data.page : undefined,
    person: call.household.nameOf(personId),
    created_at: createdAt,
    canDelete: mayChange(call, drawing),
    preview: data,
  };
}

export const drawingRoutes = [
  get('/v1/draw/board', ({ household }) => familyBoardOf(household)),

  post('/v1/draw/board', (call) => {
    const data = needDrawing(call.body<DrawingToSave>().data);
    familyBoardOf(call.household).data = data.kind === 'board' ? data : refuse(400, 'That isn’t a board.');
  }),

  get('/v1/draw', (call): GalleryPage => {
    const newestFirst = drawingsOf(call.household).live.reverse();
    const offset = Number(call.query.offset) || 0;
    const drawings = newestFirst.slice(offset, offset + PAGE_SIZE).map((drawing) => rowOf(call, drawing));
    return { drawings, total: newestFirst.length, max: MOST_KEPT };
  }),

  post('/v1/draw', (call) => {
    needRoom(call);
    const added = { ...drawingIn(call), id: newId('drawing'), createdAt: iso(call.now) };
    return { drawing: { id: drawingsOf(call.household).add(added).id } };
  }),

  get('/v1/draw/:id', (call): { drawing: SavedDrawing } => {
    const drawing = find(drawingsOf(call.household).live, call.params.id, 'drawing');
    const { id, title, personId, data } = drawing;
    return {
      drawing: { id, kind: data.kind, title, person_id: personId, canChange: mayChange(call, drawing), data },
    };
  }),

  post('/v1/draw/:id', (call) => {
    Object.assign(needOwn(call, drawingsOf(call.household).live), drawingIn(call));
  }),

  post('/v1/draw/:id/delete', (call) => {
    const drawings = drawingsOf(call.household);
    drawings.remove(needOwn(call, drawings.live));
  }),

  post('/v1/draw/:id/restore', (call) => {
    const drawings = drawingsOf(call.household);
    const drawing = needOwn(call, drawings.deleted);
    needRoom(call);
    drawings.restore(drawing);
  }),
];
