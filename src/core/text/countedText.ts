import { afterNumber } from './afterNumber';
import { loc } from './loc';
import { numberText } from './numberText';

/** "3 hindsights": so many of the thing whose name has this key. */
export const countedText = (key: string, count: number): string =>
  `${numberText(count)} ${afterNumber(loc(key, { count }))}`;
