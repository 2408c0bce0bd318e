/*
 * Chooses how a section of the store is drawn, by its subtab id first and its type after that. The
 * packages are sorted once at the top, and the branches that show packages all use that order. A
 * default section goes to the row layout as a whole, a season pass uses only its first package,
 * and whatever type is left becomes a run of offer cells. The highlight ref goes to a single
 * target in each of these.
 */
import { observer } from 'mobx-react-lite';
import type { Ref } from 'react';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { StoreSeasonPassPremiumSection, storeExtras } from '../slots';
import { OptimizedStoreBundleCell } from './bundles/OptimizedStoreBundleCell';
import { type StorePackageSectionModel, StorePackageSectionType } from '../models/StorePackageSectionModel';
import { OptimizedStorePackageSection } from './OptimizedStorePackageSection';
import { StoreOfferCell } from './StoreOfferCell';
import type { OnBuyPackage } from './StorePackageCell';
import type { StoreTabOptimizationSection } from '../StoreTaxonomy';
import { kRemovePowerupsSubtabId } from '../stores/StoreSections';
import { StoreRemovePowerupSection } from './StoreRemovePowerupSection';
import type { HighlightHandle } from './useHighlight';

interface StoreSectionProps {
  section: StorePackageSectionModel;
  showHeader?: boolean;
  ref?: Ref<HighlightHandle>;
  onBuyButtonPressed: OnBuyPackage;
  /** Where the store is one list. */
  optimizedStoreSection?: StoreTabOptimizationSection;
}

/** Bundles and offers are worth a look each; the rest stands in rows. */
export const StoreSection = observer((props: StoreSectionProps) => {
  const { section, showHeader = true, onBuyButtonPressed, optimizedStoreSection, ref } = props;
  const packages = DependencyContainer.get(ScreenStoreTypes.Store).applyIVRAPackageSort(section);
  const { type, storeSubtabId } = section;
  // Tested before the type, so this subtab gets its card whatever type the section has.
  if (storeSubtabId === kRemovePowerupsSubtabId) return <StoreRemovePowerupSection />;
  if (type === StorePackageSectionType.Extra) {
    const Content = storeExtras.all().find(({ id }) => id === storeSubtabId)?.Content;
    // An id without a registered extra draws nothing.
    return Content && <Content />;
  }
  if (type === StorePackageSectionType.SeasonPass) {
    // Only the first package after sorting is sold here; an empty section draws nothing.
    const [pass] = packages;
    return (
      pass && (
        <StoreSeasonPassPremiumSection
          ref={ref}
          packageModel={pass}
          storeBundleComponentFunction={OptimizedStoreBundleCell}
          optimizedStoreSection={optimizedStoreSection}
        />
      )
    );
  }
  if (type === StorePackageSectionType.Default) {
    const place = { storeSubtabId, showHeader, optimizedStoreSection };
    return <OptimizedStorePackageSection {...{ ...place, packages, onBuyButtonPressed, ref }} />;
  }
  // One ref can hold one handle, so the first cell gets it and the highlight falls on the top
  // offer.
  return packages.map((each, index) => (
    <StoreOfferCell
      key={each.package_identifier}
      ref={index === 0 ? ref : undefined}
      package={each}
      onBuyButtonPressed={onBuyButtonPressed}
      optimizedStoreSection={optimizedStoreSection}
    />
  ));
});
