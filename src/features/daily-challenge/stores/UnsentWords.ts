import { runInAction } from 'mobx';
import { inject, ServiceTypes } from '@/core/container';
import { askTwice } from '@/net/request/askTwice';
import { isLastingRefusal } from '@/net/request/isRefusal';
import { Outbox } from '@/net/request/Outbox';

/** A word on one of the day's boards that the server does not know yet. */
export interface UnsentWord {
  readonly boardId: string;
  readonly move: object;
}

/** Where the words are kept between launches. */
interface WordKeeper {
  unsentWords: readonly UnsentWord[];
}

/** Brings words to the server: one at a time, in their order, and each as often as it takes. */
export class UnsentWords {
  private readonly outbox = new Outbox({ isEmpty: () => this.first === undefined, sendFirst: () => this.sendFirst() });

  constructor(
    private readonly keeper: WordKeeper,
    private readonly dailyChallengeService = inject(ServiceTypes.DailyChallenge),
  ) {}

  add(word: UnsentWord): void {
    runInAction(() => (this.keeper.unsentWords = [...this.keeper.unsentWords, word]));
    void this.send();
  }

  /** Never fails. What finds no network stays. */
  readonly send = (): Promise<void> => this.outbox.flush();

  /** The next player has words of their own. */
  forget(): void {
    this.outbox.forget();
  }

  private get first(): UnsentWord | undefined {
    return this.keeper.unsentWords[0];
  }

  private async sendFirst(): Promise<void> {
    const word = this.first!;
    const send = () => this.dailyChallengeService.sendDailyChallengeMove(word.boardId, word.move);
    try {
      if (!(await askTwice(send))) throw new Error('The word was not sent');
    } catch (error) {
      if (!isLastingRefusal(error)) throw error;
    }
    runInAction(() => (this.keeper.unsentWords = this.keeper.unsentWords.filter(each => each !== word)));
  }
}
