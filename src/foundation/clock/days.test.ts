import { expect, test } from 'vitest';
import { niceDay } from './days';
import { setFamilyTz } from './familyTime';

test.each(['Pacific/Kiritimati', 'Pacific/Pago_Pago'])('a day keeps its name in %s', (zone) => {
  setFamilyTz(zone);
  expect([niceDay('2026-12-31', true), niceDay('2026-03-05')]).toEqual(['Thu, Dec 31', 'Mar 5']);
});
