import type { Somebody, StandIn } from '../../dev-server/standIn';

/** The next device to start gets the token that this call gives, and so opens in that support session. */
export async function startIn(server: StandIn, who: Somebody, path: string) {
  const { accessToken } = await server.as(who).post<{ accessToken: string }>(path);
  server.answerWith('POST /v1/auth/refresh', { ...server.tokensFor(who), accessToken });
}
