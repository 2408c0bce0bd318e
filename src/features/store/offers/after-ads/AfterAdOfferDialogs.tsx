import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loadedWithTexts } from '@/core/text/translations';
import type { PackageModel } from '@/features/economy';
import { StoreTagModel } from '../../models/StoreTagModel';
import { SeasonPassAdsFreeUpsellDialog } from '../../slots';
import { openCoinsTab } from '../openCoinsTab';
import { SeasonPassOfferOrigin } from '../seasonPass';
import { type AfterAdOffer, AfterAdOfferType } from './AfterAdOffer';
import { kTag } from './AfterAdOffersConfig';
import { AfterAdOffersTaxonomy } from './AfterAdOffersTaxonomy';

const kSource = 'after_ad_offers';

/** Puts an offer before the player. Each kind has its own dialog, and answers whether that has come. */
export class AfterAdOfferDialogs {
  constructor(
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly storeScreenStore = inject(ScreenStoreTypes.Store),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  open(offer: AfterAdOffer): boolean | Promise<boolean> {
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

  /** The first package of the offer that there is. */
  getValidPackageId({ identifier, iapOfferConfig }: AfterAdOffer): string | undefined {
    if (!iapOfferConfig) return undefined;
    const { package_ids: ids } = iapOfferConfig;
    if (Array.isArray(ids)) return ids.find(id => this.economyStore.packageMap.has(id));
    const message = ids
      ? `Package ids config for offer [${identifier}], [${String(ids)}], is not an array.`
      : `Missing package ids config for offer [${identifier}].`;
    this.fail('showOfferDialog', message);
    return undefined;
  }

  getStoreTagData(packageId: string) {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.StoreTags).getVariable(packageId);
  }

  private async showPackageOffer(offer: AfterAdOffer): Promise<boolean> {
    const { identifier, iapOfferConfig } = offer;
    if (!iapOfferConfig) return this.fail('showOfferDialog', `Missing iap config for offer [${identifier}].`);
    const packageModel = this.economyStore.getPackageModel(this.getValidPackageId(offer));
    if (!packageModel) {
      const list = String(iapOfferConfig.package_ids);
      return this.fail('showOfferDialog', `No package found for offerId [${identifier}], using list [${list}].`);
    }
    const isSamePlayer = samePlayer();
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
    const pass = DependencyContainer.find(DomainStoreTypes.SeasonPass)?.vipPackage;
    if (!pass) return this.fail('attemptShowRPOfferDialog', 'VIP package not found.');
    const { package_identifier: id } = pass;
    const buy = () => {
      AfterAdOffersTaxonomy.trackAfterAdOfferClick(identifier, id);
      const source = SeasonPassOfferOrigin.AfterAdAdsFreeUpsell;
      return DependencyContainer.find(ScreenStoreTypes.SeasonPass)?.purchaseVIP(source, undefined, () =>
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
}
