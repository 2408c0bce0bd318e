import { runInAction } from 'mobx';
import { inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { isLastingRefusal } from '@/net/request/isRefusal';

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
  private sending: Promise<void> | undefined;

  constructor(
    private readonly keeper: WordKeeper,
    private readonly dailyChallengeService = inject(ServiceTypes.DailyChallenge),
  ) {}

  add(word: UnsentWord): void {
    runInAction(() => (this.keeper.unsentWords = [...this.keeper.unsentWords, word]));
    void this.send();
  }

  /** Never fails. What finds no network stays. */
  readonly send = (): Promise<void> => {
    this.sending ??= this.sendAll().finally(() => (this.sending = undefined));
    return this.sending;
  };

  /** The next player has words of their own. */
  forget(): void {
    this.sending = undefined;
  }

  private async sendAll(): Promise<void> {
    const isSamePlayer = samePlayer();
    for (let word = this.first; word; word = this.first) {
      const isOver = await this.sendOne(word);
      if (!isOver || !isSamePlayer()) return;
      const sent = word;
      runInAction(() => (this.keeper.unsentWords = this.keeper.unsentWords.filter(each => each !== sent)));
    }
  }

  private get first(): UnsentWord | undefined {
    return this.keeper.unsentWords[0];
  }

  private async sendOne({ boardId, move }: UnsentWord): Promise<boolean> {
    try {
      return (await this.dailyChallengeService.sendDailyChallengeMove(boardId, move)) !== null;
    } catch (error) {
      return isLastingRefusal(error);
    }
  }
}
