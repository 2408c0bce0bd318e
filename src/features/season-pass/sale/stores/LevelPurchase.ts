import { action } from 'mobx';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loadedWithTexts } from '@/core/text/translations';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { PackageModel } from '@/features/economy';
import { StoreTabType } from '@/features/store';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { SeasonPassTaxonomy } from '../../taxonomy/SeasonPassTaxonomy';
import type { SeasonTour } from '../../tour/SeasonTour';

const kPackageId = 'lrm_season_level_unlock_package';

const loadDialogs = () => loadedWithTexts(import('../saleDialogs'));

/** The next level for coins: never without a question, and never at another price than the one that was shown. */
export class LevelPurchase {
  /** Presses meanwhile ask nothing and pay nothing. */
  private running: object | undefined;

  constructor(
    private readonly screens: {
      coinCatchUpTooltipSeenAt: number;
      readonly tour: Pick<SeasonTour, 'isFirstVisit' | 'shouldShowSeasonPassIntroFtue'>;
    },
    private readonly store = inject(DomainStoreTypes.SeasonPass),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly storeScreenStore = inject(ScreenStoreTypes.Store),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
  ) {}

  forgetPlayer(): void {
    this.running = undefined;
  }

  /** The price says what it is for, but not each time, and not on the visit on which the tour says what keys are. */
  get isTooltipDue(): boolean {
    const { isFirstVisit, shouldShowSeasonPassIntroFtue } = this.screens.tour;
    if (isFirstVisit || shouldShowSeasonPassIntroFtue) return false;
    const pause = this.optimizationStore
      .getOptimization(ColdLaunchOptimizations.SeasonPass)
      .getVariable('catch_up_tooltip_days');
    return pause > 0 && TimeUtils.serverTime - this.screens.coinCatchUpTooltipSeenAt >= pause * kDayInMillis;
  }
  readonly markTooltipSeen = action((): void => {
    this.screens.coinCatchUpTooltipSeenAt = TimeUtils.serverTime;
  });

  /** Points of which the server has yet to tell change the price: it is asked first. */
  readonly showCoinCatchUpDialog = async (): Promise<void> => {
    if (this.running) return;
    this.running = {};
    const isSamePlayer = samePlayer();
    const { askForLevel, waitFor } = await loadDialogs();
    const isWanted = await waitFor(this.fetchLevel());
    if (!isSamePlayer()) return;
    this.running = undefined;
    const next = this.store.rewardsWithoutBonus[this.store.currentUnlockLevel + 1];
    if (!isWanted || !next || !this.store.coinCatchUp.isCatchUpEligible()) return;
    askForLevel({
      levelReward: next,
      hasVIP: this.store.hasVIPForCurrentSeason,
      onPurchaseLevelCatchUp: this.purchaseCoinCatchUp,
    });
  };

  /** Answers whether the level is open. */
  readonly purchaseCoinCatchUp = async (price = this.store.coinCatchUp.coinCatchUpCost): Promise<boolean> => {
    if (this.running) return false;
    const own = (this.running = {});
    const isSamePlayer = samePlayer();
    try {
      return await this.buy(price, () => isSamePlayer() && this.running === own);
    } finally {
      if (this.running === own) this.running = undefined;
    }
  };

  private async buy(price: number | null, isWanted: () => boolean): Promise<boolean> {
    const { coinCatchUp, currentSeasonPassChallenge: season, currentUnlockLevel: level } = this.store;
    const { tellThatLevelIsNotSold, tellThatAllIsCaughtUp } = await loadDialogs();
    const refuse = (reason: string) => {
      tellThatLevelIsNotSold(`Coin catch up ${reason}`);
      return false;
    };
    if (!season || !price || !coinCatchUp.isCatchUpEligible()) {
      return refuse(`ineligible; user is no longer eligible for level ${level} purchase for ${price} coins.`);
    }
    if (!this.economyStore.getPackageModel(kPackageId)) {
      return refuse(`missing package; package ${kPackageId} is missing, cannot buy coin catch up.`);
    }
    const nextLevel = new PackageModel();
    nextLevel.update({ package_identifier: kPackageId, coin_cost: price });
    const openCoins = () =>
      this.navigationService.navigate({ routeName: NavigationRouteName.Store, params: { tabKey: StoreTabType.Coins } });
    const { checkCoinWallet, purchasePackageDirectly } = this.storeScreenStore;
    if (!checkCoinWallet(nextLevel, Taxonomy.seasonPass, openCoins, null, price)) return false;
    const isBought = await purchasePackageDirectly(nextLevel, Taxonomy.seasonPass, 0, {
      metadata: { challenge_id: season.id, level: level + 1, price },
      onRefused: () => isWanted() && this.askAgain(),
    });
    if (!isWanted()) return false;
    // Also after a failure: the answer alone may have been lost.
    await this.fetchLevel();
    if (!isBought || !isWanted()) return false;
    const isCaughtUp = !coinCatchUp.isCatchUpEligible(level + 1);
    SeasonPassTaxonomy.trackPurchaseTierWithCoins(level, isCaughtUp);
    if (isCaughtUp) tellThatAllIsCaughtUp();
    return true;
  }

  /** Keys have come meanwhile, here or on another device: the player sees the new price. */
  private askAgain(): void {
    this.running = undefined;
    this.economyStore.refreshInventory();
    void this.showCoinCatchUpDialog();
  }

  private async fetchLevel(): Promise<void> {
    await DependencyContainer.find(DomainStoreTypes.PersonalGoals)?.fetchPersonalChallenges(true);
  }
}
