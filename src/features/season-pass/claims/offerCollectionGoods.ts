import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import type { ClaimAnswer } from '@/features/economy';
import type { SeasonPassRewardResults } from '../rewards/SeasonPassRewardResults';

const collections = () => DependencyContainer.find(ScreenStoreTypes.Collections);

/** The running collection whose coins the claim has brought. */
function findCollection(rewards: ClaimAnswer) {
  const products = Object.values(rewards).flatMap(entries => entries.flatMap(each => Object.keys(each.package ?? {})));
  for (const id of products) {
    const collection = collections()?.getActiveCollectionByCollectionCoinIdentifier(id);
    if (collection) return collection;
  }
  return undefined;
}

/** What the coins of a collection suffice for that levels have given. `showOthers` is for what the season itself offers. */
export async function offerCollectionGoods(
  { claimAllTiersFromTo, rewards }: SeasonPassRewardResults,
  showOthers: () => Promise<unknown>,
  isWanted: () => boolean,
): Promise<void> {
  const screens = collections();
  const collection = findCollection(rewards);
  // The player is about to be shown around the path.
  const isTourDue = DependencyContainer.get(ScreenStoreTypes.SeasonPass).tour.shouldShowAutoHighlightedVipRewards;
  const balance = () => screens?.collectionCoinBalance(collection?.collection_coins[0]) ?? 0;
  const hasPriority = DependencyContainer.find(DomainStoreTypes.Collections)?.isCollectionUnlockPriorityEnabled;
  if (screens && collection && !isTourDue && !hasPriority) {
    if (await screens.showUnlockableItemsDialogIfNeeded(collection, balance())) return;
    if (!isWanted()) return;
  }
  await showOthers();
  if (!screens || !collection || isTourDue || !isWanted()) return;
  const source = claimAllTiersFromTo ? 'rewards_pass_claim_all' : 'rewards_pass_single_token';
  await screens.showUnlockableAvailableOverlay(collection, balance(), source);
}
