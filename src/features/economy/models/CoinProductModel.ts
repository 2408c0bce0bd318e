import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { identifier, lazyObservable, plainOf, serialisable } from '@/core/model';
import type { LocaleCode } from '@/core/text/LocaleCode';
import { LocUtils } from '@/core/text/LocUtils';
import { loc } from '@/core/text/loc';
import { CoinProductType, FeatureSource } from './CoinProductType';
import { merged, replaced } from './recordSchemas';
import { BaseViewableCustomizationModel } from './viewable';

export type Names = Readonly<Partial<Record<LocaleCode, string>>>;

/** A badge that a product awards, as far as rewards show it. */
export interface ProductBadge {
  readonly image_name: string;
  readonly badge_id?: number;
  readonly title?: string;
}

/** One kind of thing that may be in a mystery box, with the least and the most of it. */
export interface RollPreview {
  readonly name: string;
  readonly min: number;
  readonly max: number;
}

interface ProductConfigs {
  readonly name_localizations?: Names;
  readonly name_localizations_singular?: Names;
  readonly image_url?: string;
  readonly color_theme?: string;
  readonly feature_source?: FeatureSource;
  /** From the old store: the texts name it. */
  readonly legacy?: boolean;
}

/** A product as the server sends it, alone or within a package. */
export interface CoinProductRecord {
  readonly product_identifier?: string;
  readonly product_type?: CoinProductType;
  readonly product_name?: string;
  readonly client_configs?: ProductConfigs;
  readonly badges?: readonly ProductBadge[];
  readonly roll_preview?: readonly RollPreview[];
}

/** Something that packages hold and players own. One object serves all packages, and screens keep it. */
export class CoinProductModel extends BaseViewableCustomizationModel {
  @serialisable(identifier()) @lazyObservable accessor product_identifier = '';
  @serialisable(plainOf('string')) @lazyObservable accessor product_type: CoinProductType | undefined;
  /** Plain, for where there is no name in the player's language. */
  @serialisable(plainOf('string')) @lazyObservable accessor product_name: string | undefined;
  @serialisable(merged()) @lazyObservable accessor client_configs: ProductConfigs | undefined;
  @serialisable(replaced()) @lazyObservable accessor badges: readonly ProductBadge[] | undefined;
  @serialisable(replaced()) @lazyObservable accessor roll_preview: readonly RollPreview[] | undefined;
  @serialisable(plainOf('boolean')) @lazyObservable accessor acknowledgedInInventoryInternal: boolean | undefined;

  constructor(record?: CoinProductRecord) {
    super();
    if (record) this.update(record);
  }

  /** Takes over what the server says of the product. The player's marks are not the server's. */
  update({ product_identifier, product_type, product_name, client_configs, badges, roll_preview }: CoinProductRecord) {
    const record = { product_identifier, product_type, product_name, client_configs, badges, roll_preview };
    this.updateFromJson(record);
  }

  get acknowledgedInInventory(): boolean {
    return Boolean(this.acknowledgedInInventoryInternal);
  }

  set acknowledgedInInventory(isAcknowledged: boolean) {
    if (isAcknowledged !== this.acknowledgedInInventory) this.acknowledgedInInventoryInternal = isAcknowledged;
  }

  get localizedProductName(): string {
    if (!this.client_configs) return this.nameOfPaint || loc(this.product_identifier);
    return LocUtils.textIn(this.client_configs.name_localizations);
  }

  /** Tile sets are given as paint, which the store of tile sets names. */
  private get nameOfPaint(): string | undefined {
    if (this.product_type !== CoinProductType.Tileset) return undefined;
    const customTilesStore = DependencyContainer.find(DomainStoreTypes.CustomTiles);
    return customTilesStore?.getDooberNameForTileset(customTilesStore.getStaticDataForTileset(this.product_identifier));
  }

  get localizedProductNameSingular(): string {
    return LocUtils.textIn(this.client_configs?.name_localizations_singular) || this.localizedProductName;
  }

  get imageSource(): string {
    return this.client_configs?.image_url ?? '';
  }

  get colorTheme(): string {
    return this.client_configs?.color_theme ?? '';
  }

  get featureSource(): FeatureSource {
    return this.client_configs?.feature_source ?? FeatureSource.None;
  }

  get isCosmetic(): boolean {
    return cosmeticTypes.some(type => type === this.product_type);
  }
}

const cosmeticTypes = [CoinProductType.Tileset, CoinProductType.Sticker, CoinProductType.ProfileFrame];
