import type { Role } from '@/foundation/session/records';
import type { Device, Household, Member } from './household';
import { refuse } from './refuse';
import { SIGNED_OUT, type Grant } from './tokens';
import type { World } from './world';

type ParamsOf<Path> = Path extends `${string}:${infer Rest}`
  ? Rest extends `${infer Name}/${infer Tail}`
    ? Name | ParamsOf<Tail>
    : Rest
  : never;

/** A request that anybody may make. */
export interface OpenCall<Param extends string = never> {
  world: World;
  request: Request;
  params: Record<Param, string>;
  query: Partial<Record<string, string>>;
  now: number;
  /** The JSON body. Any field may be missing: pass those that matter through `needText` and its kin. */
  body<Body>(): Partial<Body>;
  bytes: Uint8Array<ArrayBuffer>;
}

/** A request with a good token. */
export interface Call<Param extends string = never> extends OpenCall<Param> {
  household: Household;
  role: Role;
  /** Undefined when a kitchen screen calls outside a turn. */
  person: Member | undefined;
  /** Undefined on a grown-up's own phone or browser. */
  device: Device | undefined;
  /** Made on a kitchen screen, in a turn or not. */
  shared: boolean;
  grant: Grant;
}

/** A handler returns the JSON answer or a whole `Response`. Returning nothing answers `{ ok: true }`. */
export interface Route {
  method: string;
  path: string;
  handle(call: OpenCall<string>, grant: Grant | undefined): unknown;
}

const open =
  (method: string) =>
  <Path extends string>(path: Path, handle: (call: OpenCall<ParamsOf<Path>>) => unknown): Route => ({
    method,
    path,
    handle,
  });

const signedIn =
  (method: string) =>
  <Path extends string>(path: Path, handle: (call: Call<ParamsOf<Path>>) => unknown): Route => ({
    method,
    path,
    handle(call, grant) {
      if (!grant) refuse(401, SIGNED_OUT);
      const { household, person, device } = grant;
      const shared = !!device && !device.owner;
      return handle({ ...call, household, person, device, shared, role: person?.role ?? 'device', grant });
    },
  });

export const get = signedIn('GET');
export const post = signedIn('POST');
export const put = signedIn('PUT');
export const del = signedIn('DELETE');
export const openGet = open('GET');
export const openPost = open('POST');
