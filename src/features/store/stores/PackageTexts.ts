import type { ImageSourcePropType } from 'react-native';
import { Images } from '@/assets/images';
import { kStoreTileBoostPowerupProductId } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { CoinProductType, getPackageImage, getProductImage, type PackageModel } from '@/features/economy';
import { offerImage } from '../models/offerImage';
import { countedGoods } from './countedGoods';
import type { StoreScreenStore } from './StoreScreenStore';

const kPremiumNote = /^tab_1_tab_sub_/;

/** How packages are called, and what they look like. */
export class PackageTexts {
  constructor(
    private readonly store: StoreScreenStore,
    private readonly bundleStore = inject(DomainStoreTypes.Bundles),
    private readonly offersStore = inject(DomainStoreTypes.Offers),
  ) {}

  readonly nameForPackage = (packageModel: PackageModel): string => {
    const { package_identifier: id, package_products } = packageModel;
    if (this.store.isSeasonPassPremium(packageModel)) return loc('season_pass_store_tab_name');
    if (this.bundleStore.isPackageBundle(id)) return this.bundleStore.nameForBundle(packageModel);
    if (this.offersStore.isPackageOffer(id)) return this.offersStore.nameForOffer(packageModel);
    const { isProductCooldown } = DependencyContainer.get(DomainStoreTypes.Economy);
    const parts = package_products
      .filter(({ product, quantity }) => quantity > 0 && !isProductCooldown(product.product_identifier))
      .map(countedGoods);
    if (parts.length < 2) return parts.join('');
    const last = sprintf(loc('store_screen_package_name_conjunction'), parts.at(-1)!);
    return [...parts.slice(0, -1), last].join(parts.length > 2 ? ', ' : ' ');
  };

  readonly descriptionForPackage = (
    packageModel: PackageModel,
    listProducts = !this.store.isOptimizedStoreEnabled,
  ): string | null => {
    const { package_identifier: id } = packageModel;
    if (this.store.isSeasonPassPremium(packageModel)) {
      const isAdsFree = DependencyContainer.find(DomainStoreTypes.SeasonPass)?.isPremiumAdsFreeEnabled;
      return loc(isAdsFree ? 'season_pass_store_tab_description_ads_free' : 'season_pass_store_tab_description');
    }
    const isDescribed = this.bundleStore.isPackageBundle(id) || this.offersStore.isPackageOffer(id);
    return isDescribed ? this.offersStore.getContentDescription(packageModel, listProducts) : null;
  };

  readonly buyButtonTextForPackage = (packageModel: PackageModel): string | null => {
    const { package_identifier: id, isIAP, localizedCost = '' } = packageModel;
    if (this.store.isSeasonPassPremium(packageModel))
      return sprintf(loc('season_pass_vip_purchase_for'), localizedCost);
    const isBundle = this.bundleStore.isPackageBundle(id);
    if (!isBundle && !this.offersStore.isPackageOffer(id)) return null;
    if (!isBundle && !isIAP) return loc('top_off_cta_pay');
    return this.store.isOptimizedStoreEnabled ? localizedCost : `${loc('store_screen_buy_cta')} ${localizedCost}`;
  };

  readonly uriForThumbnail = (packageModel: PackageModel): ImageSourcePropType | null => {
    const { package_identifier, package_products, thumbnail_image } = packageModel;
    if (package_products.some(({ product }) => product.product_type === CoinProductType.ProfileFrame)) {
      return (
        DependencyContainer.find(ScreenStoreTypes.ProfileFrames)?.uriForProfileFrameThumbnail(packageModel) ?? null
      );
    }
    if (this.store.isSeasonPassPremium(packageModel)) return thumbnail_image ? { uri: thumbnail_image } : null;
    if (!this.offersStore.isPackageOffer(package_identifier))
      return getPackageImage(thumbnail_image, Images.pack_coins_small);
    return offerImage(this.offersStore.getOffer(package_identifier)?.localizedStoreIconImageName);
  };

  readonly getThumbnailSourceFromProduct = (productId: string | null): ImageSourcePropType | null =>
    getProductImage(productId) ?? null;

  readonly getDescriptionForProduct = (productId: string): string => {
    const text = loc(`${productId}_description`);
    if (productId !== kStoreTileBoostPowerupProductId) return text;
    const { pointsPerTile = 0, numTiles = 0 } = DependencyContainer.find(DomainStoreTypes.TileBoost) ?? {};
    return sprintf(text, pointsPerTile, numTiles);
  };

  /** A section of power-ups tells what they do; the others have a text of their own. */
  readonly getDescriptionForPowerupSubtab = (storeSubtabId: string): string => {
    const section = this.store.packageSectionsForTab('powerups').find(each => each.storeSubtabId === storeSubtabId);
    const product = section?.primaryPackage?.firstProduct;
    return kPremiumNote.test(storeSubtabId) && product
      ? this.getDescriptionForProduct(product.product_identifier)
      : loc(`${storeSubtabId}_description`);
  };
}
