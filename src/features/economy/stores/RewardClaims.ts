import { runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { kProductIdTilesetCompleted } from '@/core/catalogue/productIds';
import { askTwice } from '@/net/request/askTwice';
import { mayBeDone } from '@/net/request/isRefusal';
import { RequestFailure } from '@/net/request/RequestFailure';
import { ClaimableInventoryUpdatedEvent, CustomTilesCompletedEvent } from '../models/ClaimType';
import { CoinProductType } from '../models/CoinProductType';
import type { ClaimAnswer, ClaimedEntry, ExtendedClaimAnswer } from '../models/economyAnswers';
import { EconomyTaxonomy } from '../EconomyTaxonomy';
import { InventoryObtentionMethod, InventoryTaxonomy } from '../InventoryTaxonomy';
import { isAchievementRewardItem } from '../slots';
import type { EconomyStore } from './EconomyStore';

const kTag = 'EconomyStore claimClaimableInventoryItems';

/** Claims waiting rewards, and gives the player what is in them. */
export class RewardClaims {
  constructor(
    private readonly store: EconomyStore,
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly economyService = inject(ServiceTypes.Economy),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {}

  /** In batches a failed one is left out; all at once, a failure reaches the caller. */
  readonly claimClaimableInventoryItems = async (
    claimableIds: readonly number[],
    batchSize = 0,
  ): Promise<ClaimAnswer | null> => {
    if (batchSize < 1) return this.claim(claimableIds).catch(error => this.fail(error));
    const claimed: Record<string, readonly ClaimedEntry[]> = {};
    for (let start = 0; start < claimableIds.length; start += batchSize) {
      try {
        Object.assign(claimed, await this.claim(claimableIds.slice(start, start + batchSize)));
      } catch (error) {
        this.loggingService.warn(kTag, error);
      }
    }
    return claimed;
  };

  private claim(ids: readonly number[]): Promise<ClaimAnswer | null> {
    let wasInDoubt = false;
    return askTwice(async () => {
      try {
        return await this.economyService.claimClaimableInventoryItems(ids);
      } catch (error) {
        wasInDoubt ||= mayBeDone(error);
        // The second refusal knows nothing of a first try without an answer.
        if (error instanceof RequestFailure) error.mayBeDone = wasInDoubt;
        throw error;
      }
    });
  }

  private fail(error: unknown): never {
    this.loggingService.error(kTag, error);
    throw error;
  }

  readonly extendedClaimClaimableInventoryItems = (
    claimableIds: readonly number[],
  ): Promise<ExtendedClaimAnswer | null> => this.economyService.extendedClaimClaimableInventoryItems(claimableIds);

  /** Gives out what a claim has brought. Coins come with the balance. */
  async handleInventoryItemsClaimResponse(answer: ClaimAnswer | undefined): Promise<void> {
    for (const [id, entries] of Object.entries(answer ?? {})) {
      try {
        runInAction(() => this.applyClaimable(id, entries));
      } catch (error) {
        this.loggingService.error('EconomyStore error handling inventoryItemClaimResponse', error);
      }
    }
    this.eventEmitterService.emit(ClaimableInventoryUpdatedEvent);
    await this.store.syncCoins();
  }

  private applyClaimable(id: string, entries: readonly ClaimedEntry[]): void {
    this.store.claimableItemMap.delete(Number(id));
    if (!Array.isArray(entries)) throw new TypeError(`claimableResponseArray not an array ${JSON.stringify(entries)}`);
    for (const entry of entries) if (!isAchievementRewardItem.get()(entry)) this.applyEntry(entry);
  }

  private applyEntry({ data, package: contents }: ClaimedEntry): void {
    const products = Object.entries(data?.coin_products ?? contents ?? {}).filter(isCounted);
    for (const [productId, quantity] of products) this.processClaimedProduct(productId, quantity);
    const tilesetId = products.findLast(([productId]) => this.store.isProductCustomTile(productId))?.[0];
    const isCompleted = products.some(([productId]) => productId === kProductIdTilesetCompleted);
    if (!isCompleted || !tilesetId) return;
    EconomyTaxonomy.trackTilesetCompleted(tilesetId);
    this.eventEmitterService.emit(CustomTilesCompletedEvent, tilesetId);
  }

  private processClaimedProduct(productId: string, quantity: number): void {
    if (this.store.isProductCustomTile(productId)) addTiles(productId, quantity);
    else if (!this.store.isProductCoinType(productId)) this.store.purse.addToItem(productId, quantity);
  }
}

function addTiles(tilesetId: string, quantity: number): void {
  const customTilesStore = DependencyContainer.find(DomainStoreTypes.CustomTiles);
  const tileset = customTilesStore?.getUserDataForTileset(tilesetId);
  if (!tileset) return;
  const before = tileset.collection_progress;
  customTilesStore?.addPaint(tilesetId, quantity);
  const isCompleted = before < tileset.collection_target && tileset.collection_progress >= tileset.collection_target;
  if (before === 0 || !isCompleted) return;
  InventoryTaxonomy.trackCosmeticObtained(tilesetId, CoinProductType.Tileset, InventoryObtentionMethod.Completed);
}

const isCounted = (entry: [string, unknown]): entry is [string, number] => typeof entry[1] === 'number';
