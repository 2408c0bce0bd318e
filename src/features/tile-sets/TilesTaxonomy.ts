import { count, countFlow } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { CustomTileRarity } from '@/features/board';
import { kUsualTarget } from './models/CustomTileUserDataModel';

const TilesFeatureTaxonomy = {
  customTileSets: 'customTileSets',
  earnedTiles: 'earned_tiles',
  favorite: 'favorite',
  featureStats: 'feature_stats',
  inventory: 'inventory',
  rewardDialog: 'reward_dialog',
  tileDetails: 'tile_details',
  tileSets: 'tile_sets',
  topOffTiles: 'top_off_tiles',
  unlocked: 'unlocked',
} as const;

const words = TilesFeatureTaxonomy;

const store = () => DependencyContainer.get(DomainStoreTypes.CustomTiles);

const countDetails = (family: string, genus: string, attribute: string) =>
  countFlow({
    kingdom: Taxonomy.profiles,
    phylum: words.inventory,
    class: words.tileDetails,
    family,
    genus,
    attribute,
  });

const countDesperateBuy = (step: string, attribute: string, value: number, family: string) =>
  count({
    counter: Taxonomy.custom_tile_sets,
    kingdom: Taxonomy.desperate_buy,
    class: step,
    family,
    value,
    attribute,
  });

const countTopOff = (step: string, tilesetId: string) =>
  count({
    counter: words.customTileSets,
    kingdom: words.topOffTiles,
    phylum: tilesetId,
    class: step,
    value: store().getTopOffPriceForTileset(tilesetId),
  });

/** First uses and visits. */
const countView = (screen: string) =>
  countFlow({
    kingdom: Taxonomy.profiles,
    phylum: words.inventory,
    class: words.tileSets,
    family: screen,
    genus: Taxonomy.viewed,
  });

/** What players do with tile sets. */
export class TilesTaxonomy {
  /** What the player has at the beginning of a session. */
  static trackSessionStart(): void {
    const { allTilesetStaticData, equippedTilesetId, isDisplayEnabled, isFeatureEnabled } = store();
    count({
      counter: Taxonomy.sessionStats,
      kingdom: words.tileSets,
      phylum: words.featureStats,
      class: isFeatureEnabled ? words.unlocked : Taxonomy.locked,
      family: isDisplayEnabled ? Taxonomy.on : Taxonomy.off,
      genus: equippedTilesetId,
    });
    for (const rarity of [CustomTileRarity.Common, CustomTileRarity.Premium]) {
      const all = allTilesetStaticData.filter(tileset => tileset.rarity === rarity);
      count({
        counter: Taxonomy.sessionStats,
        kingdom: words.tileSets,
        phylum: store().getRarityNameForRarity(rarity),
        class: String(all.filter(({ tileset_id }) => store().isTilesetOwned(tileset_id)).length),
        family: String(all.length),
      });
    }
  }

  static trackTilesetClicked = (attribute: string, family: string) => countDetails(family, Taxonomy.clicked, attribute);
  static trackTileInfoDialogViewed = (attribute: string, family: string) =>
    countDetails(family, Taxonomy.viewed, attribute);
  static trackTileInfoCTAClicked = (attribute: string, family: string) =>
    countDetails(family, Taxonomy.play_now, attribute);

  static trackTileInfoDesperateBuyClicked = (attribute: string, value: number, family: string) =>
    countDesperateBuy(Taxonomy.clicked, attribute, value, family);
  static trackTileInfoDesperateBuyViewed = (attribute: string, value: number, family: string) =>
    countDesperateBuy(Taxonomy.viewed, attribute, value, family);

  /** The set that is taken off, then the new one. */
  static trackTilesetEquippedFromReward(tilesetId: string): void {
    for (const family of [store().equippedTilesetId, tilesetId]) {
      countFlow({
        kingdom: words.rewardDialog,
        phylum: words.tileSets,
        class: Taxonomy.turnOff,
        family,
      });
    }
  }

  static trackTilesetPaintEarned = (phylum: string, kind: string, family: number, genus: number, value: number) =>
    count({
      counter: Taxonomy.custom_tile_sets,
      kingdom: words.earnedTiles,
      phylum,
      class: kind,
      family: String(family),
      genus: String(genus),
      value,
    });

  static trackFavorite(tilesetId: string): void {
    const record = store().getUserDataForTileset(tilesetId);
    countFlow({
      kingdom: Taxonomy.profiles,
      phylum: words.inventory,
      class: words.favorite,
      family: tilesetId,
      genus: String(record?.collection_target ?? kUsualTarget),
      value: record?.collection_progress ?? 0,
    });
  }

  static trackTopOffButtonClicked = (tilesetId: string) => countTopOff(Taxonomy.click, tilesetId);
  static trackTopOffConfirmed = (tilesetId: string) => countTopOff(Taxonomy.confirm, tilesetId);
  static trackTopOffCanceled = (tilesetId: string) => countTopOff(Taxonomy.cancel, tilesetId);
  static trackTopOffTooExpensive = (tilesetId: string) => countTopOff(Taxonomy.outOfCoins, tilesetId);

  /** How many sets can be filled up with coins, and how many of them are new to the player. */
  static trackTopOffBadging = (topOffs: number, badges: number) =>
    count({
      counter: Taxonomy.sessionStats,
      kingdom: words.topOffTiles,
      phylum: words.featureStats,
      family: String(topOffs),
      value: badges,
    });
  static trackNewTopOffAvailable = () =>
    count({ counter: words.customTileSets, kingdom: words.topOffTiles, phylum: words.unlocked });

  static trackCustomTilesPerGameFTUEShown = () => countView('per_game_ftue');
  static trackInventoryFTUEViewed = () => countView('inventory_ftue');
  static trackFavoritingFTUEViewed = () => countView('favoriting_ftue');
  static trackFeaturedTileFTUEShown = () => countView('featured_ftue');
  static trackInventoryViewed = () => countView(words.inventory);
  static trackSettingsButtonPressed = () =>
    countFlow({
      kingdom: Taxonomy.profiles,
      phylum: words.inventory,
      class: 'settings',
      genus: Taxonomy.clicked,
    });
}
