import { useState } from 'react';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { InventoryTaxonomy } from '@/features/economy';
import { TileWord } from '@/ui/controls/TileWord';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { OverlayPrimaryButton, OverlayTextButton } from '@/ui/overlay/standard/overlayButtons';
import { useHardwareBack } from '@/ui/platform/BackButtonInterceptor';
import { CosmeticStage, kWayOut, useLeave } from './CosmeticStage';
import type { TilesetReward } from './readClaim';
import { nameOfTileset, nameWithLevel } from './rewardTitles';

interface SeasonPassTilesetRewardPageProps {
  tilesetRewards: readonly TilesetReward[];
  onDismiss?: (() => unknown) | undefined;
}

/** It is a word in all languages of the game. */
const kWord = 'WOW';

/** The tile styles that the player has won. One of them can be used at once. */
export function SeasonPassTilesetRewardPage({ onDismiss, tilesetRewards }: SeasonPassTilesetRewardPageProps) {
  const [index, setIndex] = useState(0);
  const leave = useLeave(onDismiss);
  const tilesUIStore = DependencyContainer.get(ScreenStoreTypes.CustomTiles);
  // Home would celebrate them once more.
  useMountEffect(() => tilesetRewards.forEach(({ tilesetId }) => tilesUIStore.markCelebrated(tilesetId)));
  const use = () => {
    const tileset = tilesetRewards[index];
    if (tileset) tilesUIStore.onTurnOnPressed(tileset.tilesetId, InventoryTaxonomy.seasonPassDialog);
    leave();
  };
  useHardwareBack(() => {
    leave();
    return true;
  });
  return (
    <CosmeticStage
      title={loc('season_pass_rewards_title_tiles')}
      items={tilesetRewards}
      captionOf={tileset => nameWithLevel(nameOfTileset(tileset.tilesetId), tileset.rewardLevel)}
      draw={({ tilesetId }) => <TileWord word={kWord} tileSize={84} tilesetId={tilesetId} />}
      onIndexChanged={setIndex}
    >
      <OverlayPrimaryButton keepOpenOnPress text={loc('season_pass_rewards_use_tiles')} onPress={use} />
      <OverlayTextButton keepOpenOnPress style={kWayOut} text={loc('lrm3_achievement_not_now')} onPress={leave} />
    </CosmeticStage>
  );
}
