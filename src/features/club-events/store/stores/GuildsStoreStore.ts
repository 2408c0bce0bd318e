import { computed, runInAction } from 'mobx';
import { kGuildsCoin } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { type CoinProductModel, CoinProductType, PackageUtils } from '@/features/economy';
import type { CustomTileModel } from '@/features/tile-sets';
import { loadDocument } from '../../loadDocument';
import { GuildsStoreItemsConfigModel } from '../models/GuildsStoreItemsConfigModel';
import { leagueOfKey, type StoreItem, type StoreSection } from '../models/storeItems';

/** What the first visit of the store brings. */
export const kFreeCoinsPackage = 'lrm3_guilds_store_ftue_club_coins_reward';

const tilesets = () => DependencyContainer.find(DomainStoreTypes.CustomTiles);

/** What the clubs' store sells in which league. */
export class GuildsStoreStore extends InjectableBase {
  readonly guildStoreItemsConfigModel = new GuildsStoreItemsConfigModel();

  constructor(
    private readonly leaderboardStore = inject(DomainStoreTypes.GuildsLeaderboard),
    private readonly guildsStore = inject(DomainStoreTypes.Guilds),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly httpService = inject(ServiceTypes.Http),
  ) {
    super(DomainStoreTypes.GuildsStore);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    this.follow('address', () => this.guildsStoreScreenItemsConfigUrl, this.fetchItems);
    this.follow('tilesets', () => this.guildsTilesets, this.addTilesets);
  }

  override forgetPlayer(): void {
    this.guildStoreItemsConfigModel.update({});
  }

  /** Where the prices lie. Empty as long as the player has no club to buy with. */
  get guildsStoreScreenItemsConfigUrl(): string {
    if (!this.leaderboardStore.isEnabled || !this.guildsStore.hasCurrentGuild) return '';
    return this.optimizationStore
      .getOptimization(WarmLaunchOptimizations.GuildsLeaderboard)
      .getVariable('store_config_url');
  }

  private readonly fetchItems = (): Promise<void> =>
    loadDocument({
      tag: 'GuildsStoreStore fetchItems',
      address: () => this.guildsStoreScreenItemsConfigUrl,
      fetch: address => this.httpService.get(address),
      take: document => this.guildStoreItemsConfigModel.update(document),
    });

  /** The catalogue holds only the tile styles that packages bring. The inventory asks it for these, too. */
  private readonly addTilesets = (sold: readonly CustomTileModel[]): void =>
    runInAction(() => {
      for (const { tileset_id: product_identifier } of sold)
        this.economyStore.updateCoinProduct({ product_identifier, product_type: CoinProductType.Tileset });
    });

  // What there is to buy. What this version of the app cannot deliver is left out.

  private isSupported(productId: string): boolean {
    return this.economyStore.isProductSupported(productId) || tilesets()?.staticData.has(productId) === true;
  }

  @computed private get items(): readonly StoreItem[] {
    return [...this.guildStoreItemsConfigModel.storeItems]
      .filter(([, { product_identifier }]) => this.isSupported(product_identifier))
      .map(([itemKey, itemData]) => ({ itemKey, league: leagueOfKey(itemKey), itemData }));
  }

  /** In the order of the leagues: a league has the same place in both lists. */
  @computed get guildItemsData(): readonly StoreSection[] {
    const { items } = this;
    const { leagues } = this.leaderboardStore;
    if (!items.some(({ league }) => leagues.includes(league))) return [];
    return leagues.map(title => ({ title, data: items.filter(({ league }) => league === title) }));
  }

  getItemDataForLeague(league: string | undefined): readonly StoreItem[] {
    return this.guildItemsData.find(({ title }) => title === league)?.data ?? [];
  }

  // By their kinds, each once: two leagues may sell the same

  @computed private get productIds(): ReadonlySet<string> {
    return new Set(this.items.map(({ itemData }) => itemData.product_identifier));
  }
  isClubsProduct(productId: string): boolean {
    return this.productIds.has(productId);
  }
  @computed get guildsTilesets(): readonly CustomTileModel[] {
    return [...this.productIds].flatMap(id => tilesets()?.staticData.get(id) ?? []);
  }
  @computed get guildsStickers(): readonly CoinProductModel[] {
    return this.productsWhere(id => this.economyStore.isProductSticker(id));
  }
  @computed get guildsProfileFrames(): readonly CoinProductModel[] {
    return this.productsWhere(id => this.economyStore.isProductCustomProfileFrame(id));
  }
  private productsWhere(isKind: (productId: string) => boolean): readonly CoinProductModel[] {
    return [...this.productIds].filter(isKind).flatMap(id => this.economyStore.productMap.get(id) ?? []);
  }

  /** How many club coins the first visit brings. */
  get guildsStoreFreeCoinsRewardAmount(): number {
    const contents = PackageUtils.createProductMap(this.economyStore.getPackageModel(kFreeCoinsPackage));
    return contents?.[kGuildsCoin] ?? 0;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GuildsStoreStore: GuildsStoreStore;
  }
}
