import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { CoinProductType, CustomizationSection, FeatureSource, InventoryTaxonomy } from '@/features/economy';
import {
  DetailedInventoryScreen,
  DetailedInventorySection,
  EarnableSectionList,
  hasEarnable,
  itemRowHeight,
} from '@/features/inventory';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FramedPlayer } from '../controls/FramedPlayer';
import { FramesForSale } from './FramesForSale';
import { kAvatarSizeCell, OwnedProfileFrameCell } from './OwnedProfileFrameCell';

const { Earnable, Locked, Owned } = CustomizationSection;

const OwnedProfileFramesSection = observer(function OwnedProfileFramesSection() {
  const { ownedProfileFrames } = DependencyContainer.get(ScreenStoreTypes.ProfileFrames);
  return (
    <DetailedInventorySection
      section={Owned}
      title={loc('profile_frames_owned_section')}
      data={ownedProfileFrames}
      rowHeight={itemRowHeight()}
      renderItem={product => <OwnedProfileFrameCell product={product} />}
      keyExtractor={({ product_identifier }) => product_identifier}
    />
  );
});

const isOwned = (frameId: string): boolean => DependencyContainer.get(DomainStoreTypes.Economy).hasProduct(frameId);

/** Without the season's frames, all that is left to earn are those of the levels to come. */
const earnable = () => ({
  type: CoinProductType.ProfileFrame,
  isOwned,
  from: DependencyContainer.get(ScreenStoreTypes.ProfileFrames).isProfileFrameSeasonPassEnabled
    ? undefined
    : FeatureSource.Achievements,
});

const EarnableProfileFramesSection = () => (
  <EarnableSectionList
    {...earnable()}
    kingdom={InventoryTaxonomy.inventoryFrames}
    nameOf={product => product.localizedProductName}
    renderPicture={(product, size = kAvatarSizeCell) => <FramedPlayer goods={product} size={size} />}
  />
);

function openInfo(): void {
  InventoryTaxonomy.trackProfileFrameInfoTapped();
  void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName: NavigationRouteName.ProfileFramesInfo });
}

/** All frames of the player, and those to come. When the player leaves, all of them count as seen. */
export default observer(function ProfileFramesScreen() {
  const frames = DependencyContainer.get(ScreenStoreTypes.ProfileFrames);
  const { acknowledgeFrames, isProfileFramesV2, isProfileFrameSeasonPassEnabled } = frames;
  const navigation = useNavigation();
  useMountEffect(() => {
    InventoryTaxonomy.trackProfileFramesScreenViewed();
    navigation.setParams({ infoButtonClicked: openInfo } as object);
  });
  const canEarn = isProfileFramesV2 && hasEarnable(earnable());
  return (
    <DetailedInventoryScreen
      items={{
        ...(canEarn && {
          [isProfileFrameSeasonPassEnabled ? Earnable : Locked]: () => <EarnableProfileFramesSection />,
        }),
        ...(!isProfileFramesV2 && { [Locked]: () => <FramesForSale /> }),
        [Owned]: () => <OwnedProfileFramesSection />,
      }}
      onWillBlur={acknowledgeFrames}
      isPlain={!isProfileFramesV2}
    />
  );
});
