/*
 * Turns what players do with their tiles, frames and stickers into countFlow records. Small
 * helpers above the class hold the shapes that several methods share: a press on an icon, a step
 * on a screen, and the on or off state. The class adds the words for each event, and its string
 * fields serve as those words. Obtained cosmetics take one more step, a lookup that turns the
 * product type into a prefix and can end the count without a record.
 */
import { countFlow } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { CoinProductType } from './models/CoinProductType';

/** How a player came by something to wear or to show. */
export const InventoryObtentionMethod = {
  Collection: 'collection',
  Completed: 'completed',
  Earned: 'earned',
  Purchased: 'purchased',
} as const;
/**
 * The union of the values above, 'collection' to 'purchased'. It can share the constant's name
 * because types and values live in separate namespaces.
 */
export type InventoryObtentionMethod = (typeof InventoryObtentionMethod)[keyof typeof InventoryObtentionMethod];

/**
 * A type that is absent here has no prefix, so obtaining it is logged as a warning and not
 * counted. A new kind of cosmetic needs an entry.
 */
const cosmetics: ReadonlyMap<CoinProductType, string> = new Map<CoinProductType, string>([
  [CoinProductType.Tileset, 'tile_style'],
  [CoinProductType.ProfileFrame, 'frame_style'],
  [CoinProductType.Sticker, 'sticker'],
]);

/**
 * Takes the kingdom first and returns the function that counts, so a kingdom can be fixed once and
 * reused. The class below is named only inside the inner function, which runs on a press. Reading
 * it in the outer one would come too early, while the class is still being set up.
 */
const countIcon = (kingdom: string) => (family: string, genus: string, attribute: string) =>
  countFlow({
    kingdom,
    phylum: InventoryTaxonomy.inventoryItemIcon,
    class: Taxonomy.clicked,
    family,
    genus,
    attribute,
  });

/**
 * Leaving out the step counts a view. The screen itself is the kingdom, and the phylum is the same
 * for all of them.
 */
const countScreen = (kingdom: string, step: string = Taxonomy.viewed) =>
  countFlow({ kingdom, phylum: InventoryTaxonomy.inventory, class: step });

const stateOf = (isEquipped: boolean) => (isEquipped ? Taxonomy.on : Taxonomy.off);

/** What players look at, put on and obtain among their goods. */
export class InventoryTaxonomy {
  /**
   * These strings are sent as they stand, so changing a value changes the name under which the
   * events are counted. Static fields are set from top to bottom, which is why the words come
   * before the fields that use them through `this`.
   */
  static readonly allBadges = 'all_badges';
  static readonly allProfiles = 'all_profiles';
  static readonly allTiles = 'all_tiles';
  static readonly allStickers = 'all_stickers';
  static readonly inventory = 'inventory';
  static readonly inventoryTiles = 'inventory_tiles';
  static readonly inventoryFrames = 'inventory_frames';
  static readonly inventoryStickers = 'inventory_stickers';
  static readonly iapStore = 'iap_store';
  static readonly other = 'other';
  static readonly inventoryIconDialog = 'inventory_icon_dialog';
  static readonly inventorySection = 'inventory_section';
  static readonly achievementsDialog = 'achievements_dialog';
  static readonly seasonPassDialog = 'season_pass_dialog';
  static readonly toEarn = 'to_earn';
  static readonly viewSeasonPass = 'view_season_pass';
  static readonly core = 'core';
  static readonly guildsItemDialog = 'guilds_item_dialog';
  static readonly navbar = 'navbar';
  static readonly equipProfileFrameFailed = 'equip_profile_frame_failed';
  static readonly profilePicture = 'profile_picture';
  static readonly inventoryItemIcon = 'inventory_item_icon';
  static readonly inventoryItemOverlay = 'inventory_item_overlay';
  static readonly ctaClicked = 'cta_clicked';

  /**
   * Calls countIcon once, while the class is being set up, and keeps the function it returns.
   * Moved above inventoryFrames, it would capture undefined as its kingdom.
   */
  static trackProfileFrameIconClicked = countIcon(this.inventoryFrames);
  static trackTilesetIconClicked = countIcon(this.inventoryTiles);

  /** The way from a locked reward to the map of levels. */
  static trackViewProgressMapCTAClicked = (family: string, kingdom: string) =>
    countFlow({
      kingdom,
      phylum: InventoryTaxonomy.inventoryItemOverlay,
      class: InventoryTaxonomy.ctaClicked,
      family,
      genus: Taxonomy.locked,
      attribute: Taxonomy.achievements,
    });

