/*
 * Sends one exchange to the store and turns its outcome into a closed dialog with a result, or
 * into a message. Three values of `rewards` steer this: rewards mean success, null means offline
 * and nothing sent, undefined means that the request brought no rewards. Player and balance are
 * noted before the wait, since both may be different after it.
 */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import type { LeaderboardReward } from '@/features/leaderboards';
import type { ContentSurfacingController } from '@/ui/dialog/stack/ContentSurfacingController';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { hasGoneOn } from '@/ui/loading/hasLeft';
import type { CollectionModel } from '../models/CollectionModel';
import type { CollectionExcessTokensRewardModel } from '../models/excessTokens';
import { CollectionsTaxonomy } from '../taxonomy/CollectionsTaxonomy';
import type { CollectionExcessTokensDialogTrigger } from '../taxonomy/words';

/** What has become of the coins: the result of the dialog. */
export interface Exchanged {
  readonly rewards: LeaderboardReward;
  /** How many coins were taken. */
  readonly amount: number;
}

interface Exchange {
  readonly collection: CollectionModel;
  readonly offer: CollectionExcessTokensRewardModel;
  readonly dialogTrigger: CollectionExcessTokensDialogTrigger;
  readonly controller: ContentSurfacingController | undefined;
}

/** Exchanges all coins of a collection. False, and the player has heard why, where that did not work. */
export async function exchangeCoins({ collection, controller, dialogTrigger, offer }: Exchange): Promise<boolean> {
  const store = DependencyContainer.get(DomainStoreTypes.Collections);
  const screens = DependencyContainer.get(ScreenStoreTypes.Collections);
  const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
  // Taken before the wait, so that the later check compares with the player who pressed.
  const isSamePlayer = samePlayer();
  // Read ahead of the request: if 35 coins are there now and none afterwards, 35 is still what
  // gets tracked and reported.
  const amount = store.collectionCoinBalance(collection.collection_coins[0]);
  const spinner = isOnline ? screens.showLoadingSpinner() : undefined;
  // A rejected request becomes undefined and not null, because the coins may have been taken all
  // the same. showFailure chooses its text by this difference.
  const rewards = isOnline ? await store.exchangeTokens(collection, offer).catch(() => undefined) : null;
  // For another player nothing is tracked and no message appears.
  if (!isSamePlayer()) return false;
  // Asked before the spinner is dismissed below, so that this dismissal cannot influence the
  // answer. If the player has gone on, a failure stays without a message.
  const isWaiting = !hasGoneOn(spinner);
  await spinner?.dismiss();
  if (rewards) {
    const { id } = collection;
    CollectionsTaxonomy.trackCollectionExcessTokensDialogExchange(offer.rewardType, dialogTrigger, amount, id);
    void controller?.dismiss({ rewards, amount } satisfies Exchanged);
    return true;
  }
  if (isWaiting) showFailure(rewards === null);
  return false;
}

/** Without an answer nobody knows what has become of the coins. */
function showFailure(isKnown: boolean): void {
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <StandardDialog
      title={loc('collections_item_unlock_generic_error_title')}
      message={loc(isKnown ? 'collection_exchange_failed_message' : 'collection_exchange_unheard_message')}
      buttonText={loc('collections_item_unlock_generic_error_cta')}
    />
  ));
}
