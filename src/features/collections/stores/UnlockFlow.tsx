import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loadedWithTexts } from '@/core/text/translations';
import { InventoryObtentionMethod, InventoryTaxonomy } from '@/features/economy';
import { hasGoneOn } from '@/ui/loading/hasLeft';
import { LoadingSpinnerDialog } from '@/ui/loading/LoadingSpinnerDialog';
import type { CollectionItemModel } from '../models/CollectionItemModel';
import { CollectionsTaxonomy } from '../taxonomy/CollectionsTaxonomy';
import type { UnlockMoments } from './UnlockMoments';

const loadDialogs = () => loadedWithTexts(import('../dialogs/unlockDialogs'));

interface Kept {
  setItemUnlockableDialogDisplayedTimestamp(time: number | null): void;
}

/** Leads players who pay for a thing of a collection to what they get, or says what went wrong. */
export class UnlockFlow {
  constructor(
    private readonly kept: Kept,
    private readonly moments: UnlockMoments,
    private readonly collectionsStore = inject(DomainStoreTypes.Collections),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
  ) {}

  readonly showLoadingSpinner = () => this.dialogUIStore.show(() => <LoadingSpinnerDialog />);

  /** Pays for a thing, shows it and calls back once the player has seen it. */
  readonly onUnlockConfirmPress = async (
    collectionId: string,
    item: CollectionItemModel,
    callback?: () => void,
  ): Promise<void> => {
    if (this.moments.phaseOf(item)) return;
    this.moments.hold(item);
    const isSamePlayer = samePlayer();
    const callBack = () => isSamePlayer() && callback?.();
    try {
      const outcome = await this.unlock(collectionId, item);
      const { product_identifier: id, product_type } = item;
      if (outcome !== 'failed' && product_type) {
        InventoryTaxonomy.trackCosmeticObtained(id, product_type, InventoryObtentionMethod.Collection);
      }
      if (outcome === 'shown') await this.handleUnlockSuccess(item, collectionId, callBack);
      // A player who has gone on meanwhile finds it in its place.
      else if (outcome === 'unseen') callBack();
    } finally {
      // The part that opens the lock has taken over by now.
      if (this.moments.phaseOf(item) === 'paid') this.moments.release(item);
    }
  };

  private async unlock(collectionId: string, item: CollectionItemModel): Promise<'failed' | 'shown' | 'unseen'> {
    const { product_identifier: id, product_type } = item;
    if (this.collectionsStore.getCollectionById(collectionId)?.isMock) {
      item.unlock();
      return 'shown';
    }
    if (!this.connectivityStore.isOnline) {
      await this.genericErrorDialog();
      return 'failed';
    }
    const isSamePlayer = samePlayer();
    const spinner = this.showLoadingSpinner();
    // A player who unlocks something may be offered the next thing at once.
    this.kept.setItemUnlockableDialogDisplayedTimestamp(null);
    const answer = await this.collectionsStore.unlockItem(id, collectionId).catch(() => undefined);
    if (!isSamePlayer()) return 'failed';
    const isWaiting = !hasGoneOn(spinner);
    await spinner.dismiss();
    if (answer) return isWaiting ? 'shown' : 'unseen';
    if (answer === null) CollectionsTaxonomy.trackUnlockItemError(collectionId, product_type, id);
    if (isWaiting)
      await this.genericErrorDialog(this.collectionsStore.getCollectionById(collectionId)?.isActive === false);
    return 'failed';
  }

  /** Settles when the player has seen what is theirs. */
  readonly handleUnlockSuccess = async (
    item: CollectionItemModel,
    collectionId: string,
    callback?: () => unknown,
  ): Promise<void> => {
    const collection = this.collectionsStore.getCollectionById(collectionId);
    const prizes = collection?.isCapstoneUnlocked ? [collection.capstone?.product_identifier ?? ''] : [];
    // Tile styles would be celebrated once more at home.
    for (const each of [item.product_identifier, ...prizes])
      DependencyContainer.find(ScreenStoreTypes.CustomTiles)?.markCelebrated(each);
    if (collection) {
      const { showUnlockSuccess } = await loadDialogs();
      await showUnlockSuccess(collection, item);
    }
    callback?.();
  };

  readonly genericErrorDialog = async (isOver = false): Promise<void> => {
    const { showUnlockError } = await loadDialogs();
    showUnlockError(isOver);
  };
}
