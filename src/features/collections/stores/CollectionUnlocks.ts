import { runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { insist } from '@/core/life-cycle/insist';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { JoinedFlows } from '@/core/utils/JoinedFlows';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { isLastingRefusal } from '@/net/request/isRefusal';
import type { CollectionModel } from '../models/CollectionModel';
import type { CollectionUnlockAnswer } from '../models/CollectionRecord';

/** The player has paid: a slow line must not hide what for. */
const kPatience = 3 * kSecondInMillis;

/** How long the player waits for the truth when an answer got lost. */
const kLook = 5 * kSecondInMillis;

interface Store {
  getCollectionById(id: string): CollectionModel | undefined;
  fetchCollectionDataForIds(ids: readonly (number | string)[]): Promise<boolean>;
}

/** Pays for things of collections: once, whatever becomes of the answer. */
export class CollectionUnlocks {
  /** By collection and thing. */
  private readonly running = new JoinedFlows<CollectionUnlockAnswer | null>(0);

  constructor(
    private readonly store: Store,
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly collectionService = inject(ServiceTypes.Collection),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  forgetPlayer(): void {
    this.running.forget();
  }

  /** Answers what the player now has, or nothing where the server refuses. Fails when nobody knows. */
  readonly unlockItem = (productId: string, collectionId: string): Promise<CollectionUnlockAnswer | null> =>
    this.running.run(`${collectionId} ${productId}`, () => this.unlock(productId, collectionId));

  private async unlock(productId: string, collectionId: string): Promise<CollectionUnlockAnswer | null> {
    const isSamePlayer = samePlayer();
    try {
      const request = () => this.collectionService.unlockItem(productId, collectionId);
      const answer = await this.economyStore.deal(request);
      return answer ? await this.handleItemUnlockResponse(answer) : null;
    } catch (error) {
      if (!isSamePlayer()) return null;
      this.loggingService.error('CollectionsStore unlockItem', error);
      // The price, the time or the balance is another one than the player has seen.
      const isKnown = await promiseWithTimeout(this.store.fetchCollectionDataForIds([collectionId]), kLook);
      if (!isSamePlayer()) return null;
      const answer = this.whatHasCome(productId, collectionId);
      if (answer) return this.handleItemUnlockResponse(answer);
      if (isLastingRefusal(error)) return null;
      if (!isKnown) void this.lookAgain(collectionId);
      throw error;
    }
  }

  /** The answer that got lost. */
  private whatHasCome(productId: string, collectionId: string): CollectionUnlockAnswer | null {
    const collection = this.store.getCollectionById(collectionId);
    const item = collection?.items.find(({ product_identifier }) => product_identifier === productId);
    if (!collection || !item?.unlocked) return null;
    const prizes = collection.isCapstoneUnlocked && collection.capstone ? [collection.capstone] : [];
    return {
      collection_id: collectionId,
      items_unlocked: [item, ...prizes].map(({ product_identifier }) => product_identifier),
    };
  }

  /** What was paid for shows as soon as the line is back. */
  private lookAgain(collectionId: string): Promise<void> {
    const look = async () => {
      if (!(await this.store.fetchCollectionDataForIds([collectionId]))) throw new Error('The line is still down');
    };
    return insist(look);
  }

  readonly handleItemUnlockResponse = async (answer: CollectionUnlockAnswer): Promise<CollectionUnlockAnswer> => {
    const { collection_id, items_unlocked } = answer;
    const collection = this.store.getCollectionById(String(collection_id));
    if (!collection) {
      void this.store.fetchCollectionDataForIds([collection_id]);
      return answer;
    }
    runInAction(() => {
      for (const id of items_unlocked) this.unlockIn(collection, id);
    });
    await promiseWithTimeout(this.refreshGoods(items_unlocked), kPatience);
    return answer;
  };

  private async refreshGoods(productIds: readonly string[]): Promise<void> {
    if (productIds.some(id => this.economyStore.isProductCustomTile(id)))
      await DependencyContainer.find(DomainStoreTypes.CustomTiles)?.fetchUserData(true);
    await this.economyStore.fetchCurrentUserInventory();
  }

  private unlockIn(collection: CollectionModel, productId: string): void {
    const { capstone, id, items } = collection;
    const item = [capstone, ...items].find(each => each?.product_identifier === productId);
    if (item && !item.unlocked) item.unlock();
    if (item) return;
    const message = `Tried to unlock unknown collection item ${productId} in collection ${id}`;
    this.loggingService.error('CollectionsStore', message);
  }
}
