import { observable, runInAction } from 'mobx';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loadedWithTexts } from '@/core/text/translations';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { PackageModel } from '@/features/economy';
import { SeasonPassVIPUnlockFlowResult as Result } from '../../models/SeasonPassVIPUnlockFlowResult';
import { SeasonPassTaxonomy } from '../../taxonomy/SeasonPassTaxonomy';
import {
  type PassOrigin,
  SeasonPassDialogTaxonomy,
  SeasonPassPurchaseDialogTaxonomy as Origin,
} from '../../taxonomy/words';
import { loadHero } from '../frame/seasonHero';
import { kSeasonPassFreeBundle, takesAdsAway } from '../passBundles';

/** Offers and celebrations load when the first of them is due. */
const loadDialogs = () => loadedWithTexts(import('../saleDialogs'));

/** In milliseconds. */
const kUntilPathIsThere = 400;

/** Sells the season's passes. `SeasonPassVIPUnlockFlowResult` tells the end of it, however it ends. */
export class PassPurchases {
  @observable accessor isShowingVIPPurchaseFlow = false;
  /** One at a time: a second press pays nothing and shows nothing. */
  private running: Promise<void> | undefined;

  /** Two tests of the offers: a press on some of them leads to the platform's payment at once. */
  private readonly skipPurchaseFlow: boolean = false;
  private readonly skipPurchaseFlowSC: boolean = false;

