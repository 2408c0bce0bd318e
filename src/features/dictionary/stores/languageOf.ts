import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { LocaleCode } from '@/core/text/LocaleCode';
import { LocUtils } from '@/core/text/LocUtils';
import { wordKey } from '../models/wordKey';

/** The language to look a word up in: that of the game on the board. Words of the day are English. */
export function languageOf(word: string): LocaleCode {
  const wordOfTheDay = DependencyContainer.get(DomainStoreTypes.WOTD).word;
  if (wordOfTheDay && wordKey(word, LocaleCode.EN) === wordKey(wordOfTheDay, LocaleCode.EN)) return LocaleCode.EN;
  return (
    DependencyContainer.find(ScreenStoreTypes.Gameboard)?.attachedGame?.language ?? LocUtils.getCurrentLocaleCode()
  );
}
