import { DependencyContainer, ScreenStoreTypes } from '@/core/container';

const frames = () => DependencyContainer.find(ScreenStoreTypes.ProfileFrames);

/** Which inventory the player has. Without the other goods there is only one, the newest. Observable. */
export const inventoryVersion = {
  isSecond: (): boolean => DependencyContainer.find(ScreenStoreTypes.Inventory)?.isV2Enabled ?? true,
  hasProfileFrames: (): boolean => frames()?.isProfileFramesV2 ?? true,
  /** With it come the goods to earn, and a dialog for each item. */
  hasSeasonPass: (): boolean => frames()?.isProfileFrameSeasonPassEnabled ?? true,
};