  constructor(
    private readonly store = inject(DomainStoreTypes.SeasonPass),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly storeScreenStore = inject(ScreenStoreTypes.Store),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly seasonPassMockStore = inject(DomainStoreTypes.SeasonPassMock),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  forgetPlayer(): void {
    this.running = undefined;
    this.isShowingVIPPurchaseFlow = false;
  }

  private end(result: Result): void {
    this.eventEmitterService.emitWithType(AppEvents.SeasonPassVIPUnlockFlowResult, result);
  }

  // Offers

  /** Answers whether there is something to buy. Without it the player is told. */
  readonly showVIPUnlockDialog = async (
    origin: PassOrigin,
    bundleChoice = this.store.passOffers.bundleChoiceEnabled,
  ): Promise<boolean> => {
    const isSamePlayer = samePlayer();
    if (!(await this.waitForOffers())) return false;
    const { currentSeasonPassChallenge: season, passOffers, vipPackage } = this.store;
    const [dialogs] = await Promise.all([loadDialogs(), loadHero(season)]);
    if (!isSamePlayer() || this.store.hasVIPForCurrentSeason) return false;
    // A choice of one is none. The pass of a mock season has no price.
    const offered = vipPackage?.localizedCost ? vipPackage : (passOffers.pricedPassBundles[0] ?? vipPackage);
    if (!season || !offered || !passOffers.isVipOnSale) {
      dialogs.tellThatNothingIsOnSale();
      return false;
    }
    const buy = (packageModel: PackageModel) => this.purchaseVIPPackage(packageModel, origin);
    const offer = { origin, season, package: offered, onPurchaseConfirm: () => buy(offered) };
    const cancel = () => this.end(Result.Canceled);
    if (season.shouldUseLegacyVIPDialog) dialogs.offerLegacyPass(offer, cancel);
    else if (bundleChoice && passOffers.pricedPassBundles.length > 0) {
      dialogs.offerPasses({ origin, onPurchaseConfirm: id => this.purchasePassBundle(id, origin) }, cancel);
    } else dialogs.offerPass(offer, cancel);
    return true;
  };

  /** A link or a notification may have just started the app. Answers whether the player has waited, with or without success. */
  private async waitForOffers(): Promise<boolean> {
    const { passOffers } = this.store;
    const isUnknown = () => !passOffers.isVipOnSale && !passOffers.areKnown;
    if (!isUnknown()) return true;
    const { spinWhile } = await import('@/ui/popups/whenTold');
    return spinWhile(isUnknown, () => this.economyStore.fetchPackages(true));
  }

  readonly shouldSkipPurchaseFlowFromOrigin = (origin: PassOrigin): boolean => {
    if (origin === Origin.SoloUpsell) return this.skipPurchaseFlowSC;
    const isAfterTurn = origin === Origin.AdsFreeUpsellAtux || origin === Origin.AdsEligibleUpsellAtux;
    return isAfterTurn && this.skipPurchaseFlow;
  };

  readonly startUnlockVIPFlow = async (origin: PassOrigin): Promise<void> => {
    if (this.shouldSkipPurchaseFlowFromOrigin(origin)) await this.purchaseVIP(origin);
    else await this.showVIPUnlockDialog(origin);
  };

  // Buying

  readonly purchaseVIP = async (origin: PassOrigin, _flag?: undefined, onSuccess?: () => unknown): Promise<void> => {
    const { vipPackage } = this.store;
    if (vipPackage) await this.purchaseVIPPackage(vipPackage, origin, onSuccess);
    else this.end(Result.Failure);
  };

  /** The free pass costs nothing, and brings nothing that the player lacks. Developers see the dialogs without buying. */
  readonly purchasePassBundle = async (packageId: string, origin: PassOrigin, isTrial = false): Promise<void> => {
    if (packageId === kSeasonPassFreeBundle) return this.end(Result.Canceled);
    const packageModel = this.economyStore.getPackageModel(packageId);
    if (packageModel && isTrial) return this.celebratePass(packageModel, origin);
    if (packageModel) return this.purchaseVIPPackage(packageModel, origin);
    this.loggingService.error('SeasonPassUIStore purchasePassBundle', `Package ${packageId} not found`);
    return this.end(Result.Failure);
  };

  /** Settles when the player has seen what it brings. */
  readonly purchaseVIPPackage = (
    packageModel: PackageModel,
    origin: PassOrigin,
    onSuccess?: () => unknown,
  ): Promise<void> => {
    const running = (this.running ??= this.sell(packageModel, origin, onSuccess).finally(() => {
      if (this.running === running) this.running = undefined;
    }));
    return running;
  };

  private async sell(packageModel: PackageModel, origin: PassOrigin, onSuccess?: () => unknown): Promise<void> {
    const { package_identifier: id } = packageModel;
    const isSamePlayer = samePlayer();
    const fail = () => {
      SeasonPassTaxonomy.trackVIPPurchaseFailed(id, origin);
      this.end(Result.Failure);
    };
    if (!(await this.knowsInventory())) return fail();
    // Each pass of a season brings the same VIP side.
    if (packageModel.purchased || this.store.hasVIPForCurrentSeason) {
      SeasonPassTaxonomy.trackDialogViewed(SeasonPassDialogTaxonomy.PurchasePremiumDuplicate);
      fail();
      return (await loadDialogs()).tellThatItIsOwned();
    }
    this.setShowing(true);
    try {
      const isBought = await this.storeScreenStore.purchasePackageDirectly(packageModel, Taxonomy.seasonPass);
      if (!isSamePlayer()) return;
      if (!isBought) return fail();
      this.economyStore.updatePackageProperties(id, { purchased: true });
      this.end(Result.Success);
      SeasonPassTaxonomy.trackPurchaseSucceeded(origin, id);
      onSuccess?.();
      await this.celebratePass(packageModel, origin);
      if (!isSamePlayer()) return;
      await (await loadDialogs()).leadOn(origin);
      // The player sees the padlocks open there.
      await TimeUtils.sleep(kUntilPathIsThere);
    } finally {
      if (isSamePlayer()) this.setShowing(false);
    }
  }

  /** The player may have bought it on another device. */
  private async knowsInventory(): Promise<boolean> {
    const { economyStore } = this;
    const { whenCaughtUp, whenTold } = await import('@/ui/popups/whenTold');
    return (await whenTold(economyStore.inventory)) && whenCaughtUp(economyStore);
  }

  /** Also for a pass that was bought elsewhere. Settles when the player has seen what it brings. */
  readonly celebratePass = async (packageModel: PackageModel, origin?: PassOrigin): Promise<void> => {
    const isSamePlayer = samePlayer();
    const pass = { origin, season: this.store.currentSeasonPassChallenge, package: packageModel };
    const brings = {
      noAds: this.shouldShowAdsFreeSuccess(packageModel),
      tokens: this.store.passPerks.isSoloChallengeTokensEnabled,
    };
    const dialogs = await loadDialogs();
    if (isSamePlayer()) await dialogs.celebratePass(pass, brings, isSamePlayer);
  };

  /** Comes before the dialog about the rest of what was bought elsewhere. Settles when the player has read it. */
  readonly tellIfAdsAreGone = async (packageModel: PackageModel): Promise<void> => {
    const isSamePlayer = samePlayer();
    if (!this.shouldShowAdsFreeSuccess(packageModel)) return;
    const { tellThatAdsAreGone } = await loadDialogs();
    if (isSamePlayer()) await tellThatAdsAreGone(true);
  };

  private setShowing(isShowing: boolean): void {
    runInAction(() => (this.isShowingVIPPurchaseFlow = isShowing));
  }

  readonly shouldShowAdsFreeSuccess = (packageModel: PackageModel): boolean => takesAdsAway(packageModel);

  /** What a button says. */
  readonly getLocalizedVIPPackageCost = (packageModel: PackageModel | null | undefined): string => {
    const kTag = 'SeasonPassUIStore: Premium localization';
    if (!packageModel && this.seasonPassMockStore.isEnabled) return '<<$10>>';
    if (!packageModel) {
      const message = 'Attempting to show localized cost for nonexistent premium package';
      this.loggingService.error(`${kTag} - mising package`, message);
      return '';
    }
    const { localizedCost, mtx_identifier, package_identifier, usd_cost } = packageModel;
    if (localizedCost) return localizedCost;
    const failure = `Package ${package_identifier} with mtx identifier ${mtx_identifier} did not validate properly`;
    this.loggingService.warn(
      `${kTag} - invalid package`,
      `${failure} and has no localized cost. Falling back to package cost ${usd_cost}`,
    );
    return `USD $${usd_cost}`;
  };
}
