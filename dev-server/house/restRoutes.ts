import { Hono } from 'hono';
import type { HaAction } from '@/features/smarthome/entities/records';
import { isRecord, parseJson } from '@/foundation/json';
import type { Keys } from './keys';
import { FULL_WIDTH, picture } from './picture';
import { runService } from './services';
import type { World } from './world';

/** What the house was asked for and did. */
export interface HouseLog {
  calls: HaAction[];
  pictures: { camera: string; width: number }[];
}

export function restRoutes(world: World, keys: Keys, log: HouseLog): Hono {
  const app = new Hono();

  app.use('/api/*', async (c, next) => {
    const key = c.req.header('Authorization')?.match(/^Bearer (.+)$/)?.[1];
    return key && keys.opens(key) ? next() : c.text('401: Unauthorized', 401);
  });

  app.get('/api/', (c) => c.json({ message: 'API running.' }));

  app.get('/api/states', (c) => c.json<object>([...world.states.values()]));

  app.post('/api/services/:domain/:service', async (c) => {
    const data = parseJson(await c.req.text());
    const call = isRecord(data) && { ...c.req.param(), data };
    if (!call || !runService(world, call)) return c.text('400: Bad Request', 400);
    log.calls.push(call);
    return c.json([]);
  });

  app.get('/api/camera_proxy/:camera', (c) => {
    const { camera } = c.req.param();
    const state = camera.startsWith('camera.') && world.states.get(camera)?.state;
    if (!state) return c.notFound();
    if (state === 'unavailable') return c.body(null, 503);
    // Pictures are scaled only to a size that is asked for whole.
    const width = c.req.query('height') ? Number(c.req.query('width')) : FULL_WIDTH;
    const frame = log.pictures.push({ camera, width });
    return c.body(picture(camera, width, frame), 200, { 'Content-Type': 'image/png' });
  });

  return app;
}
