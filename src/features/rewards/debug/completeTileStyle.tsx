import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { CustomTilesCompletedEvent } from '@/features/economy';
import { MysteryBoxRewardsDialog } from '../boxes/MysteryBoxRewardsDialog';
import { sampleRewards } from '../boxes/sampleRewards';

/**
 * A box completes a tile style that the player has. Its celebration follows the box, as after a real one: if the app
 * closes before, at the next start.
 */
export async function completeTileStyle(): Promise<void> {
  const celebrations = DependencyContainer.get(ScreenStoreTypes.CustomTiles);
  const { tileset_id } = DependencyContainer.get(DomainStoreTypes.CustomTiles).ownedTilesets.at(-1)!;
  celebrations.debugForgetCelebration(tileset_id);
  const rewards = sampleRewards(undefined, { [tileset_id]: 100 });
  const dialog = DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <MysteryBoxRewardsDialog
      title={loc('lrm3_solo_series_celebration_title')}
      assetName="mystery_box_gold_06"
      rewardsData={rewards}
      suppressTileUnlockedDialog
    />
  ));
  DependencyContainer.get(ServiceTypes.EventEmitter).emit(CustomTilesCompletedEvent, tileset_id);
  await dialog.whenDismissed;
  celebrations.showQueuedCompletionDialogs();
}
