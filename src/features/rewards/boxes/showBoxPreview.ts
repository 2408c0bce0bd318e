import { createElement } from 'react';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import type { RollPreview } from '@/features/economy';

/** Shows what may be inside the box that a package brings, where that is known. Some features know it of their own boxes. */
export async function showBoxPreview(packageId: string, known?: readonly RollPreview[]): Promise<void> {
  const rewards = known ?? DependencyContainer.get(DomainStoreTypes.MysteryBox).getMysteryBoxPreviewRewards(packageId);
  const assetName = DependencyContainer.get(DomainStoreTypes.Economy).getPackageModel(packageId)?.thumbnail_image;
  if (!rewards || !assetName) return;
  const { MysteryBoxPreviewDialog } = await loadedWithTexts(import('./MysteryBoxPreviewDialog'));
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() =>
    createElement(MysteryBoxPreviewDialog, { assetName, rewards }),
  );
}
