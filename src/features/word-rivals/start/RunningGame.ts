import { observable, runInAction } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { hasBegun } from '../models/RivalsGameRecord';

/** In a bad network the player does not wait longer for news of a game that may be running. */
const kPatience = 3 * kSecondInMillis;
/** Without the player it may end at any time: the offer to go on with it goes, too. */
const kUntilNextQuestion = 20 * kSecondInMillis;

/** A game that this device does not show: the app was closed in it, or another device has begun it. */
export class RunningGame {
  @observable accessor isKnown = false;
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private readonly wordRivalsService = inject(ServiceTypes.WordRivals),
    private readonly quickPlayEventsStore = inject(DomainStoreTypes.QuickPlayEvents),
  ) {}

  /** Without an answer all stays as it was. */
  async find(): Promise<void> {
    const isSamePlayer = samePlayer();
    const challengeId = this.quickPlayEventsStore.currentChallenge?.challengeModel.id;
    if (challengeId === undefined) return;
    const asked = this.wordRivalsService
      .status(challengeId)
      .then(answer => Boolean(answer?.game && !answer.game.is_over && hasBegun(answer.game)));
    const isRunning = await promiseWithTimeout(asked, kPatience);
    if (isSamePlayer()) this.note(isRunning ?? this.isKnown);
  }

  note(isRunning: boolean): void {
    runInAction(() => (this.isKnown = isRunning));
    clearTimeout(this.timer);
    if (isRunning) this.timer = setTimeout(() => void this.find(), kUntilNextQuestion);
  }
}
