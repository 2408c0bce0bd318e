/*
 * Decides when the surplus coins of a finished collection can be gathered or exchanged, and leads
 * the player through the exchange. The conditions build on each other: exchanging needs all that
 * gathering needs, plus an ended collection and a reward to offer. The dialog flow checks after
 * each wait that the same player is still there.
 */
import { DomainStoreTypes, inject } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loadedWithTexts } from '@/core/text/translations';
import type { LeaderboardReward } from '@/features/leaderboards';
import type { CollectionModel } from '../models/CollectionModel';
import { CollectionsTaxonomy } from '../taxonomy/CollectionsTaxonomy';
import type { CollectionExcessTokensDialogTrigger } from '../taxonomy/words';

const loadDialogs = () => loadedWithTexts(import('../exchange/exchangeDialogs'));

/** Coins of a collection that has nothing left to unlock. Once it is over, they become something else. */
export class LeftoverCoins {
  constructor(private readonly collectionsStore = inject(DomainStoreTypes.Collections)) {}

  /**
   * Only the first coin of a collection counts, here and in the tracked events.
   */
  private readonly balanceOf = ({ collection_coins }: CollectionModel): number =>
    this.collectionsStore.collectionCoinBalance(collection_coins[0]);

  /**
   * A running collection passes even with 0 coins, since more can come. An ended one needs at
   * least 1.
   */
  readonly canAccumulateExcessTokens = (collection: CollectionModel): boolean =>
    this.collectionsStore.excessTokensEnabled &&
    collection.isCapstoneUnlocked &&
    (collection.isActive || this.balanceOf(collection) > 0);

  readonly canExchangeExcessTokens = (collection: CollectionModel): boolean =>
    !collection.isActive &&
    this.canAccumulateExcessTokens(collection) &&
    this.collectionsStore.getExcessTokenRewards(collection).length > 0;

  /** The one that ended last, when there are several. */
  get completeExpiredCollectionWithExcessTokens(): CollectionModel | null {
    // With expiries of 100, 300 and 200, the one with 300 is returned. If none qualifies, the
    // result is null.
    const open = [...this.collectionsStore.allCollections.values()].filter(this.canExchangeExcessTokens);
    return open.toSorted((a, b) => b.expiry_at - a.expiry_at)[0] ?? null;
  }

  /** Says what the coins are worth, or exchanges them. Settles when the player has seen what they have got. */
  readonly showCollectionExchangeTokensDialog = async (
    collection: CollectionModel | null | undefined,
    dialogTrigger: CollectionExcessTokensDialogTrigger,
  ): Promise<void> => {
    if (!collection) return;
    const isSamePlayer = samePlayer();
    const { showExchange } = await loadDialogs();
    // Loading takes time. A change of player in between ends it here, before a view is tracked for
    // a dialog that nobody sees.
    if (!isSamePlayer()) return;
    this.trackExcessTokensDialogView(collection, dialogTrigger);
    // A falsy result means nothing was exchanged, so no reward is shown.
    const exchanged = await showExchange({ collection, dialogTrigger });
    if (exchanged && isSamePlayer()) await this.displayExchangeTokensReward(exchanged.rewards, exchanged.amount);
  };

  /** `amount` is how many coins were taken for it. */
  readonly displayExchangeTokensReward = async (rewards: LeaderboardReward, amount: number): Promise<void> =>
    (await loadDialogs()).showExchangeReward(rewards, amount);

  /**
   * `tracker` is a method of the prototype and so can be called while the fields are still being
   * set up. The store is first read when an event is sent.
   */
  readonly trackExcessTokensDialogView = this.tracker('trackCollectionExcessTokensDialogView');
  readonly trackExcessTokensDialogClose = this.tracker('trackCollectionExcessTokensDialogClose');

  /**
   * The balance is read at each event, not when the function is made, so view and close can report
   * different amounts.
   */
  private tracker(name: 'trackCollectionExcessTokensDialogClose' | 'trackCollectionExcessTokensDialogView') {
    return (collection: CollectionModel, trigger: CollectionExcessTokensDialogTrigger): void =>
      CollectionsTaxonomy[name](collection.status, trigger, collection.id, this.balanceOf(collection));
  }
}
