/*
 * Checks that invisible characters show as a dot in Latin names, while Hebrew, Arabic and emoji
 * lose stray marks silently but keep their joiners. Runs of blanks become one space, and none stay
 * at the ends.
 */
import { expect, it } from 'vitest';
import { plainName } from './plainName';

it.each([
  ['Greta', 'Greta'],
  ['Greta\u200B', 'Greta·'],
  ['Gre\u00ADta', 'Gre·ta'],
  ['\u202EaterG', '·aterG'],
  ['Greta\u3164', 'Greta·'],
  ['Greta\uFEFF', 'Greta·'],
  ['Greta\u{E0100}', 'Greta·'],
  ['Gre\u17B4ta', 'Gre·ta'],
  ['Greta\u180B', 'Greta·'],
  ['A\u200Bn\u200Bn', 'A·n·n'],
  ['  The game\r\n\tis over ', 'The game is over'],
  ['דנה\u200F', 'דנה'],
  ['\u202Bמאיה\u202C', 'מאיה'],
  ['علی\u200Cرضا', 'علی\u200Cرضا'],
  ['Ada 👩\u200D🚀 ❤\uFE0F', 'Ada 👩\u200D🚀 ❤\uFE0F'],
])('%j reads %j', (name, expected) => {
  expect(plainName(name)).toBe(expected);
});
