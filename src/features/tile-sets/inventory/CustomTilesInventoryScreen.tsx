/*
 * Builds the detailed inventory of tile styles from those sections that have something to show. On
 * mount it draws on tile data already held, asks for fresh data and gives the header its info
 * action; the stores then drive further renders. Sets that can be earned are also copied into the
 * economy store, which the list of earnable items relies on. When the screen loses focus, what it
 * showed is acknowledged.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { CoinProductType, CustomizationSection, InventoryTaxonomy } from '@/features/economy';
import { DetailedInventoryScreen, type DetailedSections, EarnableSectionList, hasEarnable } from '@/features/inventory';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { TilePicture } from '../controls/TilePicture';
import { InventoryTooltipType } from '../stores/CustomTilesInventoryUIStore';
import { InProgressTilesetsSection } from './InProgressTilesetsSection';
import { inventoryVersion } from './inventoryVersion';
import { OwnedTilesetsSection } from './OwnedTilesetsSection';
import { TilesDisabledTooltip } from './TilesDisabledTooltip';
import { TutorialTooltip, useTutorial } from './TutorialTooltip';

const { CustomTilesDisabledTooltip, Earnable, InProgress, Owned, TutorialTooltip: Tutorial } = CustomizationSection;

const tiles = () => DependencyContainer.get(DomainStoreTypes.CustomTiles);
/**
 * A plain function at module level, shared by the list of earnable sets and by the check whether
 * that list has anything in it, so that both leave out the same sets.
 */
const isOwned = (tilesetId: string): boolean => tiles().isTilesetOwned(tilesetId);

/**
 * The list is general to the inventory; these callbacks tell it what is particular to tiles. The
 * source stays undefined while a set's static data is not known.
 */
const EarnableTilesetsSection = () => (
  <EarnableSectionList
    type={CoinProductType.Tileset}
    kingdom={InventoryTaxonomy.inventoryTiles}
    isOwned={isOwned}
    sourceOf={({ product_identifier: id }) => tiles().getStaticDataForTileset(id)?.featureSource}
    nameOf={({ product_identifier: id }) => tiles().nameOfTileset(id)}
    renderPicture={({ product_identifier: id }, size) => <TilePicture tilesetId={id} size={size} />}
  />
);

/** The economy keeps what the player has seen of a set to earn; its catalogue leaves sets out. */
function addProducts(): void {
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  for (const { isFeatureEarnedTile, tileset_id } of tiles().allTilesetStaticData) {
    const product = { product_identifier: tileset_id, product_type: CoinProductType.Tileset };
    // Sets that are not earned through a feature are passed over. The function runs twice on
    // mount, so it hands over the same products again.
    if (isFeatureEarnedTile) economyStore.updateCoinProduct(product);
  }
}

/** When the player leaves, all tile sets here count as seen. */
function acknowledge(): void {
  tiles().acknowledgeAllTilesets();
  tiles().acknowledgeAllTopOffs();
  // Besides the two store-wide calls, each owned set is marked under the Owned section, the place
  // where it was seen.
  for (const record of tiles().ownedTilesets) record.markViewed(Owned);
}

function openInfo(): void {
  InventoryTaxonomy.trackInfoTapped();
  void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName: NavigationRouteName.CustomTilesInfo });
}

/** What the screen has. A section without anything in it has no place among the choices. */
function useSections(tutorial: InventoryTooltipType): DetailedSections {
  // Reading these in a hook called by the observer screen ties its render to them, so a section
  // comes or goes as the store changes.
  const { inProgressTilesets, isDisplayEnabled } = DependencyContainer.get(DomainStoreTypes.CustomTiles);
  // Both are needed: the version with the season pass, and at least one tile set the player can
  // still earn.
  const canEarn = inventoryVersion.hasSeasonPass() && hasEarnable({ type: CoinProductType.Tileset, isOwned });
  // Spreading false adds no key, so a failed condition leaves its section out altogether. A player
  // with nothing begun, no tutorial and tiles displayed gets Owned, plus Earnable if there is
  // something to earn.
  return {
    ...(canEarn && { [Earnable]: () => <EarnableTilesetsSection /> }),
    ...(inProgressTilesets.length > 0 && { [InProgress]: () => <InProgressTilesetsSection /> }),
    ...(!isDisplayEnabled && { [CustomTilesDisabledTooltip]: () => <TilesDisabledTooltip /> }),
    ...(tutorial !== InventoryTooltipType.None && { [Tutorial]: () => <TutorialTooltip type={tutorial} /> }),
    // Without a condition, so the screen has at least one section.
    [Owned]: () => <OwnedTilesetsSection />,
  };
}

/** All tile styles that the player has, has begun or can earn. */
export default observer(function CustomTilesInventoryScreen() {
  const navigation = useNavigation();
  const isPlain = !inventoryVersion.hasSeasonPass();
  // The plain version has no tutorial on this screen, and so nothing to scroll to either.
  const tutorial = useTutorial({ isOff: isPlain });
  useMountEffect(() => {
    InventoryTaxonomy.trackInventoryTilesViewed();
    addProducts();
    // The call before this one covers static data already in the store; this one adds the sets
    // that arrive with the fetch. Without the second, a first visit could miss them.
    void tiles().fetchStaticData().then(addProducts);
    void tiles().fetchUserData();
    navigation.setParams({ tileStylesInfoClicked: openInfo } as object);
    DependencyContainer.get(ServiceTypes.EventEmitter).emit(AppEvents.NavigatedToInventoryTab);
  });
  // While a tutorial is on, the list moves to the sets in progress, which its tooltip is about;
  // otherwise it stays where it is.
  return (
    <DetailedInventoryScreen
      items={useSections(tutorial)}
      onWillBlur={acknowledge}
      isPlain={isPlain}
      scrollTo={tutorial === InventoryTooltipType.None ? undefined : InProgress}
    />
  );
});
