import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { PackageModel } from '@/features/economy';

/** The box that a package brings, by the name of its picture. */
export const getMysteryBoxAnimationIfMysteryBox = (packageModel: PackageModel | undefined): string | undefined =>
  DependencyContainer.get(DomainStoreTypes.MysteryBox).getMysteryBoxAssetName(packageModel?.package_identifier);