  /** Null for what can neither be worn nor shown. */
  static taxonomyPrefixForCosmetic(type: CoinProductType): string | null {
    // The map gives undefined for a type it lacks, which leads on to the warning and to null.
    const prefix = cosmetics.get(type);
    if (prefix) return prefix;
    const message = `taxonomyPrefixForCosmetic: received unknown cosmeticType '${type}'`;
    DependencyContainer.get(ServiceTypes.Logging).warn('InventoryTaxonomy', message);
    return null;
  }

  /**
   * A Tileset that was purchased gives the phylum 'tile_style_obtained' and the genus 'purchased'.
   */
  static trackCosmeticObtained(productId: string, type: CoinProductType, method: InventoryObtentionMethod): void {
    const prefix = InventoryTaxonomy.taxonomyPrefixForCosmetic(type);
    // Without this check, a type that has no prefix would be counted as 'null_obtained'. The
    // lookup has already logged the warning by then.
    if (prefix)
      countFlow({
        kingdom: InventoryTaxonomy.inventory,
        phylum: `${prefix}_obtained`,
        family: productId,
        genus: method,
      });
  }

  static trackInventoryScreenOpened = () => countScreen(InventoryTaxonomy.inventory);
  /**
   * The pressed section takes the place of the kingdom, so each section is counted apart.
   */
  static trackInventoryHeaderPress = (section: string) => countScreen(section, Taxonomy.clicked);
  static trackStickersScreenViewed = () => countScreen(InventoryTaxonomy.inventoryStickers);
  static trackProfileFramesScreenViewed = () => countScreen(InventoryTaxonomy.inventoryFrames);
  static trackInventoryTilesViewed = () => countScreen(InventoryTaxonomy.inventoryTiles);
  static trackProfileFrameInfoTapped = () => countScreen(InventoryTaxonomy.inventoryFrames, 'info_clicked');
  static trackInfoTapped = () => countScreen(InventoryTaxonomy.inventoryTiles, 'info_clicked');
  static trackProfileScreenAvatarClicked = () => countScreen(InventoryTaxonomy.profilePicture, Taxonomy.clicked);

  /** Once for the tiles that are taken off, once for the new ones. */
  static trackEquipTileset = (family: string, isEquipped: boolean, place: string, source: string) =>
    countFlow({
      kingdom: InventoryTaxonomy.inventoryTiles,
      phylum: place,
      class: stateOf(isEquipped),
      family,
      attribute: source,
    });

  /**
   * The same layout as for tilesets: the place goes into the phylum, the source into the
   * attribute, and on or off into the class.
   */
  static trackEquipProfileFrame = (family: string, isEquipped: boolean, place: string, source: string) =>
    countFlow({
      kingdom: InventoryTaxonomy.inventoryFrames,
      phylum: place,
      class: stateOf(isEquipped),
      family,
      attribute: source,
    });

  /**
   * The fixed phylum stands where a successful change has its place, which keeps failures apart
   * from changes within the frames kingdom.
   */
  static trackEquipProfileFrameFailed = (family: string, isEquipped: boolean) =>
    countFlow({
      kingdom: InventoryTaxonomy.inventoryFrames,
      phylum: InventoryTaxonomy.equipProfileFrameFailed,
      class: stateOf(isEquipped),
      family,
    });

  static trackProfileFrameRewardEquipCTAClicked = (family: string, value: number) =>
    countFlow({ kingdom: InventoryTaxonomy.inventoryFrames, phylum: InventoryTaxonomy.ctaClicked, family, value });

  /**
   * The outcome is sent as the class just as the caller words it.
   */
  static trackCollectRewards = (family: string, value: number, outcome: string) =>
    countFlow({ kingdom: InventoryTaxonomy.inventoryFrames, phylum: 'collect_rewards', class: outcome, family, value });

  /**
   * The kingdom is known only at the call, so the counter is made anew each time. It comes third
   * here but first in countIcon, and the source ends up as the attribute.
   */
  static trackInventoryItemClicked = (family: string, genus: string, kingdom: string, source: string) =>
    countIcon(kingdom)(family, genus, source);
  /**
   * All four arguments are strings, so the compiler does not notice two that are swapped. The
   * kingdom comes third.
   */
  static trackInventoryDialogView = (family: string, genus: string, kingdom: string, attribute: string) =>
    countFlow({
      kingdom,
      phylum: InventoryTaxonomy.inventoryIconDialog,
      class: Taxonomy.viewed,
      family,
      genus,
      attribute,
    });
  /**
   * Differs from the dialog's view record only in the class, so presses can be set against views
   * of the same item.
   */
  static trackInventoryDialogCTAClicked = (family: string, genus: string, kingdom: string, attribute: string) =>
    countFlow({
      kingdom,
      phylum: InventoryTaxonomy.inventoryIconDialog,
      class: InventoryTaxonomy.ctaClicked,
      family,
      genus,
      attribute,
    });
}
