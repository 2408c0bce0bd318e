import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { MysteryBoxRewardsData } from '@/features/rewards';
import type { SeasonPassStore } from './SeasonPassStore';

type Owed = Pick<SeasonPassStore, 'autoClaimedPreviousSeasonItems' | 'autoClaimedPreviousSeasonItemsInProgress'>;

/** What an earlier season still had for the player: what it will be until it is claimed, then what it was. */
export function endSeasonRewardsOf(
  season: Owed,
  mysteryBoxStore = DependencyContainer.get(DomainStoreTypes.MysteryBox),
): MysteryBoxRewardsData | null {
  const { autoClaimedPreviousSeasonItems, autoClaimedPreviousSeasonItemsInProgress: claimables } = season;
  if (!claimables?.length) return null;
  if (autoClaimedPreviousSeasonItems) return autoClaimedPreviousSeasonItems;
  const preview = new MysteryBoxRewardsData();
  mysteryBoxStore.populatePreviewRewardsDataFromClaimables(preview, claimables);
  return preview;
}
