import fs from 'node:fs';
import path from 'node:path';
import { Hono } from 'hono';
import { textOf } from '@/features/smarthome/values';
import { query } from '@/foundation/server/path';
import { HOUSE_LOGIN, type Keys } from './keys';

/** The form posts to its own address, so the request's query comes along and nothing is echoed into the page. */
const page = (note: string) => `<!doctype html>
<html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>Pretend house</title>
<form method="post" style="display:grid;gap:12px;max-width:280px;margin:48px auto;font:16px sans-serif">
  <h1>Pretend house</h1>
  <p>${note}</p>
  <label>Name <input name="name" autocapitalize="none"></label>
  <label>Password <input name="password" type="password"></label>
  <button>Log in</button>
  <button name="cancel" value="1">Cancel</button>
</form></html>`;

/** Whether the app's own page names the address, which a house looks for only near its top. */
function mayReturnTo(address: string, site: string): boolean {
  const top = fs.readFileSync(path.join(site, 'index.html')).subarray(0, 10 * 1024);
  return top.includes(`<link rel="redirect_uri" href="${address}"`);
}

export function signInRoutes(keys: Keys, site: string): Hono {
  const app = new Hono();

  app.use('/authorize', async (c, next) =>
    mayReturnTo(c.req.query('redirect_uri') ?? '', site)
      ? next()
      : c.text('Invalid client id or redirect uri', 403),
  );

  app.get('/providers', (c) => c.json({ providers: [{ name: 'Pretend house', type: 'homeassistant' }] }));

  app.get('/authorize', (c) =>
    c.html(page(`Log in as “${HOUSE_LOGIN.name}” with “${HOUSE_LOGIN.password}”.`)),
  );

  app.post('/authorize', async (c) => {
    const { response_type, client_id, redirect_uri, state } = c.req.query();
    if (response_type !== 'code' || !client_id || !redirect_uri) return c.text('Not a sign-in request.', 400);
    const { name, password, cancel } = await c.req.parseBody();
    if (cancel) return c.redirect(redirect_uri + query({ error: 'access_denied', state }));
    if (name !== HOUSE_LOGIN.name || password !== HOUSE_LOGIN.password) {
      return c.html(page('Wrong name or password.'), 401);
    }
    return c.redirect(redirect_uri + query({ code: keys.newCode(client_id), state }));
  });

  app.post('/token', async (c) => {
    const { grant_type, code, refresh_token, client_id } = await c.req.parseBody();
    const granted =
      (grant_type === 'authorization_code' && keys.redeem(textOf(code), textOf(client_id))) ||
      (grant_type === 'refresh_token' && keys.refresh(textOf(refresh_token), textOf(client_id)));
    return granted ? c.json(granted) : c.json({ error: 'invalid_grant' }, 400);
  });

  app.post('/revoke', async (c) => {
    keys.revoke(textOf((await c.req.parseBody()).token));
    return c.body(null);
  });

  return app;
}
