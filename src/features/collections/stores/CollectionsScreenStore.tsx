import { observable } from 'mobx';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import { InventoryObtentionMethod, InventoryTaxonomy } from '@/features/economy';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { hasGoneOn } from '@/ui/loading/hasLeft';
import { LoadingSpinnerDialog } from '@/ui/loading/LoadingSpinnerDialog';
import { NeutralColors } from '@/ui/theme/tokens';
import type { CollectionItemModel } from '../models/CollectionItemModel';
import type { CollectionModel } from '../models/CollectionModel';
import { CollectionsTaxonomy } from '../taxonomy/CollectionsTaxonomy';
import { followCollectionLink } from './followCollectionLink';
import { ItemPreviews } from './itemPreviews';
import { ItemStates } from './ItemStates';
import { ItemUse } from './ItemUse';
import { UnlockMoments } from './UnlockMoments';

const loadDialogs = () => loadedWithTexts(import('../dialogs/unlockDialogs'));

const isPaidWith =
  (coinId: string | undefined) =>
  ({ collection_coins }: CollectionModel): boolean =>
    collection_coins.some(({ product_identifier }) => product_identifier === coinId);

/** What screens show of collections, and what players do there. */
export class CollectionsScreenStore extends InjectableBase {
  /** For developers, in place of what the player has. 0 for none. */
  @observable accessor debugCollectionCoinBalance = 0;

  private readonly states = new ItemStates();
  readonly itemStateFromItem = this.states.itemStateFromItem;
  readonly isItemOwned = this.states.isItemOwned;
  readonly getLocalizedNameForItem = this.states.getLocalizedNameForItem;
  readonly itemDescription = this.states.itemDescription;
  readonly unlockableItems = this.states.unlockableItems;

  private readonly previews = new ItemPreviews();
  readonly collectionItemPreview = this.previews.collectionItemPreview;
  readonly collectionItemPreviews = this.previews.collectionItemPreviews;
  readonly onPreviewItemLoaded = this.previews.onPreviewItemLoaded;
  readonly arePreviewItemsLoaded = this.previews.arePreviewItemsLoaded;

  private readonly use = new ItemUse(this.states);
  readonly onUnlockedItemCTAPress = this.use.onUnlockedItemCTAPress;
  readonly equipCollectionItem = this.use.equipCollectionItem;

  readonly moments = new UnlockMoments();
  readonly executeDeepLink = followCollectionLink;

  constructor(
    private readonly collectionsStore = inject(DomainStoreTypes.Collections),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
  ) {
    super(ScreenStoreTypes.Collections);
    this.awaitDependenciesAndInit();
  }

  override forgetPlayer(): void {
    this.moments.forgetPlayer();
    this.debugCollectionCoinBalance = 0;
  }

  // Coins

  readonly collectionCoinBalance = (coin: { readonly product_identifier: string } | undefined): number =>
    this.collectionsStore.collectionCoinBalance(coin);

  collectionCoinBalanceById(productIdentifier: string | undefined): number {
    return productIdentifier ? this.collectionCoinBalance({ product_identifier: productIdentifier }) : 0;
  }

  getActiveCollectionByCollectionCoinIdentifier(productIdentifier: string | undefined): CollectionModel | undefined {
    return [...this.collectionsStore.activeCollections.values()].find(isPaidWith(productIdentifier));
  }

  /** One that is over where none runs. */
  collectionByCollectionCoin(productIdentifier: string | undefined): CollectionModel | undefined {
    return (
      this.getActiveCollectionByCollectionCoinIdentifier(productIdentifier) ??
      [...this.collectionsStore.allCollections.values()].find(isPaidWith(productIdentifier))
    );
  }

  // The prize

  get capstoneAnimationState() {
    return this.moments.capstoneAnimationState;
  }
  get shouldBlockCollectionScreenInteractions(): boolean {
    return this.moments.shouldBlockCollectionScreenInteractions;
  }

  /** The player has everything: the prize opens, if they are still there. */
  readonly showCapstoneEarnedDialog = (collection: CollectionModel): Promise<void> => this.moments.reveal(collection);

