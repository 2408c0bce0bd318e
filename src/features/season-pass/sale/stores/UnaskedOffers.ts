import { action, compareStructural, reaction, runInAction, when } from 'mobx';
import { DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loadedWithTexts } from '@/core/text/translations';
import { kDayInMillis, kWeekInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { SeasonLevelReward } from '@/features/challenges';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import type { ShownOffers } from '../../after-turn/AfterTurnOffer';
import { SeasonPassPurchaseDialogTaxonomy } from '../../taxonomy/words';
import type { PassPurchases } from './PassPurchases';

interface Screens extends Pick<PassPurchases, 'purchaseVIP'> {
  adsFreePostMoveLastSeenTimestamp: number;
  readonly shownOffers: ShownOffers;
}

/** Players who refill more often in a day have seen the offer. */
const kTicketsOffersADay = 3;

const loadDialogs = () => loadedWithTexts(import('../saleDialogs'));

/** Offers of the VIP side that come by themselves: to those who lack it, and where it can be bought. */
export class UnaskedOffers {
  constructor(
    private readonly screens: Screens,
    private readonly store = inject(DomainStoreTypes.SeasonPass),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly popupStore = inject(ScreenStoreTypes.Popup),
    private readonly navigationService = inject(ServiceTypes.Navigation),
  ) {}

  /** New levels that give nothing but on the VIP side lead to an offer, once the player is at home. */
  follow(): void {
    reaction(
      () => ({ season: this.store.currentSeasonPassChallenge?.id, level: this.store.currentUnlockLevel }),
      (now, before) => now.season === before.season && this.offerEmptyLevel(before.level, now.level),
      { name: 'SeasonPassUIStore.emptyLevels', equals: compareStructural },
    );
  }

  private offerEmptyLevel(before: number, level: number): void {
    const isWorthIt = ({ rewardFree, rewardVip }: SeasonLevelReward) =>
      !rewardFree && rewardVip !== undefined && this.store.isExclusiveReward(rewardVip);
    const empty = this.store.rewardsWithoutBonus.slice(before + 1, level + 1).find(isWorthIt);
    if (!empty || !this.isOnSale) return;
    const isSamePlayer = samePlayer();
    const isAtHome = () => this.navigationService.currentRoute === NavigationRouteName.GameList;
    void when(() => isAtHome() || !isSamePlayer()).then(() => {
      if (!isSamePlayer()) return;
      this.popupStore.queueDynamicPopup({
        uniqueKey: 'SeasonPassVipEmptyFreeUpsellDialog',
        group: PopupGroup.Request,
        show: () => this.showVIPEmptyFreeUpsellDialog(empty),
      });
    });
  }

  private get isOnSale(): boolean {
    return this.store.passOffers.isVipOnSale;
  }

  // No more ads

  get isAdsFreeUpsellDisplayable(): boolean {
    return this.isOnSale && this.store.isPremiumAdsFreeEnabled && !this.economyStore.hasNoAds;
  }
  get isAdsFreePostMoveUpsellDue(): boolean {
    const pause = TimeUtils.serverTime - this.screens.adsFreePostMoveLastSeenTimestamp;
    return this.isAdsFreeUpsellDisplayable && pause >= kWeekInMillis;
  }

  readonly showAdsFreePostMoveUpsell = async (): Promise<void> => {
    const isSamePlayer = samePlayer();
    const { offerNoAds } = await loadDialogs();
    const { vipPackage } = this.store;
    if (!vipPackage || !isSamePlayer()) return;
    runInAction(() => (this.screens.adsFreePostMoveLastSeenTimestamp = TimeUtils.serverTime));
    offerNoAds(vipPackage, () => this.screens.purchaseVIP(SeasonPassPurchaseDialogTaxonomy.AdsFreeUpsell));
  };

  // The VIP reward of a level

  /** Settles when the player has left it. `rewardsReceived` are those of the claim before. */
  readonly showVIPUpsellDialog = async (
    levelReward: SeasonLevelReward,
    rewardsReceived?: object | null,
    onDismiss?: () => unknown,
  ): Promise<void> => {
    const isSamePlayer = samePlayer();
    const { offerPassesOfLevel, offerVipOfLevel } = await loadDialogs();
    if (!this.isOnSale || !isSamePlayer()) return;
    if (this.store.passOffers.bundleChoiceEnabled && rewardsReceived) await offerPassesOfLevel(levelReward);
    else await offerVipOfLevel(levelReward, onDismiss);
  };

  /** Waits until nothing else is up. */
  readonly showVIPEmptyFreeUpsellDialog = async (levelReward: SeasonLevelReward) => {
    const isSamePlayer = samePlayer();
    const { offerVipOfEmptyLevel } = await loadDialogs();
    await when(() => !this.dialogUIStore.isShowingDialog || !isSamePlayer());
    return this.isOnSale && isSamePlayer() ? offerVipOfEmptyLevel(levelReward) : undefined;
  };

  // Among the refills of the ladder's tickets

  get shouldShowSCPremiumBanner(): boolean {
    return this.store.hasActiveChallenge && this.store.hasVIPForCurrentSeason;
  }
  get shouldShowSCNonPremiumBanner(): boolean {
    return this.isOnSale && this.screens.shownOffers.ticketsOfferCount < kTicketsOffersADay;
  }

  /** Once for each refill, before it shows. */
  readonly checkTimeToResetSCNonPremiumBannerCounters = action((): void => {
    const { shownOffers } = this.screens;
    if (TimeUtils.serverTime - shownOffers.ticketsOffersBegun < kDayInMillis) return;
    shownOffers.ticketsOffersBegun = TimeUtils.serverTime;
    shownOffers.ticketsOfferCount = 0;
  });
  readonly countTicketsOffer = action((): void => {
    this.screens.shownOffers.ticketsOfferCount += 1;
  });
}
