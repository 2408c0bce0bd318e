import { action, observable, runInAction } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { serialisable } from '@/core/model';
import { loadedWithTexts } from '@/core/text/translations';
import { InventoryObtentionMethod, InventoryTaxonomy } from '@/features/economy';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { rememberPlace } from '@/shell/navigation/rememberPlace';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { NeutralColors } from '@/ui/theme/tokens';
import type { CollectionItemModel } from '../models/CollectionItemModel';
import type { CollectionModel } from '../models/CollectionModel';
import { CollectionExcessTokensDialogTrigger } from '../taxonomy/words';
import { CoinOffers } from './CoinOffers';
import { CollectionReminders } from './CollectionReminders';
import { CollectionTour } from './CollectionTour';
import { followCollectionLink } from './followCollectionLink';
import { GoalCoins } from './GoalCoins';
import { ItemPreviews } from './itemPreviews';
import { ItemStates } from './ItemStates';
import { ItemUse } from './ItemUse';
import { LeftoverCoins } from './LeftoverCoins';
import { showInTurn } from './showInTurn';
import { UnlockFlow } from './UnlockFlow';
import { UnlockMoments } from './UnlockMoments';

const loadParty = () => loadedWithTexts(import('../party/CollectionCapstoneEarnedDialog'));

const isPaidWith =
  (coinId: string | undefined) =>
  ({ collection_coins }: CollectionModel): boolean =>
    collection_coins.some(({ product_identifier }) => product_identifier === coinId);

/** What screens show of collections, and what players do there. */
export class CollectionsScreenStore extends InjectableBase {
  /** What the player has been told, in the order in which newcomers are. */
  @serialisable() @observable accessor hasSeenMainIntroFTUE = false;
  @serialisable() @observable accessor hasSeenTooltipFTUE = false;
  @serialisable() @observable accessor hasSeenCollectionCoinFTUE = false;
  /** The last offer of things to unlock and the last reminder, by the server's time in milliseconds. */
  @serialisable() @observable accessor itemUnlockableDialogDisplayedTimestamp: number | null = null;
  @serialisable() @observable accessor lastViewed = 0;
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

  private readonly offers = new CoinOffers(this, this.states);
  readonly unlockableItemsAvailable = this.offers.unlockableItemsAvailable;
  readonly shouldShowUnlockOverlay = this.offers.shouldShowUnlockOverlay;
  readonly showUnlockableItemsDialogIfNeeded = this.offers.showUnlockableItemsDialogIfNeeded;
  readonly showUnlockableAvailableOverlay = this.offers.showUnlockableAvailableOverlay;
  readonly showCollectionCoinIntroFTUE = this.offers.showCollectionCoinIntroFTUE;
  readonly showCollectionCoinDialogsIfNeeded = this.offers.showCollectionCoinDialogsIfNeeded;

  private readonly goalCoins = new GoalCoins();
  readonly collectionCoinRewardForGoal = this.goalCoins.collectionCoinRewardForGoal;
  readonly shouldShowCollectionCoinOnPGLGoal = this.goalCoins.shouldShowCollectionCoinOnPGLGoal;
  readonly validateCollectionForCollectionCoin = this.goalCoins.validateCollectionForCollectionCoin;
  readonly showCollectionCoinEarnedNotif = this.goalCoins.showCollectionCoinEarnedNotif;

  readonly leftovers = new LeftoverCoins();
  readonly showCollectionExchangeTokensDialog = this.leftovers.showCollectionExchangeTokensDialog;
  readonly displayExchangeTokensReward = this.leftovers.displayExchangeTokensReward;

  readonly reminders = new CollectionReminders(this, this.leftovers);
  readonly showReminderDialog = this.reminders.showReminderDialog;
  readonly tour = new CollectionTour(this);

  readonly moments = new UnlockMoments();
  private readonly unlockFlow = new UnlockFlow(this, this.moments);
  readonly showLoadingSpinner = this.unlockFlow.showLoadingSpinner;
  readonly onUnlockConfirmPress = this.unlockFlow.onUnlockConfirmPress;
  readonly handleUnlockSuccess = this.unlockFlow.handleUnlockSuccess;
  readonly genericErrorDialog = this.unlockFlow.genericErrorDialog;
  readonly executeDeepLink = followCollectionLink;

