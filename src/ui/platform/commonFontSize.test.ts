import { Dimensions } from 'react-native';
import { expect, it, vi } from 'vitest';
import { commonFontSize } from './commonFontSize';

it.each([
  ['as large as the player likes', 1.1, 200, 17.6],
  ['but not beyond what neighbours may', 1.6, 200, 19.2],
  ['as small as the longest of them needs', 1.6, 80, 14],
  ['and never too small to read', 1, 40, 13],
])('makes texts of a row equally large: %s', (_, fontScale, room, expected) => {
  vi.spyOn(Dimensions, 'get').mockReturnValue({ fontScale } as never);
  expect(commonFontSize(['COINS', 'POWER-UP'], 16, room)).toBeCloseTo(expected);
});
