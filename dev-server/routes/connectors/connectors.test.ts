import { expect, test } from 'vitest';
import type { AssistantAnswer } from '@/features/admin/assistant/records';
import type { AuditRow } from '@/features/admin/audit/records';
import type { ConnectedApps } from '@/features/admin/connectors/records';
import { DAD, MOM, NORA } from '../../demo';
import { createStandIn } from '../../standIn';
import { listsOf } from '../household/lists';
import { RECIPE_BUDDY } from '../setup/consent';

test('Allow connects an app, and signing out everywhere ends only one’s own', async () => {
  const server = createStandIn();
  const mom = server.as(MOM);
  // Asked as Dad, so the list can still be read once Mom has signed out everywhere.
  const names = async () =>
    (await server.as(DAD).get<ConnectedApps>('/v1/connector/apps')).apps.map(({ name }) => name);
  const request = {
    response_type: 'code',
    client_id: RECIPE_BUDDY.id,
    redirect_uri: RECIPE_BUDDY.redirectUri,
    code_challenge: 'challenge',
    code_challenge_method: 'S256',
  };
  // Signing in gives a ticket, and the decision below has to bring it along.
  const { ticket } = await mom.post<{ ticket: string }>('/v1/oauth/authorize/sign-in', {
    request,
    login: MOM.account,
  });
  await mom.post('/v1/oauth/authorize/decide', { ticket, allow: true, kind: 'full' });
  // The sample connection comes first because a new one is added at the end.
  expect(await names()).toEqual(['Claude', RECIPE_BUDDY.name]);
  await mom.post('/v1/auth/logout-all');
  // The sample belongs to Dad, so Mom's signing out leaves it alone.
  expect(await names()).toEqual(['Claude']);
});

test('a change cannot be undone once its thing was changed again', async () => {
  const server = createStandIn();
  const mom = server.as(MOM);
  const messages = [{ role: 'user', text: 'add matches to the camping list' }];
  const { changes } = await mom.post<AssistantAnswer>('/v1/assistant/ask', { messages });
  const change = changes?.[0];
  expect(change?.summary).toBe('Added “Matches” to Camping trip');
  // The item just added is the last live one. Ticking it makes it differ from the snapshot in its
  // change, which is what the 409 rests on.
  await mom.post(`/v1/list-items/${listsOf(server.demo).items.live.at(-1)?.id}/tick`, { done: true });
  await expect(mom.post(`/v1/connector/changes/${change?.id}/undo`)).rejects.toMatchObject({ status: 409 });
});

test('the activity log takes no refused write, and no PIN or key', async () => {
  const mom = createStandIn().as(MOM);
  const settings = await mom.get<object>('/v1/assistant/settings');
  await mom.post('/v1/assistant/settings', { ...settings, apiKey: 'a-very-secret-key' });
  await mom.post(`/v1/people/${NORA.id}/pin`, { pin: '975310' });
  // A name of nothing but a space is refused. Had it been logged, it would head the rows checked
  // next.
  await expect(mom.post('/v1/lists', { name: ' ' })).rejects.toThrow('name');

  const { rows } = await mom.get<{ rows: AuditRow[] }>('/v1/admin/audit');
  // The newest comes first, and the empty details show that neither the PIN nor the key was
  // written down.
  expect(rows.slice(0, 2).map(({ action, detail }) => [action, detail])).toEqual([
    ['pin_change', {}],
    ['assistant_settings', {}],
  ]);
  // The key sent above contains this word, so the settings must not give it back.
  expect(JSON.stringify(await mom.get('/v1/assistant/settings'))).not.toContain('secret');
});
