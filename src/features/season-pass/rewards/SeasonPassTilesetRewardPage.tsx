/*
 * Fits the season's tile styles into the shared tileset dialog, with the season's stage, title,
 * captions and button text. TilesetRewards does the rest and gets onDismiss as it is.
 */
import { loc } from '@/core/text/loc';
import { InventoryTaxonomy } from '@/features/economy';
import { TilesetRewards } from '@/features/rewards/later';
import type { TilesetReward } from './readClaim';
import { RewardsStage } from './RewardsStage';
import { nameOfTileset, nameWithLevel } from './rewardTitles';

interface SeasonPassTilesetRewardPageProps {
  /**
   * They carry an id and a level but no name, so the caption looks the name up by id.
   */
  tilesetRewards: readonly TilesetReward[];
  onDismiss?: (() => unknown) | undefined;
}

/** The tile styles that the season has brought. */
export const SeasonPassTilesetRewardPage = ({ onDismiss, tilesetRewards }: SeasonPassTilesetRewardPageProps) => (
  <TilesetRewards
    Stage={RewardsStage}
    title={loc('season_pass_rewards_title_tiles')}
    tilesets={tilesetRewards}
    captionOf={tileset => nameWithLevel(nameOfTileset(tileset.tilesetId), tileset.rewardLevel)}
    useText={loc('season_pass_rewards_use_tiles')}
    place={InventoryTaxonomy.seasonPassDialog}
    onDismiss={onDismiss}
  />
);