  trackCapstoneEarned({ capstone }: CollectionModel): void {
    const { product_identifier: id = '', product_type } = capstone ?? {};
    if (product_type) InventoryTaxonomy.trackCosmeticObtained(id, product_type, InventoryObtentionMethod.Collection);
  }

  /** The player has seen what is theirs: its lock opens, and after the last one the prize. */
  readonly onItemUnlockConfirmed = (collection: CollectionModel, item: CollectionItemModel): void => {
    if (collection.isCapstoneUnlocked) this.trackCapstoneEarned(collection);
    void this.moments.open(collection, item, () => this.showCapstoneEarnedDialog(collection));
  };

  // Unlocking

  showLoadingSpinner() {
    return this.dialogUIStore.show(() => <LoadingSpinnerDialog />);
  }

  /** Pays for a thing, shows it and calls back once the player has seen it. */
  async onUnlockConfirmPress(collectionId: string, item: CollectionItemModel, callback?: () => void): Promise<void> {
    if (this.moments.phaseOf(item)) return;
    this.moments.hold(item);
    const isSamePlayer = this.localStorageService.samePlayer();
    const callBack = () => isSamePlayer() && callback?.();
    try {
      const outcome = await this.unlock(collectionId, item);
      if (outcome === 'shown') await this.handleUnlockSuccess(item, collectionId, callBack);
      // Whoever has gone on meanwhile finds it in its place.
      else if (outcome === 'unseen') callBack();
    } finally {
      // Whoever opens the lock has taken over by now.
      if (this.moments.phaseOf(item) === 'paid') this.moments.release(item);
    }
  }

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
    const isSamePlayer = this.localStorageService.samePlayer();
    const spinner = this.showLoadingSpinner();
    const answer = await this.collectionsStore.unlockItem(id, collectionId).catch(() => undefined);
    if (!isSamePlayer()) return 'failed';
    const isWaiting = !hasGoneOn(spinner);
    await spinner.dismiss();
    if (answer) return isWaiting ? 'shown' : 'unseen';
    if (answer === null) CollectionsTaxonomy.trackUnlockItemError(collectionId, product_type, id);
    if (isWaiting) await this.genericErrorDialog();
    return 'failed';
  }

  /** Settles when the player has seen what is theirs. */
  async handleUnlockSuccess(item: CollectionItemModel, collectionId: string, callback?: () => unknown): Promise<void> {
    const { product_identifier: id, product_type } = item;
    if (product_type) InventoryTaxonomy.trackCosmeticObtained(id, product_type, InventoryObtentionMethod.Collection);
    const collection = this.collectionsStore.getCollectionById(collectionId);
    const prizes = collection?.isCapstoneUnlocked ? [collection.capstone?.product_identifier ?? ''] : [];
    // Tile styles would be celebrated once more at home.
    for (const each of [id, ...prizes]) DependencyContainer.find(ScreenStoreTypes.CustomTiles)?.markCelebrated(each);
    if (collection) {
      const { showUnlockSuccess } = await loadDialogs();
      await showUnlockSuccess(collection, item);
    }
    callback?.();
  }

  async genericErrorDialog(): Promise<void> {
    const { showUnlockError } = await loadDialogs();
    showUnlockError();
  }

  // Opening

  /** What the screen's header needs. */
  collectionNavigationHeaderConfig(collectionModel: CollectionModel, scrollToItems = false) {
    return {
      backButtonColor: NeutralColors.white,
      collectionModel,
      onBackButtonPressed: () => this.onBackButtonPressed(),
      scrollToItems,
    };
  }

  async displayCollection(collection: CollectionModel, scrollToItems = false): Promise<void> {
    await this.navigationService.navigate({
      routeName: NavigationRouteName.Collections,
      params: this.collectionNavigationHeaderConfig(collection, scrollToItems),
    });
  }

  /** Nothing happens where there is none. */
  async displayCollectionById(collectionId: string, scrollToItems = false): Promise<void> {
    const collection = this.collectionsStore.getCollectionById(collectionId);
    if (collection) await this.displayCollection(collection, scrollToItems);
  }

  onBackButtonPressed(): void {
    this.navigationService.navigateBack();
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    CollectionsScreenStore: CollectionsScreenStore;
  }
}
