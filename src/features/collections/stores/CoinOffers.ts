import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loadedWithTexts } from '@/core/text/translations';
import { kDayInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { comesTrue } from '@/core/utils/comesTrue';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import type { CollectionItemModel } from '../models/CollectionItemModel';
import type { CollectionModel } from '../models/CollectionModel';
import { CollectionsUnlockAvailableOverlayActionSource as ActionSource } from '../taxonomy/words';
import type { ItemStates } from './ItemStates';
import { showInTurn } from './showInTurn';

interface Kept {
  readonly hasSeenCollectionCoinFTUE: boolean;
  /** The server's time, in milliseconds. */
  readonly itemUnlockableDialogDisplayedTimestamp: number | null;
}

const kMostOffered = 3;
/** Claimed coins are in the purse by then. */
const kUntilGranted = 2 * kSecondInMillis;

const loadOverlays = () => loadedWithTexts(import('../overlays/showOverlays'));

/** What the player hears after earning coins of a collection: what coins are, or what they now suffice for. */
export class CoinOffers {
  constructor(
    private readonly kept: Kept,
    private readonly states: ItemStates,
    private readonly collectionsStore = inject(DomainStoreTypes.Collections),
    private readonly configStore = inject(DomainStoreTypes.Config),
  ) {}

  /** Players who have unlocked something know what coins are for, though another device has told them. */
  private get knowsCoins(): boolean {
    return this.kept.hasSeenCollectionCoinFTUE || this.collectionsStore.hasUnlockedSomething;
  }

  /** The first day has other things to explain. */
  get isTooEarly(): boolean {
    return !this.knowsCoins && DependencyContainer.find(DomainStoreTypes.Game)?.isBeginner === true;
  }

  /** Three at most: by their priority, and the dearest first among equals. */
  readonly unlockableItemsAvailable = (collection: CollectionModel, balance: number): readonly CollectionItemModel[] =>
    this.states
      .unlockableItems(collection, balance)
      .toSorted((a, b) => a.priority - b.priority || (b.cost?.cost ?? 0) - (a.cost?.cost ?? 0))
      .slice(0, kMostOffered);

  private isResting(pause: number): boolean {
    return (this.kept.itemUnlockableDialogDisplayedTimestamp ?? 0) + pause >= TimeUtils.serverTime;
  }
  private get usualPause(): number {
    return this.configStore.getNumber('CollectionItemUnlockableDialogCooldownMs');
  }

  readonly shouldShowUnlockOverlay = ({ client_configs, isCapstoneUnlocked }: CollectionModel): boolean => {
    const pause = (client_configs?.reminderOverlayDaysCount ?? 0) * kDayInMillis || this.usualPause;
    return this.collectionsStore.isCollectionUnlockPriorityEnabled && !isCapstoneUnlocked && !this.isResting(pause);
  };

  /** Offers all that the coins suffice for, where the overlay is off. Answers whether it did, once that has closed. */
  readonly showUnlockableItemsDialogIfNeeded = async (
    collection: CollectionModel,
    balance: number,
  ): Promise<boolean> => {
    const pause = collection.client_configs?.collectionItemUnlockableDialogCooldownMs || this.usualPause;
    const unlockableItems = this.states.unlockableItems(collection, balance);
    if (this.isResting(pause) || unlockableItems.length === 0 || collection.isCapstoneUnlocked) return false;
    const { showUnlockableItems } = await loadOverlays();
    await showUnlockableItems({ collection, unlockableItems, collectionTokenBalance: balance });
    return true;
  };

  /** Settles when the player has closed what there was to show. */
  readonly showUnlockableAvailableOverlay = async (
    collection: CollectionModel | undefined,
    balance: number,
    actionSource: ActionSource,
  ): Promise<void> => {
    if (!collection || this.isTooEarly) return;
    if (!this.knowsCoins) return this.showCollectionCoinIntroFTUE(collection);
    const unlockableItems = this.unlockableItemsAvailable(collection, balance);
    if (unlockableItems.length === 0 || !this.shouldShowUnlockOverlay(collection)) return;
    const { showUnlockAvailable } = await loadOverlays();
    await showUnlockAvailable({ unlockableItems, actionSource, collectionId: collection.id });
  };

  readonly showCollectionCoinIntroFTUE = async (collection: CollectionModel): Promise<void> =>
    (await loadOverlays()).showCoinIntro(collection);

  /**
   * After a goal has paid coins. `balance` is what the player will have once they are granted; until then nothing could be
   * unlocked.
   */
  readonly showCollectionCoinDialogsIfNeeded = async (coinId: string, balance: number): Promise<void> => {
    const isSamePlayer = samePlayer();
    const held = () => this.collectionsStore.collectionCoinBalance({ product_identifier: coinId });
    await comesTrue(() => held() >= balance, kUntilGranted);
    const screens = DependencyContainer.get(ScreenStoreTypes.Collections);
    const collection = screens.getActiveCollectionByCollectionCoinIdentifier(coinId);
    if (!isSamePlayer() || !collection || held() === 0 || this.isTooEarly) return;
    const show = async () => {
      if (!this.knowsCoins || this.collectionsStore.isCollectionUnlockPriorityEnabled)
        await this.showUnlockableAvailableOverlay(collection, held(), ActionSource.goalList);
      else await this.showUnlockableItemsDialogIfNeeded(collection, held());
    };
    const group = this.knowsCoins ? PopupGroup.Owed : PopupGroup.News;
    await showInTurn({ group, uniqueKey: `collection_coins_${coinId}`, show });
  };
}
