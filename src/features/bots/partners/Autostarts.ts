import { observable, runInAction, when } from 'mobx';
import { DomainStoreTypes, follow, inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kHourInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import type { GameModel } from '@/features/games';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { RequestFailure } from '@/net/request/RequestFailure';
import type { BasePracticePartnersStore } from './BasePracticePartnersStore';

const kRetries = 3;
const kRetryDelay = kMinuteInMillis;
/** The server has refused. It would give the same answer at once. */
const kRefusalPause = kHourInMillis;

/** Both kinds of bots share this, so that only one bot at a time begins a game. */
export const creation = observable({ isUnderWay: false });

/**
 * Has bots begin games by themselves: one for a player with little to do, and another one after a game that was played
 * to its end.
 */
export class Autostarts {
  private pause: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private readonly store: BasePracticePartnersStore,
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  begin(): void {
    const { conditions, logTag } = this.store;
    follow(`${logTag}.shouldAutorematch`, () => conditions.isEligibleForAutorematch, this.autorematch);
    follow(`${logTag}.shouldAutostart`, () => conditions.isEligibleForAutostart, this.autostart);
  }

  forgetPlayer(): void {
    clearTimeout(this.pause);
  }

  /** The game that this bot has begun, or is just beginning, and that waits for the player's first move. */
  async whenBegunBy(botId: number): Promise<GameModel | undefined> {
    await when(() => !creation.isUnderWay, { name: `${this.store.logTag}.whenBegunBy` });
    const { pendingAutostartGame: game } = this.store.games;
    return game?.opponent?.id === botId ? game : undefined;
  }

  private readonly autorematch = (isTime: boolean): void => {
    const { games } = this.store;
    const [game] = games.gameOverRematchEligibleGames;
    if (!isTime || !game) return;
    const ask = () => games.autorematchPracticePartnerGame(game);
    void this.create('autorematchPracticePartnerGame', ask, () => games.markRematched(game, true));
  };

  private readonly autostart = (isTime: boolean): void => {
    const { bots, games } = this.store;
    const ask = () => games.autostartPracticePartnerGame(bots.nextBotId);
    if (isTime) void this.create('autostartPracticePartnerGame', ask);
  };

  private async create(methodName: string, ask: () => Promise<unknown>, onBegunElsewhere?: () => void): Promise<void> {
    const isSamePlayer = samePlayer();
    runInAction(() => (creation.isUnderWay = true));
    try {
      await ask();
      if (isSamePlayer()) this.countRetries(0);
    } catch (failure) {
      const isBegun = isSamePlayer() && (await this.isBegunElsewhere(failure));
      if (!isSamePlayer()) return;
      if (isBegun) onBegunElsewhere?.();
      else this.handleAutoGameCreateError(failure, methodName);
    } finally {
      runInAction(() => (creation.isUnderWay = false));
    }
  }

  /** The server refuses a game that another device of the player has begun in the same moment. */
  private async isBegunElsewhere(failure: unknown): Promise<boolean> {
    if (!(failure instanceof RequestFailure) || failure.status !== HttpStatusCodes.PreconditionFailed412) return false;
    await this.gameStore.fetchGames({ forceRefresh: true });
    return this.store.games.pendingAutostartGame !== undefined;
  }

  /** Logs the failure, and tries again where that can help. The player sees nothing of it. */
  private handleAutoGameCreateError(failure: unknown, methodName: string): void {
    const { autoGameCreateRetryCount, isAutoGameCreateRetryInCooldown, logTag } = this.store;
    const tag = `${logTag} ${methodName}`;
    if (!isRetryable(failure)) {
      this.loggingService.error(tag, failure);
      this.wait('isRefused', kRefusalPause);
    } else if (isAutoGameCreateRetryInCooldown) {
      return;
    } else if (autoGameCreateRetryCount < kRetries) {
      this.countRetries(autoGameCreateRetryCount + 1);
      this.wait('isAutoGameCreateRetryInCooldown', kRetryDelay);
    } else {
      this.countRetries(0);
      this.loggingService.error(`${tag} max retry reached`, describe(failure));
      this.wait('isRefused', kRefusalPause);
    }
  }

  private countRetries(count: number): void {
    runInAction(() => (this.store.autoGameCreateRetryCount = count));
  }

  /** Sets the reason for a pause, and removes it when the pause is over. */
  private wait(reason: 'isRefused' | 'isAutoGameCreateRetryInCooldown', milliseconds: number): void {
    const { store } = this;
    runInAction(() => (store[reason] = true));
    clearTimeout(this.pause);
    this.pause = setTimeout(() => runInAction(() => (store[reason] = false)), milliseconds);
  }
}

/** Whether another try can help: no answer came, or the server had trouble. */
const isRetryable = (failure: unknown): boolean => {
  const status = failure instanceof RequestFailure ? failure.status : undefined;
  return failure instanceof RequestFailure && (status === undefined || status >= 500);
};

const describe = (failure: unknown): unknown => {
  const { response } = failure as RequestFailure;
  if (!response) return failure;
  return `status code: ${response.status}, error body: ${JSON.stringify(response.data)}`;
};
