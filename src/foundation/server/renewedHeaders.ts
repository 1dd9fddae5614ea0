import { api, authHeaders, baseGet, turnNow } from './api';

const ME = '/v1/me';

let renewal: Promise<unknown> | undefined;

/** Any call renews a token that has run out. In a grown-up's turn, files are loaded with the screen's own. */
const renew = () => (turnNow()?.kind === 'grown' ? baseGet(ME) : api(ME));

/** `authHeaders`, once a token that has run out is renewed. A page full of pictures asks for that once. */
export async function renewedHeaders(): Promise<Record<string, string>> {
  renewal ??= renew()
    .catch(() => {
      // The headers stay as they were.
    })
    .finally(() => (renewal = undefined));
  await renewal;
  return authHeaders();
}
