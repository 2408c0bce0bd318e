/*
 * Buys an event's resource for coins and plays the meter fill that follows. A press weighs the
 * price against the balance: a short balance leads to the store, a sufficient one through the
 * purchase, `onBought`, the meter and a pause. `isFilling` spans that whole run and turns further
 * presses away. Once `end` has run, landing state is no longer written and a finished purchase
 * skips the fill.
 */
import { observable, runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { MinigameEventsProgressBarHandle } from '../../earning/meter/MinigameEventsProgressBar';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { MinigameOutOfResourcesNavigationSource } from '../../taxonomy/words';

/** The page says so when a purchase takes longer. */
const kPatience = 3 * kSecondInMillis;
const kAfterFill = 2 * kSecondInMillis;

/** Fills the meter on an event's page for coins. */
export class MeterFill {
  @observable accessor isFilling = false;
  /**
   * While null, the fill step resolves at once, so a purchase made without a mounted meter still
   * completes.
   */
  meter: MinigameEventsProgressBarHandle | null = null;
  private isGone = false;

  /** The page has gone: whatever comes now shows at the next visit. */
  readonly end = (): void => void (this.isGone = true);

  readonly onPressBuythrough = async (event: MinigameEvent, onBought?: () => unknown): Promise<void> => {
    const price = DependencyContainer.get(DomainStoreTypes.MinigameEvents).getDooberBuythroughCost(event);
    if (this.isFilling) return;
    if (DependencyContainer.get(DomainStoreTypes.Economy).coinBalance < price) {
      const store = DependencyContainer.find(ScreenStoreTypes.Store);
      store?.showCoinsFor({ coin_cost: price });
      return;
    }
    // Set before the first await, so that a second press cannot start a second purchase.
    this.setFilling(true);
    try {
      if (!(await this.buy(event)) || this.isGone) return;
      onBought?.();
      await new Promise<void>(resolve => (this.meter ? this.meter.startFillAnimation(resolve) : resolve()));
      await TimeUtils.sleep(kAfterFill);
    } finally {
      this.setFilling(false);
    }
  };

  /** The page rests meanwhile. After a purchase it is the flight of the flips that wakes it. */
  private async buy({ challengeId }: MinigameEvent): Promise<boolean> {
    const store = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
    const tell = (state: Parameters<typeof store.setLandingState>[0]) => !this.isGone && store.setLandingState(state);
    tell({ isAnimating: true });
    const timer = setTimeout(() => tell({ isLoading: true }), kPatience);
    let isBought = false;
    try {
      isBought = await store.buythroughResource(challengeId, MinigameOutOfResourcesNavigationSource.landing);
      return isBought;
    } finally {
      clearTimeout(timer);
      // Also reached when the purchase throws: `isBought` is still false then, so `isAnimating` is
      // cleared and the error goes on to the caller.
      tell({ isLoading: false, ...(!isBought && { isAnimating: false }) });
    }
  }

  private setFilling(isFilling: boolean): void {
    runInAction(() => void (this.isFilling = isFilling));
  }
}
