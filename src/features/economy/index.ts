import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { registerEconomyControls } from './controls/registerControls';
import { EconomyStore } from './stores/EconomyStore';
import './texts/economyTexts';

export * from '@/core/catalogue/productIds';
export type { ClaimableData, ClaimableItemModel } from './models/ClaimableItemModel';
export { ClaimableInventoryUpdatedEvent, ClaimType, CustomTilesCompletedEvent } from './models/ClaimType';
export { CoinProductModel, type CoinProductRecord, type RollPreview } from './models/CoinProductModel';
export { CoinProductType, FeatureSource, PackageType } from './models/CoinProductType';
export { CustomizationSection } from './models/CustomizationSection';
export type { InventoryItemModel } from './models/InventoryItemModel';
export { PackageModel, type PackageProductInstanceModel } from './models/PackageModel';
export { PackageUtils } from './models/PackageUtils';
export { BaseViewableCustomizationModel, SecondaryViewableCustomizationModel } from './models/viewable';

export { showInsufficientCoinsDialog } from './dialogs/showInsufficientCoinsDialog';
export { EconomyStore };

/** What players own, earn and spend. */
export function registerEconomy(): void {
  DependencyContainer.bind(DomainStoreTypes.Economy, EconomyStore);
  registerEconomyControls();
}
