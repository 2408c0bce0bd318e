import { LocaleCode } from '@/core/text/LocaleCode';
import { LocUtils } from '@/core/text/LocUtils';

/** Sample texts of a page in the gallery's language: German is the longest that the app speaks. */
export const say = (english: string, german: string): string =>
  LocUtils.getCurrentLocaleCode() === LocaleCode.DE ? german : english;
