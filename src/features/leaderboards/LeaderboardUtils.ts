import { Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';
import { nativeModule } from '@/core/native/nativeModule';
import type { RNLeaderboardBridge } from './RNLeaderboardBridge';

type CountShare = (target: string) => void;

/** What all leaderboards have in common. */
export class LeaderboardUtils {
  private static countShare: CountShare | undefined;

  static handleShared = (target: string): void => {
    LeaderboardUtils.countShare?.(target);
    LeaderboardUtils.countShare = undefined;
  };

  /** The first three have one. */
  static getMedalUriForRank(rank: number): Picture | undefined {
    return [Images.icon_medal_gold, Images.icon_medal_silver, Images.icon_medal_bronze][rank - 1];
  }

  /** The native part tells later where the player has sent it: `countShare` is for the board whose rank it was. */
  static handleSharePressed(text: string, shortText: string, view: unknown, countShare?: CountShare): void {
    LeaderboardUtils.countShare = countShare;
    nativeModule<RNLeaderboardBridge>('RNLeaderboardBridge')?.shareLeaderboard?.(text, shortText, view);
  }

  /** Stands where there is no board to show. */
  static getLockedStateImage = (hasRewards: boolean): Picture =>
    hasRewards ? Images.image_leaderboard_ftue_overlay_3 : Images.icon_medal_leaderboardnull;
}
