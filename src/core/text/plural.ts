import { LocaleCode } from './LocaleCode';
import { currentSpeech } from './translations';

const zeroIsSingular = new Set<LocaleCode>([LocaleCode.FR, LocaleCode.PT]);

/** Whether a count takes the plural: all but 1 do, in French and Portuguese from 2 on. Without a count there is one thing. */
export function countShouldBePlural(count = 1): boolean {
  const size = Math.abs(count);
  return zeroIsSingular.has(currentSpeech().language) ? size >= 2 : size !== 1;
}
