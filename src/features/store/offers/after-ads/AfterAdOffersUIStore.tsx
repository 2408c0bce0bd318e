import { formatISO } from 'date-fns/formatISO';
import { action, runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import { kHourInSeconds, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { PackageModel } from '@/features/economy';
import { StoreTagModel } from '../../models/StoreTagModel';
import { openCoinsTab } from '../openCoinsTab';
import { SeasonPassAdsFreeUpsellDialog } from '../../slots';
import { SeasonPassPurchaseDialogTaxonomy } from '../seasonPass';
import { type AfterAdOffer, AfterAdOfferType } from './AfterAdOffer';
import { AfterAdOffersChoice, kTag } from './AfterAdOffersChoice';
import { AfterAdOffersTaxonomy } from './AfterAdOffersTaxonomy';

const kSource = 'after_ad_offers';

const seasonPass = () => DependencyContainer.find(DomainStoreTypes.SeasonPass);
const seasonPassScreens = () => DependencyContainer.find(ScreenStoreTypes.SeasonPass);

/** Offers something once an ad has been shown: each offer once a day at most, and none while the last one's pause runs. */
export class AfterAdOffersUIStore extends AfterAdOffersChoice {
  constructor(...services: ConstructorParameters<typeof AfterAdOffersChoice>) {
    super(...services);
    const { storeScreenStore, optimizationStore, economyStore, userStore, localStorageService } = this;
    this.awaitDependenciesAndInit([storeScreenStore, optimizationStore, economyStore, userStore, localStorageService]);
  }

  /** Answers whether one has come. */
  async showNextOfferDialog(): Promise<boolean> {
    const offerId = this.findNextOffer();
    if (offerId === undefined) return false;
    const { dynamicDialogOffersCooldowns: cooldowns } = this;
    if (this.dynamicDialogPredictionEnabled && cooldowns.size === 0) {
      this.loggingService.error(kTag, `Empty cooldowns for plid [${this.accountId}]`);
    }
    const isShown = await this.showOfferDialog(offerId, cooldowns.get(offerId) ?? kHourInSeconds);
    if (isShown) this.markAsShownToday(offerId);
    return isShown;
  }

  /** Without a cooldown the next offer may come at once. */
  async showOfferDialog(offerId: string, cooldownSeconds = 0): Promise<boolean> {
    if (!this.enabled) return false;
    const offer = this.offersConfigMap.get(offerId);
    if (!offer) return this.fail('showOfferDialog', `Invalid offerId [${offerId}].`);
    const isShown = await this.open(offer);
    if (isShown && cooldownSeconds > 0) {
      const end = formatISO(TimeUtils.serverTime + cooldownSeconds * kSecondInMillis);
      runInAction(() => (this.nextDisplayableOfferTime = end));
    }
    return isShown;
  }

  private open(offer: AfterAdOffer): boolean | Promise<boolean> {
    switch (offer.offer_type) {
      case AfterAdOfferType.iap:
        return this.showPackageOffer(offer);
      case AfterAdOfferType.rewardPass:
        return this.showSeasonPassOffer(offer);
      case AfterAdOfferType.iad:
        return this.showPromotion(offer);
      default:
        return false;
    }
  }

  private fail(step: string, message: string): false {
    this.loggingService.error(`${kTag} ${step}`, message);
    return false;
  }

  private async showPackageOffer(offer: AfterAdOffer): Promise<boolean> {
    const { identifier, iapOfferConfig } = offer;
    if (!iapOfferConfig) return this.fail('showOfferDialog', `Missing iap config for offer [${identifier}].`);
    const packageModel = this.economyStore.getPackageModel(this.getValidPackageId(offer));
    if (!packageModel) {
      const list = String(iapOfferConfig.package_ids);
      return this.fail('showOfferDialog', `No package found for offerId [${identifier}], using list [${list}].`);
    }
    const isSamePlayer = this.localStorageService.samePlayer();
    const { AfterAdOffersIAPDialog } = await loadedWithTexts(import('./AfterAdOffersIAPDialog'));
    if (!isSamePlayer()) return false;
    const storeTag = new StoreTagModel(this.getStoreTagData(packageModel.package_identifier));
    this.dialogUIStore.show(() => (
      <AfterAdOffersIAPDialog
        offerId={identifier}
        package={packageModel}
        badgeText={iapOfferConfig.badge_text}
        storeTag={storeTag}
        imageTopWhitespace={iapOfferConfig.iap_image_top_whitespace}
        onPress={() => this.buy(identifier, packageModel)}
      />
    ));
    return true;
  }

  private async buy(offerId: string, packageModel: PackageModel): Promise<void> {
    const isBought = await this.storeScreenStore.purchasePackage(packageModel, openCoinsTab, kSource);
    if (isBought) AfterAdOffersTaxonomy.trackAfterAdOfferPurchase(offerId, packageModel.package_identifier);
  }

  private showSeasonPassOffer({ identifier }: AfterAdOffer): boolean {
    const pass = seasonPass()?.vipPackage;
    if (!pass) return this.fail('attemptShowRPOfferDialog', 'VIP package not found.');
    const { package_identifier: id } = pass;
    const buy = () => {
      AfterAdOffersTaxonomy.trackAfterAdOfferClick(identifier, id);
      return seasonPassScreens()?.purchaseVIP(SeasonPassPurchaseDialogTaxonomy.AfterAdAdsFreeUpsell, undefined, () =>
        AfterAdOffersTaxonomy.trackAfterAdOfferPurchase(identifier, id),
      );
    };
    this.dialogUIStore.show(() => (
      <SeasonPassAdsFreeUpsellDialog
        package={pass}
        onView={() => AfterAdOffersTaxonomy.trackAfterAdOfferView(identifier, id)}
        onClose={() => AfterAdOffersTaxonomy.trackAfterAdOfferDismiss(identifier, id)}
        onPurchaseConfirm={buy}
      />
    ));
    return true;
  }

  private showPromotion({ identifier, iadOfferConfig }: AfterAdOffer): boolean {
    if (!iadOfferConfig) return this.fail('showIADOfferDialog', `Missing iad config for offer [${identifier}].`);
    const promotions = DependencyContainer.find(ScreenStoreTypes.InAppDialogs);
    promotions?.showDialogForConfig(
      { identifier: `${identifier}_after_ad_offer`, ...iadOfferConfig },
      {
        onView: () => AfterAdOffersTaxonomy.trackAfterAdOfferView(identifier),
        onDismiss: () => AfterAdOffersTaxonomy.trackAfterAdOfferDismiss(identifier),
        onCTAPressed: () => AfterAdOffersTaxonomy.trackAfterAdOfferClick(identifier),
        onPurchase: () => AfterAdOffersTaxonomy.trackAfterAdOfferPurchase(identifier),
      },
    );
    return promotions !== undefined;
  }

  // For developers

  /** Counts as no showing, and starts no cooldown. */
  debugShowOfferDialog(offerId: string): void {
    void this.showOfferDialog(offerId);
  }

  @action debugClearDisplayList(): void {
    this.lastDisplayed.clear();
  }

  @action debugClearCooldown(): void {
    this.nextDisplayableOfferTime = null;
  }

  get debugInfo(): ReadonlyMap<string, string> {
    const season = seasonPass();
    const inBrackets = (entries: Iterable<readonly [string, unknown]>) =>
      Array.from(entries, ([id, value]) => `[${id},${JSON.stringify(value)}]`).join('');
    return new Map([
      ['Should Show After Ad Offers?', String(this.shouldShowAfterAdOffers)],
      ['Now', formatISO(TimeUtils.serverDate)],
      ['Next Displayable Offer Time', this.nextDisplayableOfferTime ?? ''],
      ['Ads Free Upsell Displayable?', String(seasonPassScreens()?.isAdsFreeUpsellDisplayable ?? false)],
      ['--- seasonPassStore.isEnabled', String(season?.isEnabled ?? false)],
      ['--- economyStore.hasNoAds', String(this.economyStore.hasNoAds)],
      ['--- seasonPassStore.hasActiveChallenge', String(season?.hasActiveChallenge ?? false)],
      ['--- seasonPassStore.isPremiumAdsFreeEnabled', String(season?.isPremiumAdsFreeEnabled ?? false)],
      ['--- seasonPassStore.vipPackage', season?.vipPackage?.package_identifier ?? ''],
      ['Time last displayed', inBrackets(this.lastDisplayed)],
      ['Dynamic Dialog Prediction Enabled', String(this.dynamicDialogPredictionEnabled)],
      ['Dynamic Dialog Prediction', this.dynamicDialogPrediction.join(',')],
      ['Dynamic Dialog Cooldowns', inBrackets(this.dynamicDialogOffersCooldowns)],
      ['Offers Config', inBrackets(this.offersConfigMap)],
    ]);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    AfterAdOffersUIStore: AfterAdOffersUIStore;
  }
}
