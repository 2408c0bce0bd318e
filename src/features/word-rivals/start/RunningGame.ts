import { observable, runInAction } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { RequestFailure } from '@/net/request/RequestFailure';
import { hasBegun } from '../models/RivalsGameRecord';

/** In a bad network the player does not wait longer for news of a game that may be running. */
const kPatience = 3 * kSecondInMillis;
/** Without the player it may end at any time: the offer to go on with it goes, too. */
const kUntilNextQuestion = 20 * kSecondInMillis;

/** A game that this device does not show: the app was closed in it, or another device has begun it. */
export class RunningGame {
  @observable accessor isKnown = false;
  private timer: ReturnType<typeof setTimeout> | undefined;
  /** The latest, until the app knows more. */
  private question: object | undefined;

  constructor(
    private readonly wordRivalsService = inject(ServiceTypes.WordRivals),
    private readonly quickPlayEventsStore = inject(DomainStoreTypes.QuickPlayEvents),
  ) {}

  /** Settles soon. The answer counts whenever it comes. */
  async find(): Promise<void> {
    const challengeId = this.quickPlayEventsStore.currentChallenge?.challengeModel.id;
    if (challengeId === undefined) return;
    const question = (this.question = {});
    const answered = this.ask(challengeId).then(isRunning => question === this.question && this.note(isRunning));
    await promiseWithTimeout(answered, kPatience);
  }

  /** Without an answer all stays as it was. */
  private async ask(challengeId: number): Promise<boolean> {
    try {
      const answer = await this.wordRivalsService.status(challengeId);
      return Boolean(answer?.game && !answer.game.is_over && hasBegun(answer.game));
    } catch (error) {
      const isGone = error instanceof RequestFailure && error.status === HttpStatusCodes.PreconditionFailed412;
      return !isGone && this.isKnown;
    }
  }

  note(isRunning: boolean): void {
    this.question = undefined;
    runInAction(() => (this.isKnown = isRunning));
    clearTimeout(this.timer);
    if (isRunning) this.timer = setTimeout(() => void this.find(), kUntilNextQuestion);
  }
}
