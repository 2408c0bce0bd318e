import type { CountRecord } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { CoinProductType } from '../models/CoinProductType';

/** How a player came by something to wear or to show. */
export const InventoryObtentionMethod = {
  Collection: 'collection',
  Completed: 'completed',
  Earned: 'earned',
  Purchased: 'purchased',
} as const;
export type InventoryObtentionMethod = (typeof InventoryObtentionMethod)[keyof typeof InventoryObtentionMethod];

const words = {
  allBadges: 'all_badges',
  allProfiles: 'all_profiles',
  allTiles: 'all_tiles',
  allStickers: 'all_stickers',
  inventory: 'inventory',
  inventoryTiles: 'inventory_tiles',
  inventoryFrames: 'inventory_frames',
  inventoryStickers: 'inventory_stickers',
  iapStore: 'iap_store',
  other: 'other',
  inventoryIconDialog: 'inventory_icon_dialog',
  inventorySection: 'inventory_section',
  achievementsDialog: 'achievements_dialog',
  seasonPassDialog: 'season_pass_dialog',
  toEarn: 'to_earn',
  viewSeasonPass: 'view_season_pass',
  core: 'core',
  guildsItemDialog: 'guilds_item_dialog',
  navbar: 'navbar',
  equipProfileFrameFailed: 'equip_profile_frame_failed',
  profilePicture: 'profile_picture',
  inventoryItemIcon: 'inventory_item_icon',
  inventoryItemOverlay: 'inventory_item_overlay',
  ctaClicked: 'cta_clicked',
} as const;

const cosmetics: ReadonlyMap<CoinProductType, string> = new Map<CoinProductType, string>([
  [CoinProductType.Tileset, 'tile_style'],
  [CoinProductType.ProfileFrame, 'frame_style'],
  [CoinProductType.Sticker, 'sticker'],
]);

const count = (record: Omit<CountRecord, 'counter'>) =>
  DependencyContainer.get(DomainStoreTypes.Analytics).count({ counter: Taxonomy.flows, ...record });

const countIcon = (kingdom: string) => (family: string, genus: string, attribute: string) =>
  count({ kingdom, phylum: words.inventoryItemIcon, class: Taxonomy.clicked, family, genus, attribute });

const countScreen = (kingdom: string, step: string = Taxonomy.viewed) =>
  count({ kingdom, phylum: words.inventory, class: step });

const stateOf = (isEquipped: boolean) => (isEquipped ? Taxonomy.on : Taxonomy.off);

/** What players look at, put on and obtain among their goods. */
export class InventoryTaxonomy {
  static readonly allBadges = words.allBadges;
  static readonly allProfiles = words.allProfiles;
  static readonly allTiles = words.allTiles;
  static readonly allStickers = words.allStickers;
  static readonly inventory = words.inventory;
  static readonly inventoryTiles = words.inventoryTiles;
  static readonly inventoryFrames = words.inventoryFrames;
  static readonly inventoryStickers = words.inventoryStickers;
  static readonly iapStore = words.iapStore;
  static readonly other = words.other;
  static readonly inventoryIconDialog = words.inventoryIconDialog;
  static readonly inventorySection = words.inventorySection;
  static readonly achievementsDialog = words.achievementsDialog;
  static readonly seasonPassDialog = words.seasonPassDialog;
  static readonly toEarn = words.toEarn;
  static readonly viewSeasonPass = words.viewSeasonPass;
  static readonly core = words.core;
  static readonly guildsItemDialog = words.guildsItemDialog;
  static readonly navbar = words.navbar;
  static readonly profilePicture = words.profilePicture;

  static trackProfileFrameIconClicked = countIcon(words.inventoryFrames);
  static trackTilesetIconClicked = countIcon(words.inventoryTiles);

  /** The way from a locked reward to the map of levels. */
  static trackViewProgressMapCTAClicked = (family: string, kingdom: string) =>
    count({
      kingdom,
      phylum: words.inventoryItemOverlay,
      class: words.ctaClicked,
      family,
      genus: Taxonomy.locked,
      attribute: Taxonomy.achievements,
    });

  /** Null for what can neither be worn nor shown. */
  static taxonomyPrefixForCosmetic(type: CoinProductType): string | null {
    const prefix = cosmetics.get(type);
    if (prefix) return prefix;
    const message = `taxonomyPrefixForCosmetic: received unknown cosmeticType '${type}'`;
    DependencyContainer.get(ServiceTypes.Logging).warn('InventoryTaxonomy', message);
    return null;
  }

  static trackCosmeticObtained(productId: string, type: CoinProductType, method: InventoryObtentionMethod): void {
    const prefix = InventoryTaxonomy.taxonomyPrefixForCosmetic(type);
    if (prefix) count({ kingdom: words.inventory, phylum: `${prefix}_obtained`, family: productId, genus: method });
  }

  static trackInventoryScreenOpened = () => countScreen(words.inventory);
  static trackInventoryHeaderPress = (section: string) => countScreen(section, Taxonomy.clicked);
  static trackStickersScreenViewed = () => countScreen(words.inventoryStickers);
  static trackProfileFramesScreenViewed = () => countScreen(words.inventoryFrames);
  static trackInventoryTilesViewed = () => countScreen(words.inventoryTiles);
  static trackProfileFrameInfoTapped = () => countScreen(words.inventoryFrames, 'info_clicked');
  static trackInfoTapped = () => countScreen(words.inventoryTiles, 'info_clicked');
  static trackProfileScreenAvatarClicked = () => countScreen(words.profilePicture, Taxonomy.clicked);

  /** Once for the tiles that are taken off, once for the new ones. */
  static trackEquipTileset = (family: string, isEquipped: boolean, place: string, source: string) =>
    count({ kingdom: words.inventoryTiles, phylum: place, class: stateOf(isEquipped), family, attribute: source });

  static trackEquipProfileFrame = (family: string, isEquipped: boolean, place: string, source: string) =>
    count({ kingdom: words.inventoryFrames, phylum: place, class: stateOf(isEquipped), family, attribute: source });

  static trackEquipProfileFrameFailed = (family: string, isEquipped: boolean) =>
    count({
      kingdom: words.inventoryFrames,
      phylum: words.equipProfileFrameFailed,
      class: stateOf(isEquipped),
      family,
    });

  static trackProfileFrameRewardEquipCTAClicked = (family: string, value: number) =>
    count({ kingdom: words.inventoryFrames, phylum: words.ctaClicked, family, value });

  static trackCollectRewards = (family: string, value: number, outcome: string) =>
    count({ kingdom: words.inventoryFrames, phylum: 'collect_rewards', class: outcome, family, value });

  static trackInventoryItemClicked = (family: string, genus: string, kingdom: string, source: string) =>
    countIcon(kingdom)(family, genus, source);
  static trackInventoryDialogView = (family: string, genus: string, kingdom: string, attribute: string) =>
    count({ kingdom, phylum: words.inventoryIconDialog, class: Taxonomy.viewed, family, genus, attribute });
  static trackInventoryDialogCTAClicked = (family: string, genus: string, kingdom: string, attribute: string) =>
    count({ kingdom, phylum: words.inventoryIconDialog, class: words.ctaClicked, family, genus, attribute });
}
