/*
 * Connects tile sets to the rest of the app and decides what other features may import from here.
 * Calling registerTileSets hands defaults, stores, dialogs, routes and inventory rows to
 * registries that belong to other features. Those features then call back through the registered
 * functions, which look up the tile stores in the container at that moment. Screens and larger
 * controls are given as dynamic imports, so registering them does not load them. The container
 * bindings must therefore be in place before any of these callbacks runs, though not before it is
 * registered.
 */
import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { debugSections } from '@/debug/debugSections';
import { CustomizationSection } from '@/features/economy';
import { hudNotes } from '@/features/games-list';
import { earnableSources, FirstInventory, inventoryRows } from '@/features/inventory';
import { MysteryBoxTileReward, rewardDescriptions, specialRewards, TilesetProgressBar } from '@/features/rewards';
import { CustomTilesInfoScreenOptions, CustomTilesScreenOptions } from '@/shell/headers/inventoryScreenOptions';
import { linkDialogs } from '@/shell/links/linkDialogs';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { boardData, boardTips, hasOwnTiles } from '@/features/board';
import { tileStyleOf } from '@/ui/controls/LetterTile';
import { featurePart } from '@/ui/featurePart';
import { PopupContentKey } from '@/ui/popups/first-use/PopupContentKey';
import { configDefaults } from './configDefaults';
import { experimentDefaults } from './experimentDefaults';
import { earnableTilesets } from './inventory/earnableTilesets';
import { isFavoritingIntroductionDue, registerFirstUse } from './registerFirstUse';
import { CustomTilesService } from './services/CustomTilesService';
import { CustomTilesInventoryUIStore } from './stores/CustomTilesInventoryUIStore';
import { CustomTilesStore } from './stores/CustomTilesStore';
import { CustomTilesUIStore } from './stores/CustomTilesUIStore';
import { FeaturedEarnedTilesUIStore } from './stores/FeaturedEarnedTilesUIStore';
import './texts/tileTexts';
import { tilesForGameData } from './tilesForGame';

export { kDefaultTilesetId } from '@/features/board';
export { TileLetter, type TileLetterProps } from './controls/TileLetter';
export type { CustomTileModel } from './models/CustomTileModel';
export { CustomTileUserDataModel } from './models/CustomTileUserDataModel';
export { TilesTaxonomy } from './TilesTaxonomy';
export { InventoryTooltipType } from './stores/CustomTilesInventoryUIStore';
export type { CustomTilesStore } from './stores/CustomTilesStore';
export { FeatureEarnedTilesFTUEState } from './stores/FeaturedEarnedTilesUIStore';

/**
 * Made once at module level, so the row keeps one component identity; made during a render, it
 * would mount anew each time.
 */
const CustomTilesInventoryRow = featurePart(
  'CustomTilesInventoryRow',
  () => import('./inventory/CustomTilesInventorySection'),
);

/**
 * Both registrations for paint use this test, so a product that counts as a tile set for the
 * reward also gets the tile set description.
 */
const isTileset = (productId: string) =>
  DependencyContainer.get(DomainStoreTypes.Economy).isProductCustomTile(productId);

/** Paint comes out of boxes, too. */
function registerPaint(): void {
  specialRewards.register({
    isKind: isTileset,
    create: (productId, count) => new MysteryBoxTileReward(productId, count),
    // The player's tile data is fetched again after such a reward, as the store's copy dates from
    // before it. The inventory row below makes the same call without the argument.
    refresh: () => DependencyContainer.get(DomainStoreTypes.CustomTiles).fetchUserData(true),
  });
  rewardDescriptions.register({
    isKind: isTileset,
    describe: productId => {
      // Looked up inside the callback, because registerPaint runs before the tile stores are
      // bound.
      const store = DependencyContainer.get(DomainStoreTypes.CustomTiles);
      const tileset = store.getStaticDataForTileset(productId);
      // The order is part of the contract with the text: sprintf fills its placeholders from left
      // to right, first with the doober name, then with the name of the set.
      const names = [store.getDooberNameForTileset(tileset), store.getNameForTileset(tileset)];
      return sprintf(loc('mystery_box_tooltip_description_tileset'), ...names);
    },
  });
}

