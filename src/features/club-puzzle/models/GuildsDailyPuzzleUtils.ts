import { Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';
import { GuildsDailyPuzzleBonusWordTile } from './puzzleNames';

export const GuildsDailyPuzzleUtils = {
  /** Nothing for a row without a bonus. */
  bonusWordTileImageSource(tile: GuildsDailyPuzzleBonusWordTile | undefined): Picture | undefined {
    if (tile === GuildsDailyPuzzleBonusWordTile.TW) return Images.image_tw_bonus_tile_clubsdailypuzzle;
    if (tile === GuildsDailyPuzzleBonusWordTile.DW) return Images.image_dw_bonus_tile_clubsdailypuzzle;
    return undefined;
  },
};