  constructor(
    private readonly collectionsStore = inject(DomainStoreTypes.Collections),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {
    super(ScreenStoreTypes.Collections);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
  }

  override forgetPlayer(): void {
    this.moments.forgetPlayer();
    this.debugCollectionCoinBalance = 0;
  }

  markSeen(mark: 'hasSeenCollectionCoinFTUE' | 'hasSeenMainIntroFTUE'): void {
    runInAction(() => (this[mark] = true));
  }

  /** From then on the offers rest; null ends that. */
  readonly setItemUnlockableDialogDisplayedTimestamp = action((time: number | null): void => {
    this.itemUnlockableDialogDisplayedTimestamp = time;
  });

  // Coins

  readonly collectionCoinBalance = (coin: { readonly product_identifier: string } | undefined): number =>
    this.collectionsStore.collectionCoinBalance(coin);

  collectionCoinBalanceById(productIdentifier: string | undefined): number {
    return productIdentifier ? this.collectionCoinBalance({ product_identifier: productIdentifier }) : 0;
  }

  getActiveCollectionByCollectionCoinIdentifier(productIdentifier: string | undefined): CollectionModel | undefined {
    return [...this.collectionsStore.activeCollections.values()].find(isPaidWith(productIdentifier));
  }

  /** On their first day players have not met collections: their coins wait. Observable. */
  isCoinTooEarly(productIdentifier: string): boolean {
    const isFirstDay = this.userStore.loggedInUser?.isOnFirstDay ?? true;
    return isFirstDay && this.offers.isTooEarly && this.collectionByCollectionCoin(productIdentifier) !== undefined;
  }

  /** The running collection that is paid with this coin, or else one that is over. */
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

  /** The player has everything, and hears what further coins are good for. Then the prize opens, if they are still there. */
  readonly showCapstoneEarnedDialog = async (collection: CollectionModel): Promise<void> => {
    const isStillHere = rememberPlace();
    const { showCapstoneEarned } = await loadParty();
    if (!isStillHere()) return;
    await showCapstoneEarned(collection);
    const { excessTokensEnabled, getExcessTokenRewards } = this.collectionsStore;
    if (isStillHere() && excessTokensEnabled && getExcessTokenRewards(collection).length > 0)
      await this.showCollectionExchangeTokensDialog(collection, CollectionExcessTokensDialogTrigger.collectionPage);
    if (isStillHere() && collection.isCapstoneUnlocked) await this.moments.reveal(collection);
  };

  trackCapstoneEarned({ capstone }: CollectionModel): void {
    const { product_identifier: id = '', product_type } = capstone ?? {};
    if (product_type) InventoryTaxonomy.trackCosmeticObtained(id, product_type, InventoryObtentionMethod.Collection);
  }

  /** The player has seen what is theirs: its lock opens, and after the last one the prize. */
  readonly onItemUnlockConfirmed = (collection: CollectionModel, item: CollectionItemModel): void => {
    if (collection.isCapstoneUnlocked) this.trackCapstoneEarned(collection);
    const showPrize = () =>
      showInTurn({
        group: PopupGroup.Owed,
        force: true,
        uniqueKey: `collection_complete_${collection.id}`,
        show: () => this.showCapstoneEarnedDialog(collection),
      });
    void this.moments.open(collection, item, showPrize);
  };

  // Opening

  /** What the screen's header needs. */
  collectionNavigationHeaderConfig(collectionModel: CollectionModel, scrollToItems = false, minigameEvent?: object) {
    const debugPage = { routeName: NavigationRouteName.DebugMenuCollections, params: { collectionModel } };
    return {
      backButtonColor: NeutralColors.white,
      collectionModel,
      onBackButtonPressed: () => this.onBackButtonPressed(minigameEvent),
      onInfoButtonPressed: () => this.tour.onInfoButtonPressed(collectionModel),
      scrollToItems,
      showDebugMenu: () => this.navigationService.navigate(debugPage),
    };
  }

  /** With a minigame's event, the way back leads to its page. */
  async displayCollection(collection: CollectionModel, scrollToItems = false, minigameEvent?: object): Promise<void> {
    await this.navigationService.navigate({
      routeName: NavigationRouteName.Collections,
      params: this.collectionNavigationHeaderConfig(collection, scrollToItems, minigameEvent),
    });
  }

  /** Nothing happens where there is none. */
  async displayCollectionById(collectionId: string, scrollToItems = false): Promise<void> {
    const collection = this.collectionsStore.getCollectionById(collectionId);
    if (collection) await this.displayCollection(collection, scrollToItems);
  }

  onBackButtonPressed(minigameEvent?: object): void {
    if (!minigameEvent) return this.navigationService.navigateBack();
    this.navigationService.navigateToRoot();
    void this.navigationService.navigate({
      routeName: NavigationRouteName.MinigameEventsLanding,
      params: { minigameEvent, sourceOfEntry: 'collections' },
    });
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    CollectionsScreenStore: CollectionsScreenStore;
  }
}
