import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { LocUtils } from '@/core/text/LocUtils';
import { loc } from '@/core/text/loc';
import { CustomTileRarity, kDefaultTilesetId } from '@/features/board';
import type { CustomTileModel } from '../models/CustomTileModel';
import type { CustomTilesStore } from './CustomTilesStore';

const kRarityTexts: ReadonlyMap<unknown, string> = new Map([
  [CustomTileRarity.Common, 'tile_rarity_common'],
  [CustomTileRarity.Premium, 'tile_rarity_premium'],
  [CustomTileRarity.Deluxe, 'tile_rarity_deluxe'],
  [CustomTileRarity.Default, 'tile_rarity_default'],
]);

/** Ids go into the addresses of pictures and the names of files. */
const kHarmlessId = /^[a-z0-9_]+$/;

/** Names and pictures of tile sets. */
export class TilesetLooks {
  constructor(
    private readonly store: CustomTilesStore,
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly imageCacheService = inject(ServiceTypes.ImageCache),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  readonly getNameForTileset = (tileset: CustomTileModel | null | undefined): string => {
    if (tileset?.tileset_id === kDefaultTilesetId) return loc('tile_default_name');
    return LocUtils.textIn(tileset?.name_localizations);
  };

  /** The name of the paint that the set is earned with. */
  readonly getDooberNameForTileset = (tileset: CustomTileModel | null | undefined): string => {
    return LocUtils.textIn(tileset?.doober_name_localizations);
  };

  readonly getRarityNameForRarity = (rarity: CustomTileRarity | undefined, tilesetId = ''): string => {
    const text = kRarityTexts.get(rarity);
    if (text) return loc(text);
    const message = `No string for rarity=${String(rarity)} tilesetId=${tilesetId} `;
    this.loggingService.error('CustomTilesStore getRarityNameForRarity', message);
    return loc('tile_rarity_default');
  };

  readonly getTypeNameForTileset = (tilesetId: string): string => {
    return this.getRarityNameForRarity(this.store.getStaticDataForTileset(tilesetId)?.rarity, tilesetId);
  };

  readonly getRarityTitleForTileset = (tilesetId: string): string => {
    const tileset = this.store.getStaticDataForTileset(tilesetId);
    if (tileset?.isFeatureEarnedTile) return loc('tile_featured_title');
    if (tileset?.rarity === CustomTileRarity.Premium) return loc('tile_premium_title');
    return loc(tileset?.rarity === CustomTileRarity.Deluxe ? 'tile_deluxe_title' : 'tile_basic_title');
  };

  // Pictures, also of sets that nobody has described

  readonly getTilesetImageURL = (tilesetId: string): string => {
    return this.addressOf(tilesetId);
  };

  readonly getTilesetDooberURL = (tilesetId: string): string => {
    return this.addressOf(tilesetId, '_paint');
  };

  /** Where the picture of the tile lies on the device; null when it cannot be had. */
  readonly getTileUriForTileset = async (tilesetId: string): Promise<string | null> => {
    const address = this.getTilesetImageURL(tilesetId);
    return address ? this.imageCacheService.getUriForUrl(address) : null;
  };

  private addressOf(tilesetId: string, kind = ''): string {
    const isHarmless = kHarmlessId.test(tilesetId);
    return isHarmless ? `${this.configStore.getString('CustomTilesBaseImageUrl')}${tilesetId}${kind}.webp` : '';
  }
}
