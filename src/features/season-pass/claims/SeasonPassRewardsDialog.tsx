/*
 * Adds up the goods of a claim by product, lets the MysteryBox store turn the sums into rewards
 * data, and shows them in the dialog for boxes. Until the data is there it draws nothing.
 */
import { useEffect, useState } from 'react';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { ClaimAnswer } from '@/features/economy';
import { MysteryBoxRewardsData, MysteryBoxRewardsDialog } from '@/features/rewards';
import type { SeasonPassRewardResults } from './SeasonPassRewardResults';

/** How much of each product. */
function productsIn(rewards: ClaimAnswer): Record<string, number> {
  const sums: Record<string, number> = {};
  for (const { package: contents = {} } of Object.values(rewards).flat()) {
    for (const [productId, count] of Object.entries(contents)) {
      // Entries with 50 and 100 of one product make 150. Whatever is not a number is left out.
      if (typeof count === 'number') sums[productId] = (sums[productId] ?? 0) + count;
    }
  }
  return sums;
}

/** What the levels of the season have brought, each kind once. */
export function SeasonPassRewardsDialog({ mysteryBoxOpenAnimation, rewards }: SeasonPassRewardResults) {
  const [rewardsData, setRewardsData] = useState<MysteryBoxRewardsData>();
  useEffect(() => {
    // Filled in place, which React would not notice; so it becomes state only once it is complete.
    const data = new MysteryBoxRewardsData();
    const reading = DependencyContainer.get(DomainStoreTypes.MysteryBox).populateRewardsData(data, productsIn(rewards));
    void reading.then(() => setRewardsData(data));
  }, [rewards]);
  return rewardsData ? <MysteryBoxRewardsDialog rewardsData={rewardsData} assetName={mysteryBoxOpenAnimation} /> : null;
}
