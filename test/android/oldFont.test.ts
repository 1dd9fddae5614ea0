import { expect, jest, test } from '@jest/globals';
import { Platform } from 'react-native';
import { drawable } from '@/native/drawable';

test.each([
  [28, '3 🌕 ⭐'],
  [29, '3 🟡 ⭐'],
])('with the font of Android’s API %i, the balance reads %s', (version, drawn) => {
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(version);
  expect(drawable('3 🟡 ⭐')).toBe(drawn);
});
