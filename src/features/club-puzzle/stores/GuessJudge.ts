import { runInAction } from 'mobx';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';
import { LocaleCode } from '@/core/text/LocaleCode';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import type { RNDictionaryBridge } from '@/shell/web/bridge/webMessageRequestCommands';
import { WordValidityState } from '../models/puzzleNames';
import type { GuildsDailyPuzzleStore } from './GuildsDailyPuzzleStore';

const { Invalid, InvalidLength, NotEvalulated, Valid } = WordValidityState;

/** How long the dictionary may think before it is asked again. */
const kPatience = 2 * kSecondInMillis;
const kPause = kSecondInMillis / 2;

const dictionary = () => nativeModule<RNDictionaryBridge>('RNDictionaryBridge');

/** Has the dictionary's words loaded: the first answer should not wait for them. */
export const openDictionary = (): unknown =>
  dictionary()
    ?.isValidWord?.('A', LocaleCode.EN)
    .catch(() => {});

/** Says whether the typed letters are a word. */
export class GuessJudge {
  constructor(private readonly store: GuildsDailyPuzzleStore) {}

  readonly judge = async (guess: string | false | undefined): Promise<void> => {
    if (!guess) return this.settle(InvalidLength);
    // Whatever the dictionary holds, the word can be found.
    if (guess === this.store.board?.winningWord) return this.settle(Valid);
    this.settle(NotEvalulated);
    const isMeant = () => this.store.isCurrentGuessValidLength && this.store.currentGame?.currentGuess === guess;
    while (isMeant()) {
      const isValid = await this.ask(guess);
      if (isValid !== undefined && isMeant()) return this.settle(isValid ? Valid : Invalid);
      await TimeUtils.sleep(kPause);
    }
    return undefined;
  };

  /** Nothing where no answer comes: that says nothing of the word. */
  private async ask(guess: string): Promise<boolean | undefined> {
    const answer = dictionary()?.isValidWord?.(guess, LocaleCode.EN);
    if (!answer) return false;
    answer.catch((error: unknown) => DependencyContainer.get(ServiceTypes.Logging).warn('GuessJudge', error));
    return promiseWithTimeout(answer, kPatience);
  }

  private settle(validity: WordValidityState): void {
    runInAction(() => (this.store.currentGuessValidity = validity));
  }
}
