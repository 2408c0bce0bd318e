/*
 * Lists the frame packages whose product the player lacks, and passes a purchase on to the store
 * screen's own store.
 */
import { observer } from 'mobx-react-lite';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { CustomizationSection, type PackageModel } from '@/features/economy';
import { DetailedInventorySection } from '@/features/inventory';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { FrameForSale } from '../controls/FrameForSale';

const openCoins = () =>
  DependencyContainer.get(ServiceTypes.Navigation).navigate({
    routeName: NavigationRouteName.Store,
    params: { tabKey: 'coins' },
  });

/**
 * find may come back empty, and then the press does nothing. openCoins goes along as a callback
 * that leads to the coins tab.
 */
const buy = (sold: PackageModel) =>
  DependencyContainer.find(ScreenStoreTypes.Store)?.purchasePackage(sold, openCoins, Taxonomy.profile, false);

/** The frames that the old store sells, and the player does not have. */
export const FramesForSale = observer(function FramesForSale() {
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  // A package without a first product is left out, since there is no identifier by which to tell
  // whether the player has it.
  const packages = DependencyContainer.get(ScreenStoreTypes.ProfileFrames).packages.filter(
    ({ firstProduct }) => firstProduct && !economyStore.hasProduct(firstProduct.product_identifier),
  );
  // Null and not an empty list, so that no title stands over nothing.
  return packages.length === 0 ? null : (
    <DetailedInventorySection
      section={CustomizationSection.Locked}
      title={loc('profile_frames_for_sale')}
      data={packages}
      rowHeight={kRowHeight}
      renderItem={sold => <FrameForSale package={sold} onBuyButtonPressed={buy} />}
      keyExtractor={({ package_identifier }) => package_identifier}
    />
  );
});

/** The store's cell, in points. */
const kRowHeight = 170;
