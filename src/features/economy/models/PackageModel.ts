import { runInAction } from 'mobx';
import { identifier, lazyObservable, plainOf, serialisable } from '@/core/model';
import { LocUtils } from '@/core/text/LocUtils';
import type { CoinProductModel, CoinProductRecord, Names, ProductBadge } from './CoinProductModel';
import { CoinProductType, PackageType } from './CoinProductType';
import { replaced } from './recordSchemas';
import { SecondaryViewableCustomizationModel } from './viewable';

/** How much of a product a package gives: coins, seconds, else pieces. */
export interface PackageProductInstanceModel {
  readonly product: CoinProductModel;
  readonly quantity: number;
}

interface PackageConfigs {
  readonly name_localizations?: Names;
  readonly type?: PackageType;
  /** The stickers of a set, in the order in which they are shown. */
  readonly ordering?: readonly string[];
  /** How large the season pass draws the package. */
  readonly rewards_track_scale?: number;
}

/** What the server says of a package itself. */
interface PackageFields {
  readonly thumbnail_image?: string;
  readonly coin_cost?: number;
  readonly client_configs?: PackageConfigs;
  readonly store_tab?: string;
  readonly store_subtab?: string;
  readonly is_new?: boolean;
  readonly usd_cost?: number;
  readonly mtx_identifier?: string;
  readonly updated_at?: string;
}

export interface PackageRecord extends PackageFields {
  readonly package_identifier?: string;
  readonly package_products?: readonly (CoinProductRecord & { readonly quantity: number })[];
}

/** What the app notes on a package. */
export interface PackageMarks {
  /** The player has seen it. */
  is_seen?: boolean;
  /** The player has bought it or been given it. */
  purchased?: boolean;
  /** Its price as the platform's shop tells it, in the player's currency. The store's payments set it. */
  localizedCost?: string;
}

/** Products that are sold, granted or claimed together. */
export class PackageModel extends SecondaryViewableCustomizationModel implements PackageMarks {
  @serialisable(identifier()) @lazyObservable accessor package_identifier = '';
  /** In the server's order. */
  @lazyObservable accessor package_products: readonly PackageProductInstanceModel[] = [];
  /** A picture of the app's own by its name, or an address. */
  @serialisable(plainOf('string')) @lazyObservable accessor thumbnail_image: string | undefined;
  @serialisable(plainOf('number')) @lazyObservable accessor coin_cost: number | undefined;
  @serialisable(replaced()) @lazyObservable accessor client_configs: PackageConfigs | undefined;
  @serialisable(plainOf('string')) @lazyObservable accessor store_tab: string | undefined;
  @serialisable(plainOf('string')) @lazyObservable accessor store_subtab: string | undefined;
  @serialisable(plainOf('boolean')) @lazyObservable accessor is_new: boolean | undefined;
  @serialisable(plainOf('number')) @lazyObservable accessor usd_cost: number | undefined;
  /** The package among the goods of the platform's shop, for those that cost money. */
  @serialisable(plainOf('string')) @lazyObservable accessor mtx_identifier: string | undefined;
  @serialisable(plainOf('string')) @lazyObservable accessor updated_at: string | undefined;

  @lazyObservable accessor is_seen: boolean | undefined;
  @lazyObservable accessor purchased: boolean | undefined;
  @lazyObservable accessor localizedCost: string | undefined;

  /** Takes over what the server says of the package; the economy store fills in the products. */
  update(record: PackageRecord): void {
    this.updateFromJson(record);
  }

  updatePartial(fields: PackageMarks): void {
    runInAction(() => Object.assign(this, fields));
  }

  /** What a purchase sends. The server refuses another price than the one that the player has seen. */
  async encodedString(metadata?: unknown, reason?: string, tallyo_overrides?: unknown): Promise<string> {
    const { coin_cost, package_identifier, packageProductsJSON: package_products } = this;
    const payload = { metadata, package_identifier, package_products, coin_cost, tallyo_overrides };
    const { CryptoUtils } = await import('../services/CryptoUtils');
    return CryptoUtils.encryptData(reason ? { ...payload, reason } : payload);
  }

  get isSeen(): boolean {
    return Boolean(this.is_seen);
  }

  set isSeen(isSeen: boolean) {
    if (isSeen !== this.isSeen) this.is_seen = isSeen;
  }

  /** Whether it is sold for money. */
  get isIAP(): boolean {
    return Boolean(this.localizedCost || this.mtx_identifier);
  }

  get badges(): readonly ProductBadge[] {
    return this.package_products.flatMap(({ product }) => product.badges ?? []);
  }

  get packageProductsJSON(): readonly { readonly product_identifier: string; readonly quantity: number }[] {
    return this.package_products.map(({ product, quantity }) => ({
      product_identifier: product.product_identifier,
      quantity,
    }));
  }

  get firstProduct(): CoinProductModel | undefined {
    return this.package_products[0]?.product;
  }

  /** The package holds a profile frame. The store shows the player in it. */
  get isProfileFrame(): boolean {
    return this.firstProduct?.product_type === CoinProductType.ProfileFrame;
  }

  getViewableCustomization(): CoinProductModel | undefined {
    return this.firstProduct;
  }

  get localizedPackageName(): string {
    return LocUtils.textIn(this.client_configs?.name_localizations);
  }

  get type(): PackageType {
    return this.client_configs?.type ?? PackageType.None;
  }
}
