import type { WebSocket } from 'ws';
import { textOf } from '@/features/smarthome/values';
import { isRecord, parseJson } from '@/foundation/json';
import type { Unsubscribe } from '@/foundation/signal';
import type { Keys } from './keys';
import { REGISTRY } from './seed';
import { compress, type World } from './world';

/** Clients pick their way of subscribing by this. */
const ha_version = '2025.1.0';

/** One socket's talk with the house: the sign-in, then requests and subscriptions until it closes. */
export function converse(socket: WebSocket, world: World, keys: Keys): void {
  const subscriptions = new Map<unknown, Unsubscribe>();
  const send = (message: object) => socket.send(JSON.stringify(message));
  let signedIn = false;
  let lastId = 0;

  function signIn({ type, access_token }: Record<string, unknown>): void {
    signedIn = type === 'auth' && keys.opens(textOf(access_token));
    send(
      signedIn ? { type: 'auth_ok', ha_version } : { type: 'auth_invalid', message: 'Invalid access token' },
    );
    if (!signedIn) socket.close();
  }

  function answer(request: Record<string, unknown>): void {
    const { id } = request;
    const ok = (result: unknown = null) => send({ id, type: 'result', success: true, result });
    const refuse = (message: string) => send({ id, type: 'result', success: false, error: { message } });
    const tell = (event: object) => send({ id, type: 'event', event });
    if (typeof id !== 'number' || id <= lastId) return refuse('Request ids must grow.');
    lastId = id;

    switch (request.type) {
      case 'supported_features':
        return ok();
      case 'ping':
        return send({ id, type: 'pong' });
      case 'config/area_registry/list':
        return ok(REGISTRY.areas);
      case 'config/entity_registry/list':
        return ok(REGISTRY.entities);
      case 'config/device_registry/list':
        return ok(REGISTRY.devices);
      case 'get_config':
        return ok({ state: world.core.phase });
      case 'get_states':
        return ok([...world.states.values()]);
      case 'subscribe_entities': {
        const wanted = (entityId: string) =>
          !Array.isArray(request.entity_ids) || request.entity_ids.includes(entityId);
        subscriptions.set(id, world.watch(wanted, tell));
        ok();
        const present = [...world.states].filter(([entityId]) => wanted(entityId));
        return tell({
          a: Object.fromEntries(present.map(([entityId, state]) => [entityId, compress(state)])),
        });
      }
      case 'subscribe_events':
        subscriptions.set(
          id,
          world.onEvent((event) => event.event_type === request.event_type && tell(event)),
        );
        return ok();
      case 'unsubscribe_events':
        subscriptions.get(request.subscription)?.();
        return subscriptions.delete(request.subscription) ? ok() : refuse('No such subscription.');
      default:
        return refuse('Unknown command.');
    }
  }

  socket.on('message', (data: Buffer) => {
    const message = parseJson(data.toString());
    if (isRecord(message)) (signedIn ? answer : signIn)(message);
  });
  socket.on('close', () => subscriptions.forEach((unsubscribe) => unsubscribe()));
  socket.on('error', () => socket.terminate());
  send({ type: 'auth_required', ha_version });
}
