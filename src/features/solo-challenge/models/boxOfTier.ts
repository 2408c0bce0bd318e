import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { isBoxAssetName } from '@/features/rewards';
import type { ISoloChallengeSection } from './SoloChallenge';

/** The name of the box at the top of a tier. Nothing where the app does not know the reward. Observable. */
export function boxOfTier({ claimables: [packageId] }: Pick<ISoloChallengeSection, 'claimables'>): string | undefined {
  const name = DependencyContainer.get(DomainStoreTypes.Economy).getPackageModel(packageId)?.thumbnail_image;
  return isBoxAssetName(name) ? name : undefined;
}