/** How players' tiles look. */
export function registerTileSets(): void {
  configRegistry.register(configDefaults);
  experimentRegistry.register(experimentDefaults);
  registerPaint();
  TilesetProgressBar.register(() => import('./controls/CustomTilesProgressBar'));
  // Classes are handed over here, not instances. The callbacks in this function find their stores
  // by these same keys.
  DependencyContainer.bind(ServiceTypes.CustomTiles, CustomTilesService)
    .bind(DomainStoreTypes.CustomTiles, CustomTilesStore)
    .bind(ScreenStoreTypes.CustomTiles, CustomTilesUIStore)
    .bind(ScreenStoreTypes.FeatureEarnedTiles, FeaturedEarnedTilesUIStore)
    .bind(ScreenStoreTypes.CustomTilesInventory, CustomTilesInventoryUIStore);
  linkDialogs.register({ CustomTileInfoDeepLinkDialog: () => import('./dialogs/CustomTileInfoDeepLinkDialog') });
  registerFirstUse();
  // The key is the field under which the board's data carries what tilesForGameData supplies.
  boardData.register({ equippableTilesets: tilesForGameData });
  boardTips.register({
    key: PopupContentKey.CustomTileButtonFtue,
    // The tip needs an active game that is not practice, a game type with tiles of its own, and a
    // choice to make: one owned set is too few, two are enough. Without an attached game, the
    // optional chaining gives undefined, which Boolean turns into false.
    fits: ({ attachedGame, attachedGameType }) =>
      Boolean(attachedGame?.isActive && !attachedGame.isPracticeMode) &&
      hasOwnTiles(attachedGameType) &&
      DependencyContainer.get(DomainStoreTypes.CustomTiles).ownedTilesets.length > 1,
  });
  // A function rather than a store held in a variable, so the lookup waits until the note is drawn
  // or pressed.
  const featuredTiles = () => DependencyContainer.get(ScreenStoreTypes.FeatureEarnedTiles);
  hudNotes.register({
    text: () => {
      const name = featuredTiles().tilesetOnHome;
      // Without a featured set on the home screen, the falsy name itself is returned, so no
      // sentence with a gap in it is ever built.
      return name && sprintf(loc('tiles_note_on_home'), name);
    },
    onPress: () => featuredTiles().incrementFTUEState(),
  });
  tileStyleOf.register(id => DependencyContainer.get(DomainStoreTypes.CustomTiles).getStyle(id));
  debugSections.register(() => import('./debug'));
  inventoryRows.register({
    type: 'tile_styles',
    isShown: () => true,
    // A due introduction to favourites adds one to the badge, since Number turns true into 1 and
    // false into 0. Two new items and a due introduction make 3.
    newCount: () =>
      DependencyContainer.get(DomainStoreTypes.CustomTiles).inventoryBadgeCount + Number(isFavoritingIntroductionDue()),
    explanation: 'Badge(s) from tiles section',
    section: CustomizationSection.InProgress,
    isInFirstVersion: true,
    fetchData: () => DependencyContainer.get(DomainStoreTypes.CustomTiles).fetchUserData(),
    height: 224,
    Row: CustomTilesInventoryRow,
  });
  FirstInventory.register(() => import('./inventory/FirstTilesInventory'));
  earnableSources.register(earnableTilesets);
  routes.register(NavigationRouteName.LoggedIn, {
    [NavigationRouteName.CustomTiles]: {
      // The screen modules have default exports, which is what this kind of dynamic import
      // delivers to the route.
      load: () => import('./inventory/CustomTilesInventoryScreen'),
      options: CustomTilesScreenOptions,
    },
    [NavigationRouteName.CustomTilesInfo]: {
      load: () => import('./inventory/CustomTilesInfoScreen'),
      options: CustomTilesInfoScreenOptions,
    },
  });
}
