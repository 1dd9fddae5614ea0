import { expect, test } from '../support/fixtures';
import { START_UP_BUDGET_KB, watchCode } from '../support/startUp';

for (const who of ['kitchen', 'grownup'] as const) {
  test(`the code fetched before the home tiles stays within its budget: ${who}`, async ({ open }) => {
    const code = watchCode();
    const page = await open(who, '/', { before: code.watch });
    await expect(page.getByRole('button', { name: 'Timers' }).first()).toBeVisible();
    expect(code.gzippedKb()).toBeGreaterThan(0);
    expect(code.gzippedKb()).toBeLessThanOrEqual(START_UP_BUDGET_KB);
  });
}
