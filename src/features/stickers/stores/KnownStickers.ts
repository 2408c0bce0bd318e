import { action, computed, observable } from 'mobx';
import { DependencyContainer, DomainStoreTypes, InjectableBase } from '@/core/container';
import type { OptimizationStore } from '@/core/experiments/OptimizationStore';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import type { LoggingService } from '@/core/logging/LoggingService';
import { type CoinProductModel, CoinProductType, type EconomyStore, PackageType } from '@/features/economy';
import { StickerModel } from '../models/StickerModel';
import { StickersUtils } from '../models/StickersUtils';

const kReminderStickers = 3;

/** The first chapter of the stickers' store: the stickers there are, their order, and those that the player owns. */
export abstract class KnownStickers extends InjectableBase {
  readonly allStickersMap = observable.map<string, StickerModel>([], { deep: false });
  private readonly stickerSetsErrorLogged = new Set<string>();

  protected abstract readonly economyStore: EconomyStore;
  protected abstract readonly optimizationStore: OptimizationStore;
  protected abstract readonly loggingService: LoggingService;

  protected get optimization() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.Stickers);
  }

  get enabled(): boolean {
    return this.initialized && Boolean(this.optimization.getVariable('enabled'));
  }

  protected followProducts(): void {
    this.follow(
      'listenForStickerProductsUpdate',
      () => [...this.economyStore.productMap.values()].filter(each => each.product_type === CoinProductType.Sticker),
      products => products.forEach(this.createOrUpdateSticker),
    );
  }

  override forgetPlayer(): void {
    this.allStickersMap.clear();
    this.stickerSetsErrorLogged.clear();
  }

  readonly createOrUpdateSticker = action((product: CoinProductModel): StickerModel => {
    const sticker = this.allStickersMap.get(product.product_identifier) ?? new StickerModel();
    sticker.update(product);
    this.allStickersMap.set(product.product_identifier, sticker);
    return sticker;
  });

  // Look-ups

  @computed get allStickers(): readonly StickerModel[] {
    return [...this.allStickersMap.values()];
  }

  @computed private get stickersByImage(): ReadonlyMap<string, StickerModel> {
    return new Map(this.allStickers.map(sticker => [sticker.imageUrl, sticker]));
  }

  getStickerFromId(stickerId: string): StickerModel | undefined {
    return this.allStickersMap.get(stickerId);
  }

  getStickerFromImage(imageUrl: string): StickerModel | undefined {
    return imageUrl ? this.stickersByImage.get(imageUrl) : undefined;
  }

  getStickerModel(product: CoinProductModel): StickerModel {
    const known = this.allStickersMap.get(product.product_identifier);
    return known?.coinProduct === product ? known : this.createOrUpdateSticker(product);
  }

  // Sets and their order

  /** The sets to show, by their packages. */
  @computed get setOrdering(): readonly string[] {
    const wanted = this.optimization.getVariable('set_ordering');
    if (Array.isArray(wanted) && wanted.length > 0) return wanted as readonly string[];
    const packages = [...this.economyStore.packageMap.values()];
    return packages.filter(({ type }) => type === PackageType.StickerSet).map(each => each.package_identifier);
  }

  getStickerOrderingForSet(setId: string): readonly string[] {
    const found = this.economyStore.getPackageModel(setId);
    if (!StickersUtils.isStickerSet(found)) {
      if (found) this.reportSet(setId, found);
      return [];
    }
    const other = this.optimization.getAllVariables().get(setId);
    return Array.isArray(other) && other.length > 0 ? (other as string[]) : found.client_configs!.ordering!;
  }

  /** Once is enough. */
  private reportSet(setId: string, found: object): void {
    if (this.stickerSetsErrorLogged.has(setId)) return;
    this.stickerSetsErrorLogged.add(setId);
    const advice = 'ensure "type", "name_localizations" and "ordering" are set to valid values';
    const details = `\n\n          Package details: ${JSON.stringify(found)}`;
    const message = `${setId} is not setup properly as a sticker set; ${advice}${details}`;
    this.loggingService.error('StickersStore getStickerOrderingForSet', message);
  }

  /** As screens show them. A sticker of two sets stands in both places. */
  @computed get allStickersFromSetOrdering(): readonly StickerModel[] {
    if (this.allStickers.length === 0) return [];
    const ids = [...this.setOrdering.flatMap(setId => this.getStickerOrderingForSet(setId)), ...this.clubStickerIds];
    return ids.flatMap(id => this.allStickersMap.get(id) ?? []);
  }

  private get clubStickerIds(): readonly string[] {
    if (!DependencyContainer.find(DomainStoreTypes.GuildsLeaderboard)?.isEnabled) return [];
    const { guildsStickers = [] } = DependencyContainer.find(DomainStoreTypes.GuildsStore) ?? {};
    return guildsStickers.map(({ product_identifier }) => product_identifier);
  }

  @computed get ownedStickers(): readonly StickerModel[] {
    return this.allStickersFromSetOrdering.filter(({ stickerId }) => this.economyStore.hasProduct(stickerId));
  }

  /** Those that the board's reminder offers. */
  @computed get reminderStickers(): readonly StickerModel[] {
    return [...new Set(this.ownedStickers)].slice(0, kReminderStickers);
  }
}
