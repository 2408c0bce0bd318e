import { observer } from 'mobx-react-lite';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { useDependency } from '@/ui/hooks/useDependency';
import { type StorePackageSectionModel, StorePackageSectionType } from '../models/StorePackageSectionModel';
import { OptimizedStorePackageSection } from './OptimizedStorePackageSection';
import { StoreOfferCell } from './StoreOfferCell';
import type { OnBuyPackage } from './StorePackageCell';
import { kRemovePowerupsSubtabId } from '../stores/StoreCatalogue';
import { StoreRemovePowerupSection } from './StoreRemovePowerupSection';

interface StoreSectionProps {
  section: StorePackageSectionModel;
  showHeader?: boolean;
  onBuyButtonPressed: OnBuyPackage;
}

/** Bundles and offers are worth a look each; the rest stands in rows. */
export const StoreSection = observer(({ section, showHeader = true, onBuyButtonPressed }: StoreSectionProps) => {
  const packages = useDependency(ScreenStoreTypes.Store).applyIVRAPackageSort(section);
  const { type, storeSubtabId } = section;
  if (storeSubtabId === kRemovePowerupsSubtabId) return <StoreRemovePowerupSection />;
  if (type === StorePackageSectionType.Default) {
    return <OptimizedStorePackageSection {...{ packages, storeSubtabId, showHeader, onBuyButtonPressed }} />;
  }
  return packages.map(each => (
    <StoreOfferCell key={each.package_identifier} package={each} onBuyButtonPressed={onBuyButtonPressed} />
  ));
});
