import { runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { wasGrantedBefore } from '@/features/economy';
import { isForClubCoins, isItemOwned, purseFor } from '../models/itemKinds';
import type { StoreSection } from '../models/storeItems';
import { kFreeCoinsPackage } from '../stores/GuildsStoreStore';
import { showFreeCoins, showOffer } from './firstVisitDialogs';

/** In milliseconds: who is in a hurry waits no longer for the free coins. */
const kCoinsTime = 3 * kSecondInMillis;

const store = () => DependencyContainer.get(ScreenStoreTypes.GuildsStoreScreen);

/** Answers whether the player has just been given the free coins. They come once; a visit to come asks again where they did not. */
async function grantFreeCoins(): Promise<boolean> {
  if (store().hasBeenGrantedFreeCoins) return false;
  const isSamePlayer = samePlayer();
  try {
    const answer = await DependencyContainer.get(DomainStoreTypes.Economy).grantPackage(kFreeCoinsPackage);
    if (!answer) return false;
    store().markGuildsStoreFreeCoinsGranted();
    return true;
  } catch (error) {
    if (isSamePlayer() && wasGrantedBefore(error)) store().markGuildsStoreFreeCoinsGranted();
    const tag = 'GuildsStoreFTUEDialog Failed Granting Free Clubs Coins ';
    DependencyContainer.get(ServiceTypes.Logging).error(tag, error);
    return false;
  }
}

/** The first thing that the player can buy with club coins, from the lowest league up, alone in its league. */
function findSample(): StoreSection | undefined {
  const { hasUnlockedLeague } = DependencyContainer.get(ScreenStoreTypes.GuildsLeaderboard);
  const { guildItemsData } = DependencyContainer.get(DomainStoreTypes.GuildsStore);
  for (const { data, title } of guildItemsData.toReversed()) {
    const found = data.find(
      ({ itemData }) => isForClubCoins(itemData) && itemData.cost <= purseFor(itemData) && !isItemOwned(itemData),
    );
    if (found && hasUnlockedLeague(title)) return { title, data: [found] };
  }
  return undefined;
}

/** The store introduces itself: free coins, and something to spend them on. */
export class FirstVisit {
  constructor(private readonly isOn: () => boolean) {}

  /** Settles when the player can look around. */
  async run(): Promise<void> {
    if (!this.isOn() || store().isIntroducing) return;
    const isSamePlayer = samePlayer();
    runInAction(() => (store().isIntroducing = true));
    try {
      const coins = grantFreeCoins();
      // A player who has bought something without them only hears of them when they are there.
      const isDue = store().shouldShowFTUE || (await promiseWithTimeout(coins, kCoinsTime)) === true;
      if (!isDue || !this.isOn() || !(await showFreeCoins(coins))) return;
      await promiseWithTimeout(coins, kCoinsTime);
      if (this.isOn() && isSamePlayer() && store().shouldShowFTUE) await this.offer();
    } finally {
      if (isSamePlayer()) runInAction(() => (store().isIntroducing = false));
    }
  }

  private async offer(): Promise<void> {
    const sample = findSample();
    if (!sample) {
      if (store().hasBeenGrantedFreeCoins) store().markGuildsStoreFTUESeen();
      return;
    }
    const offer = showOffer(sample);
    const events = DependencyContainer.get(ServiceTypes.EventEmitter);
    const close = () => void offer.dismiss();
    events.addListener(AppEvents.GuildStoreFtueFlowCompleted, close);
    await offer.whenDismissed;
    events.removeListener(AppEvents.GuildStoreFtueFlowCompleted, close);
  }
}
