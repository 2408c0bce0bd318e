import { LocaleCode } from './LocaleCode';
import { LocUtils } from './LocUtils';

/** A thing's name as it stands behind a number: "5 word finders". German nouns keep their capitals, and so does "Swap+". */
export const afterNumber = (name: string): string =>
  LocUtils.getCurrentLocaleCode() === LocaleCode.DE || name.endsWith('+')
    ? name
    : name.charAt(0).toLocaleLowerCase() + name.slice(1);

/** The same name where it stands alone: "Word finders". */
export const onItsOwn = (name: string): string => name.charAt(0).toLocaleUpperCase() + name.slice(1);
