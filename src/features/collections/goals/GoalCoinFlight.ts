import type { HostInstance } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { measureAsync } from '@/core/utils/measureAsync';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import type { PersonalChallengeModel, PersonalGoalModel } from '@/features/challenges';
import { getCollectionCoinAnimationFinishedEventForCellIndex, type GoalCoinsHandle } from '@/features/personal-goals';

/** What the notice of new coins hears. */
export interface CoinClaim {
  /** Told as soon as the coins take off. */
  readonly finishedEventName: string;
  /** Where they do, in the window. */
  readonly x: number;
  readonly y: number;
}

/** In milliseconds: the notice needs it to come in. */
const kUntilNoticeShows = 500;
/** Another notice may stand in its place: the goal's row waits no longer. */
const kLongestWait = 2 * kSecondInMillis;
/** Half a second after the row has folded. */
const kUntilOffer = 1.5 * kSecondInMillis;

const screens = () => DependencyContainer.get(ScreenStoreTypes.Collections);

/** The coins of one claimed goal, from its row to the offer that follows. It goes on where the row has gone. */
export class GoalCoinFlight implements GoalCoinsHandle {
  /** In the goal's row. */
  image: HostInstance | null = null;
  /** What the player will have once the goal is paid. */
  private balance = 0;

  constructor(
    private readonly challenge: PersonalChallengeModel,
    private readonly goal: PersonalGoalModel,
  ) {}

  get amount(): number {
    return screens().collectionCoinRewardForGoal(this.goal)?.amount ?? 0;
  }
  get coin() {
    const id = screens().collectionCoinRewardForGoal(this.goal)?.collection_coin_product_identifier;
    return id === undefined ? undefined : DependencyContainer.get(DomainStoreTypes.Economy).productMap.get(id);
  }

  readonly takeImage = (view: HostInstance | null): void => void (this.image = view);

  updateCollectionCoinBalance(): void {
    this.balance = screens().collectionCoinBalance(this.coin) + this.amount;
  }

  async sendCollectionCoinAnimationEvent(): Promise<void> {
    const { amount, balance, coin } = this;
    if (!coin) return;
    const isSamePlayer = samePlayer();
    const noticed = screens().showCollectionCoinEarnedNotif(coin, amount);
    if (DependencyContainer.get(DomainStoreTypes.Collections).tokensAnimationEnabled && this.image)
      await promiseWithTimeout(this.fly(noticed), kLongestWait);
    DependencyContainer.get(ServiceTypes.Logging).leaveBreadcrumb(
      'CollectionCoinRewardCount.onCollectionAnimationFinish',
    );
    setTimeout(() => {
      if (isSamePlayer()) void screens().showCollectionCoinDialogsIfNeeded(coin.product_identifier, balance);
    }, kUntilOffer);
  }

  private async fly(noticed: Promise<void>): Promise<void> {
    const events = DependencyContainer.get(ServiceTypes.EventEmitter);
    const finishedEventName = getCollectionCoinAnimationFinishedEventForCellIndex(this.challenge.id, this.goal.index);
    try {
      await noticed;
      await TimeUtils.sleep(kUntilNoticeShows);
      if (!this.image) return;
      const { pageX: x, pageY: y } = await measureAsync(this.image, true);
      await new Promise<void>(resolve => {
        const end = () => {
          events.removeListener(finishedEventName, end);
          resolve();
        };
        events.addListener(finishedEventName, end);
        setTimeout(end, kLongestWait);
        events.emitWithType(AppEvents.PglCollectionCoinClaimEvent, { finishedEventName, x, y } satisfies CoinClaim);
      });
    } catch (error) {
      const tag = 'CollectionCoinRewardCount.sendCollectionCoinAnimationEvent';
      DependencyContainer.get(ServiceTypes.Logging).error(tag, error);
    }
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [AppEvents.PglCollectionCoinClaimEvent]: [claim: CoinClaim];
  }
}
