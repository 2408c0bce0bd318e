import { observer } from 'mobx-react-lite';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { InventoryTaxonomy } from '@/features/economy';
import { InventorySection, kInventoryItemLimit, useFirstOnFocus } from '@/features/inventory';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { NotificationBadgeKey } from '@/shell/tabs/badges/NotificationBadgeKey';
import { OwnedProfileFrameCell } from './OwnedProfileFrameCell';

function openFrames(): void {
  InventoryTaxonomy.trackInventoryHeaderPress(InventoryTaxonomy.allProfiles);
  void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName: NavigationRouteName.ProfileFrames });
}

/** The player's newest frames, in the inventory; the one that they wear comes first. */
export default observer(function ProfileFramesInventorySection() {
  const frames = DependencyContainer.get(ScreenStoreTypes.ProfileFrames);
  const { ownedProfileFrames, unseenCount } = frames;
  const items = useFirstOnFocus(ownedProfileFrames, ({ product_identifier }) => frames.isWorn(product_identifier));
  return (
    <InventorySection
      title={loc('inventory_profile_frames_header_title')}
      items={items.slice(0, kInventoryItemLimit)}
      ownedItemsLength={ownedProfileFrames.length}
      badgeNumber={unseenCount}
      badgeKey={NotificationBadgeKey.GamesListProfileInventoryProfileFrames}
      onHeaderPress={openFrames}
      renderItem={product => <OwnedProfileFrameCell product={product} />}
      enableFlatListFooter={frames.isProfileFrameSeasonPassEnabled}
      keyExtractor={({ product_identifier }) => product_identifier}
    />
  );
});
