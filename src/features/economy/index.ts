import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { debugSections } from '@/debug/debugSections';
import { boardDialogs, RNDialogName } from '@/features/board';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { unsentWork } from '@/net/login/unsentWork';
import { configDefaults } from './configDefaults';
import { registerEconomyControls } from './controls/registerControls';
import { experimentDefaults } from './experimentDefaults';
import { EconomyService } from './services/EconomyService';
import { EconomyStore } from './stores/EconomyStore';
import { GoodsMarksStore } from './stores/GoodsMarksStore';
import { kSavedCatalogue, kSavedMarks, SavedCatalogue, SavedMarks } from './stores/savedCatalogue';
import './texts/economyTexts';

export * from '@/core/catalogue/productIds';
export { type ClaimableData, ClaimableItemModel } from './models/ClaimableItemModel';
export { ClaimableInventoryUpdatedEvent, ClaimType, CustomTilesCompletedEvent } from './models/ClaimType';
export { CoinProductModel, type CoinProductRecord, type RollPreview } from './models/CoinProductModel';
export { CoinProductType, FeatureSource, PackageType } from './models/CoinProductType';
export type {
  ClaimAnswer,
  GrantAnswer,
  InventoryRecord,
  PurchaseAnswer,
  ReceivedProduct,
} from './models/economyAnswers';
export { CustomizationSection } from './models/CustomizationSection';
export type { InventoryItemModel } from './models/InventoryItemModel';
export { PackageModel, type PackageProductInstanceModel, type PackageRecord } from './models/PackageModel';
export { PackageUtils } from './models/PackageUtils';
export { BaseViewableCustomizationModel, SecondaryViewableCustomizationModel } from './models/viewable';

export { spokenGoods } from './controls/amountOfGoods';
export { getPackageImage, getProductImage } from './controls/productImages';
export { RewardsCountBadge } from './controls/RewardsCountBadge';
export { spokenBalance } from './controls/spokenBalance';
export { spokenPrice } from './controls/spokenPrice';
export { showInsufficientCoinsDialog } from './dialogs/showInsufficientCoinsDialog';
export { InventoryObtentionMethod, InventoryTaxonomy } from './InventoryTaxonomy';
export { wasGrantedBefore } from './stores/PackageGrants';
export { kNoAdsBundlePackageId, kPowerupBundlePackageId } from './stores/Catalogue';
export * from './slots';
export * from './models/initialGrants';
export { EconomyStore };

/** What players own, earn and spend. */
export function registerEconomy(): void {
  configRegistry.register(configDefaults);
  experimentRegistry.register(experimentDefaults);
  debugSections.register(() => import('./debug'));
  registerEconomyControls();
  boardDialogs.register<{ message?: string | undefined }>({
    name: RNDialogName.RNInsufficientCoinsDialog,
    load: async () => ({ default: (await import('./dialogs/InsufficientCoinsDialog')).InsufficientCoinsDialog }),
    takes: ['message'],
  });
  DependencyContainer.bind(ServiceTypes.Economy, EconomyService)
    .bind(kSavedCatalogue, SavedCatalogue)
    .bind(kSavedMarks, SavedMarks)
    .bind(DomainStoreTypes.Economy, EconomyStore)
    .bind(DomainStoreTypes.GoodsMarks, GoodsMarksStore);
  // What is bought for one move cannot be given to players who have signed out.
  const purchases = () => DependencyContainer.get(DomainStoreTypes.Economy).purchases;
  unsentWork.register({ isThere: () => purchases().isPurchasePending, send: () => purchases().whenOver() });
}
