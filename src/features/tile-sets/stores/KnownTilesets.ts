import { action, computed, observable } from 'mobx';
import type { ConfigStore } from '@/core/config/ConfigStore';
import { InjectableBase } from '@/core/container';
import type { LoggingService } from '@/core/logging/LoggingService';
import { mapAsArray, object, serialisable } from '@/core/model';
import { LocUtils } from '@/core/text/LocUtils';
import { loc } from '@/core/text/loc';
import { isObject } from '@/core/utils/isObject';
import { CustomTileRarity, kDefaultTileset, kDefaultTilesetId } from '@/features/board';
import type { ImageCacheService } from '@/ui/pictures/ImageCacheService';
import { CustomTileModel } from '../models/CustomTileModel';

const kRarityTexts: ReadonlyMap<unknown, string> = new Map([
  [CustomTileRarity.Common, 'tile_rarity_common'],
  [CustomTileRarity.Premium, 'tile_rarity_premium'],
  [CustomTileRarity.Deluxe, 'tile_rarity_deluxe'],
  [CustomTileRarity.Default, 'tile_rarity_default'],
]);

/** Ids go into the addresses of pictures and the names of files. */
const kHarmlessId = /^[a-z0-9_]+$/;

const defaultStaticData = new CustomTileModel();
defaultStaticData.update(kDefaultTileset);

/** The first chapter of the tile store: the sets that there are, their names and pictures. */
export abstract class KnownTilesets extends InjectableBase {
  @serialisable(mapAsArray(object(CustomTileModel), 'tileset_id'))
  readonly staticData = observable.map<string, CustomTileModel>([], { deep: false });
  readonly defaultStaticData = defaultStaticData;

  protected abstract readonly loggingService: LoggingService;
  protected abstract readonly configStore: ConfigStore;
  protected abstract readonly imageCacheService: ImageCacheService;

  /** Nothing for an unknown set. */
  getStaticDataForTileset(tilesetId: string): CustomTileModel | undefined {
    return tilesetId === kDefaultTilesetId ? this.defaultStaticData : this.staticData.get(tilesetId);
  }

  @computed get allTilesetStaticData(): readonly CustomTileModel[] {
    return [...this.staticData.values()];
  }

  /** Sets are never forgotten: one that the server leaves out keeps what was known of it. */
  protected readonly handleStaticData = action((records: unknown): void => {
    if (!Array.isArray(records)) return;
    for (const record of records) {
      if (!isObject(record) || typeof record.tileset_id !== 'string' || !record.tileset_id) continue;
      const model = this.staticData.get(record.tileset_id) ?? new CustomTileModel();
      model.update(record);
      this.staticData.set(record.tileset_id, model);
    }
  });

  // Names

  getNameForTileset(tileset: CustomTileModel | null | undefined): string {
    if (tileset?.tileset_id === kDefaultTilesetId) return loc('tile_default_name');
    return LocUtils.chooseFromLocaleMap(tileset?.name_localizations) ?? '';
  }

  /** Of the paint that the set is earned with. */
  getDooberNameForTileset(tileset: CustomTileModel | null | undefined): string {
    return LocUtils.chooseFromLocaleMap(tileset?.doober_name_localizations) ?? '';
  }

  getRarityNameForRarity(rarity: CustomTileRarity | undefined, tilesetId = ''): string {
    const text = kRarityTexts.get(rarity);
    if (text) return loc(text);
    const message = `No string for rarity=${String(rarity)} tilesetId=${tilesetId} `;
    this.loggingService.error('CustomTilesStore getRarityNameForRarity', message);
    return loc('tile_rarity_default');
  }

  getTypeNameForTileset(tilesetId: string): string {
    return this.getRarityNameForRarity(this.getStaticDataForTileset(tilesetId)?.rarity, tilesetId);
  }

  getRarityTitleForTileset(tilesetId: string): string {
    const tileset = this.getStaticDataForTileset(tilesetId);
    if (tileset?.isFeatureEarnedTile) return loc('tile_featured_title');
    if (tileset?.rarity === CustomTileRarity.Premium) return loc('tile_premium_title');
    return loc(tileset?.rarity === CustomTileRarity.Deluxe ? 'tile_deluxe_title' : 'tile_basic_title');
  }

  // Pictures, also of sets that nobody has described

  getTilesetImageURL(tilesetId: string): string {
    return this.addressOf(tilesetId);
  }

  getTilesetDooberURL(tilesetId: string): string {
    return this.addressOf(tilesetId, '_paint');
  }

  /** Where the picture of the tile lies on the device; null when it cannot be had. */
  async getTileUriForTileset(tilesetId: string): Promise<string | null> {
    const address = this.getTilesetImageURL(tilesetId);
    return address ? this.imageCacheService.getUriForUrl(address) : null;
  }

  private addressOf(tilesetId: string, kind = ''): string {
    const isHarmless = kHarmlessId.test(tilesetId);
    return isHarmless ? `${this.configStore.getString('CustomTilesBaseImageUrl')}${tilesetId}${kind}.webp` : '';
  }
}
